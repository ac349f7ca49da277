import { isPlatformNative } from '@services/device/platform';

/** The screen counts, and not the window. So a list stays as it is when the phone is turned. */
const isPhone = matchMedia('(pointer: coarse)').matches && Math.min(screen.width, screen.height) < 600;

/** Whether leads show as cards: in the installed app, and in a phone's browser, which has no room for a table. */
export const showsCards = isPlatformNative || isPhone;
