import { inject, Injectable } from '@angular/core';
import { AppEvents } from '../events/app-events';
import { environment } from '../settings/environment';
import { isIos, isPlatformNative } from './platform';

/** What people put between the digits of a number; a pasted one can bring invisible marks too. */
const SEPARATORS = /[\s().\p{Pd}\p{Cf}]/gu;

/** The ways out of the app: system browser, dialer, chat app, and closing it. */
@Injectable({ providedIn: 'root' })
export class OutsideApps {
  private readonly events = inject(AppEvents);

  /** A page may open a window for some five seconds after a tap. Only the installed app always may. */
  mayOpenWindow(): boolean {
    // Older browsers don't tell.
    return isPlatformNative || (navigator as Partial<Navigator>).userActivation?.isActive !== false;
  }

  /** Links come from the services, so only web addresses are followed. False when the browser opens no window. */
  openInBrowser(link: string): boolean {
    if (!/^https?:\/\//i.test(link.trim())) return true;
    // The installed app's web view hands foreign addresses to the system browser, and stays. An iPhone's opens a new
    // window only straight after a tap.
    const opened = window.open(link, isIos ? '_self' : '_blank', isPlatformNative ? 'noopener' : '');
    if (isPlatformNative) return true;
    // In a browser "noopener" would hide whether there is a window.
    if (opened) opened.opener = null;
    return !!opened;
  }

  /** Anybody may have typed the number, and a code such as "*21*…#" would forward all calls of this phone. */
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

  /** False for what is no number. */
  launchWhatsapp(mobileNumber: string | undefined): boolean {
    if (!/^\d+$/.test(mobileNumber ?? '')) return false;
    this.openInBrowser(`${environment.chatSendLinkBase}?phone=91${mobileNumber}`);
    return true;
  }

  /** A browser tab can't be closed from within, so there it does nothing. */
  exitApp(): void {
    if (!isPlatformNative) return;
    import('@capacitor/app')
      .then(({ App }) => App.exitApp())
      .catch((error: unknown) => console.warn('The app could not be closed', error));
  }
}
