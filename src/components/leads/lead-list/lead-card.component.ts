import { Component, input, output } from '@angular/core';
import type { LeadInfo } from '@services/records/leads/lead';
import { IconComponent } from '../../ui/icon/icon.component';
import { FieldLinkComponent } from './field-link.component';
import type { LeadAction } from './lead-actions';
import { type ListField, textOf } from './lead-fields';
import { RowActionsComponent } from './row-actions.component';

/** A lead on the phone. Its content joins the line of icons; a `footer` goes below. Cards stand in a `.card-grid`. */
@Component({
  selector: 'app-lead-card',
  imports: [FieldLinkComponent, IconComponent, RowActionsComponent],
  templateUrl: './lead-card.component.html',
  styleUrl: './lead-card.component.css',
  host: { role: 'article', '[attr.aria-label]': 'row().CUSTOMER_NAME', '[class.waiting]': 'waiting()' },
})
export class LeadCardComponent<Row extends LeadInfo> {
  readonly row = input.required<Row>();
  readonly fields = input.required<readonly ListField<Row>[]>();
  readonly actions = input.required<readonly LeadAction<Row>[]>();
  readonly hasIconLine = input(true);
  /** An icon beside the names. It lies in the body, so a tap on it also opens the lead. */
  readonly bodyAction = input<LeadAction<Row>>();
  /** Greys the card of a lead that somebody else holds. */
  readonly waiting = input(false);
  readonly marksOverdue = input(true);
  /** Whether a tap on the body opens the lead. */
  readonly opens = input(true);
  readonly opened = output();

  protected readonly textOf = textOf;
}
