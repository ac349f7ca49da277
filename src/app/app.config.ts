import { type ApplicationConfig, provideBrowserGlobalErrorListeners } from '@angular/core';
import { provideIonicAngular } from '@ionic/angular/provide';
import { mdTransitionAnimation } from '@ionic/core/components';
import { POPOVERS } from '@services/navigation/popover.service';
import { SCREENS } from '@services/navigation/navigation';
import { popovers } from './popovers';
import { screens } from './screens';

export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    provideIonicAngular({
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
    }),
    { provide: SCREENS, useValue: screens },
    { provide: POPOVERS, useValue: popovers },
  ],
};
