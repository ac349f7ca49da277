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
import { POPOVERS } from '@services/popovers/popover.service';
import { isAdminApp } from '@services/settings/environment';
import { popovers } from './popovers';
import { screens } from './screens';

async function addAdminViews(): Promise<void> {
  const { adminScreens, adminPopovers } = await import('./admin-screens');
  Object.assign(screens, adminScreens);
  Object.assign(popovers, adminPopovers);
}

const TOOLKIT: IonicConfig & { useSetInputAPI: boolean } = {
  // One look on every device.
  mode: 'md',
  // Named here, it comes with the app instead of being fetched at the first tap.
  navAnimation: mdTransitionAnimation,
  useSetInputAPI: true,
  scrollAssist: false,
  scrollPadding: false,
  // `BackButton` decides what a press does; the toolkit would close overlays before it has looked.
  hardwareBackButton: false,
  // A swipe would pass by a screen's question about unsaved changes, and by the login screen after a logout.
  swipeBackEnabled: false,
};

function startToolkit(): void {
  document.documentElement.classList.add('ion-ce');
  initialize(TOOLKIT);
}

export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    // What `provideIonicAngular` gives, but for the router, which nothing here uses: that would come with the first load.
    { provide: ConfigToken, useValue: TOOLKIT },
    provideAppInitializer(startToolkit),
    AngularDelegate,
    ModalController,
    PopoverController,
    // A screen's styles stay, so that it opens again without the whole page being styled anew.
    { provide: REMOVE_STYLES_ON_COMPONENT_DESTROY, useValue: false },
    { provide: SCREENS, useValue: screens },
    { provide: POPOVERS, useValue: popovers },
    isAdminApp ? provideAppInitializer(addAdminViews) : [],
  ],
};
