import { Component, inject } from '@angular/core';
import { Loader } from './loader';
import { Toasts } from './toasts';

/** Draws the loader and the toasts, above every screen and overlay. */
@Component({
  selector: 'app-feedback-outlet',
  styleUrl: './feedback-outlet.css',
  template: `
    @if (loader.loading(); as message) {
      <div class="loader" role="progressbar" [attr.aria-label]="message">
        <p><span class="spinner"></span>{{ message }}</p>
      </div>
    }
    <div class="toasts" role="status" aria-label="Messages">
      @for (toast of toasts.shown(); track toast) {
        <p>{{ toast.message }}</p>
      }
    </div>
  `,
})
export class FeedbackOutlet {
  protected readonly loader = inject(Loader);
  protected readonly toasts = inject(Toasts);
}
