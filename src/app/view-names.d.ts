/* eslint-disable @typescript-eslint/no-empty-object-type -- these tell the services the names and parameters in the two tables */
import type { popovers } from './popovers';
import type { screens } from './screens';

type ScreenTable = typeof screens;
type PopoverTable = typeof popovers;

declare module '../services/navigation/navigation' {
  interface Screens extends ScreenTable {}
}

declare module '../services/navigation/popover.service' {
  interface Popovers extends PopoverTable {}
}
