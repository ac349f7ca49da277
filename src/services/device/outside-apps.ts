import { inject, Injectable } from '@angular/core';
import { AppEvents } from '../events/app-events';
import { environment } from '../settings/environment';
import { isIos, isPlatformNative } from './platform';

/** What people put between the digits of a number. A pasted number can also hold invisible marks. */
const SEPARATORS = /[\s().\p{Pd}\p{Cf}]/gu;

/** The ways out of the app: system browser, dialer, chat app, and closing it. */
@Injectable({ providedIn: 'root' })
export class OutsideApps {
  private readonly events = inject(AppEvents);

  /** Whether a window can be opened now. A browser allows that for some five seconds after a tap. */
  mayOpenWindow(): boolean {
    // Older browsers don't tell whether a tap is recent, so the app just tries.
    return isPlatformNative || (navigator as Partial<Navigator>).userActivation?.isActive !== false;
  }

  /** Opens a web address, and ignores any other link. Gives false when the browser has opened no window. */
  openInBrowser(link: string): boolean {
    if (!/^https?:\/\//i.test(link.trim())) return true;
    // In the installed app, the web view stays where it is and hands foreign addresses to the system browser.
    // On an iPhone it opens a new window only right after a tap, so the link opens without one.
    const opened = window.open(link, isIos ? '_self' : '_blank', isPlatformNative ? 'noopener' : '');
    if (isPlatformNative) return true;
    // With "noopener", a browser would not tell whether it has opened a window.
    if (opened) opened.opener = null;
    return !!opened;
  }

  /** Calls a number of digits only: a code such as "*21*…#" would forward all calls of this phone. */
  call(phoneNumber: string | number | undefined): void {
    const number = String(phoneNumber ?? '').replaceAll(SEPARATORS, '');
    if (!/^\+?\d+$/.test(number)) return this.events.publish('numberRefused');
    const url = `tel:${number}`;
    if (!isIos) {
      window.open(url, '_self');
      return;
    }
    import('@capacitor/app-launcher')
      .then(({ AppLauncher }) => AppLauncher.openUrl({ url }))
      .then(
        () => console.log('Launched dialer!'),
        (error: unknown) => console.error('Error launching dialer', error),
      );
  }

  /** Opens a chat with a number. Gives false when the text is no number. */
  launchWhatsapp(mobileNumber: string | undefined): boolean {
    if (!/^\d+$/.test(mobileNumber ?? '')) return false;
    this.openInBrowser(`${environment.chatSendLinkBase}?phone=91${mobileNumber}`);
    return true;
  }

  /** Closes the installed app. In a browser it does nothing, since a page can't close its own tab. */
  exitApp(): void {
    if (!isPlatformNative) return;
    import('@capacitor/app')
      .then(({ App }) => App.exitApp())
      .catch((error: unknown) => console.warn('The app could not be closed', error));
  }
}
