import { Component, computed, inject, input } from '@angular/core';
import { disabled, form, FormField } from '@angular/forms/signals';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import type { LeadInfo } from '@services/records/leads/lead';
import { leadForm } from '@services/records/leads/lead-form';
import { Leads } from '@services/records/leads/leads';
import { submitter } from '@services/writes/submitter';
import { Draft } from '../leads/draft';
import { ChoiceComponent } from '../ui/form/choice.component';
import { NeedsDirective } from '../ui/form/needs.directive';
import { IconComponent } from '../ui/icon/icon.component';

const ETO = leadForm({ ETO_ORDER_TYPE: 'ETO_ORDER_TYPE' });

/** Lets the user choose how an order is engineered. Its button saves that, as no other step sends it. */
@Component({
  selector: 'app-eto-order-type',
  imports: [ChoiceComponent, FormField, IconComponent, NeedsDirective],
  host: { class: 'card', role: 'region', 'aria-label': 'ETO Order Type' },
  template: `
    <div class="heading-row">
      <h2>ETO Order Type</h2>
      @if (draft.hasChanged()) {
        <span class="badge counter">Not saved</span>
      } @else if (selectedEtoOrderType()) {
        <span class="badge"><app-icon name="done" />Saved</span>
      }
    </div>
    <app-choice
      aria-label="ETO order types"
      [options]="etoOrderTyeOptions()"
      [formField]="form.ETO_ORDER_TYPE"
    />
    @if (!disabled()) {
      <div class="button-row">
        <button
          type="button"
          class="button"
          [appNeeds]="{ 'the type': !needsChoice() || selectedEtoOrderType() }"
          (click)="submitEtoOrderType()"
        >
          {{ submitLabel() }}
        </button>
      </div>
    }
  `,
})
export class EtoOrderTypeComponent {
  readonly lead = input.required<LeadInfo>();
  readonly firstLabel = input('ETO ORDER FROM 2020');
  readonly submitLabel = input('Update ETO Order Type');
  /** Whether the button stays off until a type is chosen. */
  readonly needsChoice = input(true);
  readonly disabled = input(false);

  private readonly leads = inject(Leads);
  private readonly submit = submitter();

  protected readonly draft = new Draft(ETO, this.lead);
  protected readonly form = form(this.draft.entries, (path) =>
    disabled(path, { when: () => this.disabled() }),
  );
  protected readonly selectedEtoOrderType = computed(() => this.draft.entries().ETO_ORDER_TYPE);
  protected readonly etoOrderTyeOptions = computed(() => [
    { label: this.firstLabel(), value: 'ETO_ORDER_FROM_2020' },
    { label: 'ETO ORDER AS PER DRAWING', value: 'ETO_ORDER_AS_PER_DRAWING' },
    'N/A',
  ]);

  constructor() {
    askBeforeLeaving(() => !this.disabled() && this.draft.hasChanged(), {
      name: 'the ETO order type',
      discard: () => this.draft.discard(),
    });
  }

  protected submitEtoOrderType(): void {
    void this.submit({
      loaderText: 'Updating ETO Order type...',
      send: () =>
        this.leads.updateDetails(this.lead(), 'UPDATE_ETO_ORDER_TYPE', (now) => this.draft.mergedWith(now)),
      failureText: 'Failed to update ETO order type.Please try again later.',
      toast: 'ETO order type Updated Successfully.',
    });
  }
}
