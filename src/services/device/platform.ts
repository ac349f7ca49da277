import { Capacitor } from '@capacitor/core';

/** True in the installed app, false in a browser. Most lists and details have a layout for each. */
export const isPlatformNative = Capacitor.isNativePlatform();
export const isIos = Capacitor.getPlatform() === 'ios';
/** "ANDROID", "IOS" or "WEB", as the services know it. */
export const deviceType = Capacitor.getPlatform().toUpperCase();

/** The screen counts, and not the window. So an open screen stays as it is when the phone is turned. */
const isInPhonesBrowser =
  matchMedia('(pointer: coarse)').matches && Math.min(screen.width, screen.height) < 600;

/** Whether this is a phone, be it the installed app or a phone's browser. A tablet counts only in the installed app. */
export const isOnPhone = isPlatformNative || isInPhonesBrowser;
