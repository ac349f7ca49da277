import { Component, ElementRef, inject } from '@angular/core';
import { Loader } from './loader';
import { Spoken } from './spoken';
import { Toasts } from './toasts';

/** The events that tell that the user is leaving a screen or an overlay. */
const LEAVING = ['ionViewWillLeave', 'ionModalWillDismiss', 'ionPopoverWillDismiss'];

/**
 * Draws the loader and the toasts, above every screen and overlay. Since a request can hang for minutes,
 * Escape closes the loader, and so does a tap on what is marked `data-back` below it, such as the Back arrow.
 * A line then says what still goes on, since the screen can be empty or locked.
 */
@Component({
  selector: 'app-feedback-outlet',
  styleUrl: './feedback-outlet.component.css',
  host: { '(click)': 'passOn($event)' },
  template: `
    @if (loader.loading(); as message) {
      <div class="loader" role="progressbar" [attr.aria-label]="message">
        <p><span class="spinner"></span>{{ message }}</p>
      </div>
    }
    <p class="unseen" aria-live="polite">{{ spoken.now() }}</p>
    <div class="lines">
      <div class="toasts" role="status" aria-label="Messages">
        @for (toast of toasts.shown(); track toast) {
          <p>
            @if (toast.about) {
              <b>{{ toast.about }}</b>
            }
            {{ toast.message }}
            @if (toast.open) {
              <!-- The keyboard stays where somebody types. -->
              <span class="offer" (mousedown)="$event.preventDefault()">
                <button type="button" (click)="toast.open()">Open</button>
                <button type="button" (click)="toasts.dismiss(toast)">Not now</button>
              </span>
            }
          </p>
        }
      </div>
      @if (loader.goingOn(); as message) {
        <p class="going-on" role="status"><span class="spinner"></span>{{ message }}</p>
      }
    </div>
  `,
})
export class FeedbackOutlet {
  protected readonly loader = inject(Loader);
  protected readonly toasts = inject(Toasts);
  protected readonly spoken = inject(Spoken);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    addEventListener('keydown', (event) => this.heedEscape(event), { capture: true });
    for (const type of LEAVING) addEventListener(type, () => this.loader.forgetAside(), { capture: true });
  }

  protected passOn({ clientX, clientY, target }: MouseEvent): void {
    if ((target as Element).closest('.offer')) return;
    const [beneath] = document
      .elementsFromPoint(clientX, clientY)
      .filter((element) => !this.host.contains(element));
    beneath?.closest<HTMLElement>('[data-back]')?.click();
  }

  private heedEscape(event: KeyboardEvent): void {
    if (event.key !== 'Escape' || this.loader.loading() === undefined) return;
    // Otherwise the same key would also close the overlay below the loader.
    event.stopImmediatePropagation();
    this.loader.putAside();
  }
}
