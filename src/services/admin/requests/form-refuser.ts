import { ElementRef, inject } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';

/** Where the user enters something. Files are shown in a list, and picked by a button that can be elsewhere. */
const ENTRIES = ':is(input:not([type=file]), select, textarea):enabled, app-evidence-list';

const isTick = (entry: Element) => entry.matches('[type=radio], [type=checkbox]');

function isFilled(entry: Element): boolean {
  if (isTick(entry)) return entry.matches(':checked');
  return 'value' in entry ? !!String(entry.value).trim() : !!entry.querySelector('li');
}

/**
 * Whether an entry is wrong, or is still to be made. The mark of a label asks for each of its texts, but for
 * one of its ticks only. The mark of a card's heading asks for anything in that card. A field of the class
 * "may-be-empty" is marked, but its form accepts it empty.
 */
function isMissing(entry: Element): boolean {
  if (isFilled(entry)) return !!entry.closest('[aria-invalid=true]');
  if (entry.closest('.may-be-empty')) return false;
  const labelled = entry.closest('.field, :has(> .field-label)');
  if (labelled?.querySelector(':scope > .required'))
    return !isTick(entry) || !labelled.querySelector('input:enabled:checked');
  const card = entry.closest('.card:has(> .required, > .heading-row > .required)');
  return !!card && ![...card.querySelectorAll(ENTRIES)].some(isFilled);
}

/**
 * Gives the function that refuses a form. It takes what `Dialogs.notice` takes. After the alert, it leads the
 * user to the first entry that is missing. A form with a single entry needs no mark for that.
 *
 * Some forms are checked in another order than their entries stand in. There, a part of the form says by which
 * words an alert means it, in small letters: `<app-field data-refusal="project type" …>`. After such an alert,
 * the user is led into that part or nowhere. The row of a step can be such a part too.
 */
export function formRefuser(): Dialogs['notice'] {
  const dialogs = inject(Dialogs);
  const form = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  return async (...alert) => {
    await dialogs.notice(...alert);
    const told = JSON.stringify(alert).toLowerCase();
    // The last one counts, as "product 12" also holds the words "product 1".
    const meant = [...form.querySelectorAll<HTMLElement>('[data-refusal]')].findLast(({ dataset }) =>
      told.includes(dataset['refusal']!),
    );
    const entries = [...(meant ?? form).querySelectorAll<HTMLElement>(ENTRIES)];
    const missing = entries.find(isMissing) ?? (entries.length === 1 ? entries[0] : undefined);
    const control = missing?.matches('app-evidence-list')
      ? form.querySelector<HTMLElement>('app-upload-button button')
      : (missing ?? meant?.closest('button'));
    control?.focus({ focusVisible: true });
  };
}
