import { afterRenderEffect, Component, type ElementRef, input, untracked, viewChild } from '@angular/core';
import type { SiteSelection } from './site-selection';

export const SEARCH_HINT = 'Search By Site Id / SQ Name / CRM Id / Mobile Number / Customer Name';

/** The search bar of a list, while it is open. It searches while the user types. */
@Component({
  selector: 'app-list-search',
  styles: `
    :host {
      display: contents;
    }

    div {
      max-width: 640px;
    }

    p {
      display: none;
      font-size: var(--text-small);
    }

    /* The hint is longer than a phone is wide, so there it stands below the box. */
    @media (width < 600px) {
      input::placeholder {
        color: transparent;
      }

      p {
        display: block;
      }
    }
  `,
  template: `
    @if (list().showSearchBarFlag()) {
      <div class="field">
        <input
          #box
          role="searchbox"
          aria-label="Search"
          autocomplete="off"
          autocorrect="off"
          spellcheck="false"
          [placeholder]="hint()"
          [value]="list().searchVal()"
          (input)="list().searchNow(box.value)"
          (click)="list().searchNow(box.value)"
        />
        <p class="muted" aria-hidden="true">{{ hint() }}</p>
      </div>
    }
  `,
})
export class ListSearchComponent {
  readonly list = input.required<Pick<SiteSelection, 'showSearchBarFlag' | 'searchVal' | 'searchNow'>>();
  readonly hint = input(SEARCH_HINT);

  private readonly box = viewChild<ElementRef<HTMLInputElement>>('box');

  constructor() {
    afterRenderEffect(() => {
      const box = this.box()?.nativeElement;
      box?.closest('.page')?.scrollIntoView();
      // A search that a notification has opened already has its text, so it needn't open the keyboard.
      if (!untracked(this.list().searchVal)) box?.focus();
    });
  }
}
