const APP_NAME = document.title;
const DASH = ' – ';

/** Has the title of the tab begin with the name of the screen on top. */
export function showScreenName(name: string): void {
  document.title = name && name !== APP_NAME ? name + DASH + APP_NAME : APP_NAME;
}

/** The name of the screen on top, as the title of the tab has it. */
export const shownScreenName = () => document.title.split(DASH)[0] ?? '';
