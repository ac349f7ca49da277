/* eslint-disable @typescript-eslint/no-empty-object-type -- these tell the services the names and parameters in the two tables */
import type { adminPopovers, adminScreens } from './admin-screens';
import type { popovers } from './popovers';
import type { screens } from './screens';

type ScreenTable = typeof screens & typeof adminScreens;
type PopoverTable = typeof popovers & typeof adminPopovers;

declare module '@services/navigation/navigation' {
  interface Screens extends ScreenTable {}
}

declare module '@services/openers/popover.service' {
  interface Popovers extends PopoverTable {}
}
