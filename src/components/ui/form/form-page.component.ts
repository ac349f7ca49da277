import { Component, input, linkedSignal, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { LookupState, Retriable } from '@services/requests/lookup';
import { PageHeaderComponent } from '../page-header/page-header.component';
import { LoadFailedComponent } from '../state/load-failed.component';
import { ByButtonOnlyDirective } from './by-button-only.directive';

/**
 * A screen that is one form or one view. Its content, and in the footer the part marked `actions`, show only once
 * what it `needs` has been read: an empty form that was saved would replace the stored one unseen. From then on they
 * stay, so give them what a `Lookup` has `shown`, not its `value`.
 * One of a few fields takes the class `short`.
 */
@Component({
  selector: 'app-form-page',
  imports: [ByButtonOnlyDirective, IonContent, LoadFailedComponent, PageHeaderComponent],
  template: `
    <app-page-header [heading]="heading()" [subheading]="subheading()" />
    <form novalidate [appByButtonOnly]="!enterSubmits()" (submit)="$event.preventDefault(); submitted.emit()">
      <ion-content>
        <div class="page">
          @if (state() === 'answered') {
            @if (notice()) {
              <p class="notice" role="alert">{{ notice() }}</p>
            }
            <ng-content />
          } @else if (state() === 'failed') {
            <app-load-failed text="This could not be loaded." (retry)="needs()?.retry()" />
          } @else {
            <p class="muted waiting">Loading…</p>
          }
        </div>
      </ion-content>
      @if (state() === 'answered') {
        <footer class="bar footer"><ng-content select="[actions]" /></footer>
      }
    </form>
  `,
  styles: `
    :host {
      display: contents;
    }

    /* A quick answer comes before the word. */
    .waiting {
      animation: appear 150ms 1s both;
    }

    @keyframes appear {
      from {
        opacity: 0;
      }
    }
  `,
})
export class FormPageComponent {
  readonly heading = input.required<string>();
  readonly subheading = input<string | null>();
  readonly needs = input<Retriable>();
  /** What the person must know of a submit that went through in part. */
  readonly notice = input<string>();
  /** Only where a question follows, or the form can simply be sent again. */
  readonly enterSubmits = input(false);
  /** The submit button was pressed, or Enter. */
  readonly submitted = output();

  /** Whatever is read again later, somebody may be typing by then. */
  protected readonly state = linkedSignal<LookupState, LookupState>({
    source: () => this.needs()?.state() ?? 'answered',
    computation: (state, before) => (before?.value === 'answered' ? before.value : state),
  });
}
