import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { quotationStep } from '@services/admin/book-kitchen/booking-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { detailReopener } from '@services/admin/sites/detail-of-stage';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { confirmationOf, type SiteStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { onBack } from '@services/navigation/back-button';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { amountOf, amountText, INVALID_AMOUNT, readAmount, rupees } from '@services/values/amounts';
import { hasSameContent } from '@services/values/merge';
import { AmountDirective } from '../../ui/form/amount.directive';
import { FormPageComponent } from '../../ui/form/form-page.component';

interface AmountField {
  prompt: string;
  /** The message if the amount isn't above 0. Without it, that is "Amount should not be 0.". */
  refusal?: string;
  /** The amount of the site with which the field starts. Without it, the field starts with 0. */
  starts?: 'BOOKING_AMOUNT' | 'INSTALLATION_AMOUNT';
}

export interface AmountScreen {
  heading: string;
  fields: AmountField[];
  /** A note above the fields. */
  note?: (site: SiteRecord) => string;
  submitText?: string;
  /** Makes the step from the amounts, one for each field. */
  step: (...amounts: number[]) => SiteStep;
  /** Runs once the step is stored. Without it, the screen closes. */
  done?: () => unknown;
}

/** A screen with one amount, which the service takes as the site's whole quotation. */
export const singleAmount = (heading: string, prompt: string): AmountScreen => ({
  heading,
  fields: [{ prompt }],
  note: ({ TOTAL_SITE_VALUE }) =>
    `This amount becomes the whole quotation.${amountOf(TOTAL_SITE_VALUE) ? ` That is ${rupees(TOTAL_SITE_VALUE)} now.` : ''}`,
  step: (TOTAL_SITE_VALUE) => quotationStep({ TOTAL_SITE_VALUE }),
});

/** A whole screen that asks for one or two amounts of rupees, and records them on the site. */
@Component({
  selector: 'app-amount-screen',
  imports: [AmountDirective, FormPageComponent],
  template: `
    <app-form-page
      class="short"
      [heading]="screen().heading"
      [subheading]="site().CUSTOMER_NAME"
      [enterSubmits]="!screen().done"
      (submitted)="popScreen()"
    >
      @if (screen().note; as note) {
        <p class="notice">{{ note(site()) }}</p>
      }
      <div class="side-by-side">
        @for (field of screen().fields; track field.prompt; let position = $index) {
          <label class="card">
            <span class="prompt">{{ field.prompt }}</span>
            <span class="amount">
              <span class="muted" aria-hidden="true">Rs</span>
              <input
                #text
                appAmount
                required
                [value]="entries()[position]!"
                (valueChange)="enter(position, $event)"
                (focus)="text.select()"
              />
            </span>
          </label>
        }
      </div>
      <button actions class="button primary">{{ screen().submitText ?? 'Submit' }}</button>
    </app-form-page>
  `,
  styles: `
    :host {
      display: contents;
    }

    .prompt {
      font-size: var(--text-large);
      font-weight: 600;
    }

    .amount {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      max-width: 360px;
    }
  `,
})
export class AmountScreenComponent {
  readonly site = input.required<SiteRecord>();
  readonly screen = input.required<AmountScreen>();

  private readonly sites = inject(Sites);
  private readonly submit = olderSubmitter();
  private readonly close = screenCloser();

  private readonly preset = computed(() =>
    this.screen().fields.map(({ starts }) => {
      const stored = starts && this.site()[starts];
      return stored ? amountText(stored) : '0';
    }),
  );
  protected readonly entries = linkedSignal(this.preset);

  constructor() {
    const reopen = detailReopener(this.site);
    const mayLeave = askBeforeLeaving(() => !hasSameContent(this.entries(), this.preset()));
    onBack(async () => (await mayLeave()) && reopen('DesigndetailviewPage'));
  }

  protected enter(position: number, text: string): void {
    this.entries.update((entries) => entries.with(position, text));
  }

  protected popScreen(): void {
    const { fields, step, done = this.close } = this.screen();
    const entries = this.entries();
    const amounts = entries.map((text) => amountOf(text) ?? 0);
    const preset = this.preset();
    /** An amount that the user hasn't changed is taken from the site as it is stored by then. */
    const amountsOn = (now: SiteRecord) =>
      fields.map(
        ({ starts }, position) =>
          (starts && entries[position] === preset[position] && amountOf(now[starts])) || amounts[position]!,
      );
    const question = (now: SiteRecord) => {
      const isOther = hasSameContent(entries, preset) && !hasSameContent(amountsOn(now), amounts);
      return confirmationOf(isOther ? amountsOn(now).map(rupees) : []);
    };
    void this.submit({
      errorTitle: 'Error',
      checks: fields.flatMap(({ refusal = 'Amount should not be 0.' }, position) => [
        [readAmount(entries[position]!) !== undefined, INVALID_AMOUNT] as const,
        [!!amounts[position], refusal] as const,
      ]),
      send: () => this.sites.update(this.site(), (now) => ({ question, ...step(...amountsOn(now)) })),
      done,
    });
  }
}
