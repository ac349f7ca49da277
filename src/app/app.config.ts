import {
  type ApplicationConfig,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { REMOVE_STYLES_ON_COMPONENT_DESTROY } from '@angular/platform-browser';
import { AngularDelegate } from '@ionic/angular/common';
import { ConfigToken } from '@ionic/angular/config';
import { ModalController } from '@ionic/angular/modal-controller';
import { PopoverController } from '@ionic/angular/popover-controller';
import { initialize, type IonicConfig, mdTransitionAnimation } from '@ionic/core/components';
import { SCREENS } from '@services/navigation/navigation';
import { POPOVERS } from '@services/openers/popover.service';
import { isAdminApp } from '@services/settings/environment';
import { popovers } from './popovers';
import { screens } from './screens';

async function addAdminViews(): Promise<void> {
  const { adminScreens, adminPopovers } = await import('./admin-screens');
  Object.assign(screens, adminScreens);
  Object.assign(popovers, adminPopovers);
}

const TOOLKIT: IonicConfig & { useSetInputAPI: boolean } = {
  // Gives the app the same look on every device.
  mode: 'md',
  // Named here, the animation comes with the app. Otherwise it would be downloaded at the first tap.
  navAnimation: mdTransitionAnimation,
  useSetInputAPI: true,
  scrollAssist: false,
  scrollPadding: false,
  // Otherwise the toolkit would close an overlay before `BackButton` can decide what a press does.
  hardwareBackButton: false,
  // A swipe would go back without a screen's own back action, such as the question about unsaved entries.
  swipeBackEnabled: false,
};

function startToolkit(): void {
  document.documentElement.classList.add('ion-ce');
  initialize(TOOLKIT);
}

export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    // These are the providers of `provideIonicAngular` without its router. The app has no use for that, and
    // it would make the first download larger.
    { provide: ConfigToken, useValue: TOOLKIT },
    provideAppInitializer(startToolkit),
    AngularDelegate,
    ModalController,
    PopoverController,
    // Keeps the styles of closed screens. Otherwise, opening one again would restyle the whole page.
    { provide: REMOVE_STYLES_ON_COMPONENT_DESTROY, useValue: false },
    { provide: SCREENS, useValue: screens },
    { provide: POPOVERS, useValue: popovers },
    isAdminApp ? provideAppInitializer(addAdminViews) : [],
  ],
};
