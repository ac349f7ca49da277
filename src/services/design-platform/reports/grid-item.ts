import { escapeHtml } from '../../values/texts';

/** One cell of a printed table, as markup. */
export function gridItem(text: string | number | undefined, ...classes: (string | false)[]): string {
  return `<div class="${['grid-item', ...classes].filter(Boolean).join(' ')}">${escapeHtml(text)}</div>`;
}
