import { Capacitor } from '@capacitor/core';

/** True in the installed app, false in a browser. Most lists and details have a layout for each. */
export const isPlatformNative = Capacitor.isNativePlatform();
export const isIos = Capacitor.getPlatform() === 'ios';
/** "ANDROID", "IOS" or "WEB", as the services know it. */
export const deviceType = Capacitor.getPlatform().toUpperCase();
