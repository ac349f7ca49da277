import { Component, computed, input, linkedSignal, untracked } from '@angular/core';
import { type FieldTree, FormField } from '@angular/forms/signals';
import type { LeadInfo } from '@services/records/leads/lead';
import { ListedFactComponent } from '../../ui/cards/fact.component';
import { AmountDirective } from '../../ui/form/amount.directive';
import { FieldComponent } from '../../ui/form/field.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { RupeesPipe } from '../../ui/values/value-pipes';
import { AMOUNTS, type Amounts, checkQuotationFieldInputs, getTotal, totalWith } from './amounts';

/** Shows the saved amounts. Before there are any, and after a tap on the pencil, it shows their fields. */
@Component({
  selector: 'app-quotation-amounts',
  imports: [AmountDirective, FieldComponent, FormField, IconButtonComponent, ListedFactComponent, RupeesPipe],
  templateUrl: './quotation-amounts.component.html',
  host: { class: 'card' },
  styles: `
    .heading-row {
      min-height: var(--touch);
      margin-block: calc(-1 * var(--space-2));
    }

    .total dd,
    .quoted {
      color: var(--accent);
      font-size: var(--text-title);
      font-weight: 600;
    }

    .fields > .total {
      align-self: center;
    }
  `,
})
export class QuotationAmountsComponent {
  readonly lead = input.required<LeadInfo>();
  readonly amounts = input.required<FieldTree<Amounts>>();
  /** Whether the user gets a pencil to edit saved amounts. */
  readonly hasPencil = input(true);
  /** Shows the saved quotation in one line, "₹ … Quoted", instead of its three amounts. */
  readonly asQuotedLine = input(false);

  private readonly typed = computed(() => this.amounts()().value());

  protected readonly totalAmount = computed(() => Number(this.lead().TOTAL_SITE_VALUE ?? 0));
  protected readonly hasUnsaved = computed(() => !AMOUNTS.same(this.typed(), AMOUNTS.read(this.lead())));
  protected readonly enteredTotal = computed(
    () => getTotal(this.typed()) && totalWith(this.typed(), this.lead()),
  );
  protected readonly hasEmptyAmount = computed(() => checkQuotationFieldInputs(this.typed()));
  /** Whether the fields show. Each load of the lead decides it again, unless they hold unsaved amounts. */
  protected readonly showInputs = linkedSignal<LeadInfo, boolean>({
    source: this.lead,
    computation: (_, before) => !this.totalAmount() || (!!before?.value && untracked(this.hasUnsaved)),
  });

  protected editAmountClicked(): void {
    this.showInputs.update((shown) => !shown);
  }
}
