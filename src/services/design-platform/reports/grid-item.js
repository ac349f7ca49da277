import { escapeHtml } from '../../values/texts';
/** One cell of a printed table, as markup. */
export function gridItem(text, ...classes) {
    return `<div class="${['grid-item', ...classes].filter(Boolean).join(' ')}">${escapeHtml(text)}</div>`;
}
