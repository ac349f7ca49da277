import { Component, input, linkedSignal, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { LookupState, Retriable } from '@services/requests/lookup';
import { PageHeaderComponent } from '../page-header/page-header.component';
import { LoadFailedComponent } from '../state/load-failed.component';
import { ByButtonOnlyDirective } from './by-button-only.directive';

/**
 * A screen with one form or one view. Its content, and in the footer the part marked `actions`, show only
 * after what it `needs` was read, or an empty form could be saved over the stored one. Then they stay, so
 * bind them to what a `Lookup` has `shown`, not to its `value`. A short form gets the class `short`.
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
  /** What the user has to know about a submit that was stored only in part. */
  readonly notice = input<string>();
  /** Whether Enter submits. Set it only if a question follows, or the form can simply be sent again. */
  readonly enterSubmits = input(false);
  /** Emits when the user submits the form, by the button or with Enter. */
  readonly submitted = output();

  /** Stays "answered" during later reads: the form must not disappear while the user is typing. */
  protected readonly state = linkedSignal<LookupState, LookupState>({
    source: () => this.needs()?.state() ?? 'answered',
    computation: (state, before) => (before?.value === 'answered' ? before.value : state),
  });
}
