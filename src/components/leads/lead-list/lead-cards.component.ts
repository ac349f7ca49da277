import { NgTemplateOutlet } from '@angular/common';
import { Component, input, output, type TemplateRef } from '@angular/core';
import { isPlatformNative } from '@services/device/platform';
import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { stageBadge } from '@services/records/leads/stage-names';
import { IconComponent } from '../../ui/icon/icon.component';
import { FieldLinkComponent } from './field-link.component';
import type { LeadAction } from './lead-actions';
import { type ListField, textOf } from './lead-fields';
import { RowActionsComponent } from './row-actions.component';
import { MANY_ROWS } from './row-block';

/** What the cards of a list show. */
export interface CardLayout<Row = LeadInfo> {
  fields: readonly ListField<Row>[];
  actions: readonly LeadAction<Row>[];
  /** An icon beside the names. In the installed app, a tap on it also opens the lead. */
  bodyAction?: LeadAction<Row>;
  hidesIconLine?: boolean;
  /** The stages that get a badge; by default all. */
  badges?: readonly Stage[];
  hidesOverdue?: boolean;
  hidesDss?: boolean;
}

/** Shows leads as cards, on a phone. */
@Component({
  selector: 'app-lead-cards',
  imports: [FieldLinkComponent, IconComponent, MANY_ROWS, NgTemplateOutlet, RowActionsComponent],
  templateUrl: './lead-cards.component.html',
  styleUrl: './lead-cards.component.css',
  host: { class: 'card-grid', '[hidden]': '!rows().length' },
})
export class LeadCardsComponent<Row extends LeadInfo> {
  readonly rows = input.required<readonly Row[]>();
  readonly layout = input.required<CardLayout<Row>>();
  /** Greys the cards of leads that somebody else holds. */
  readonly isWaiting = input<(row: Row) => boolean>();
  /** Whether a tap on a card's body opens its lead. */
  readonly opens = input<(row: Row) => boolean>(() => true);
  /** A template for the foot of each card. */
  readonly footer = input<TemplateRef<{ $implicit: Row }>>();
  readonly opened = output<Row>();

  protected readonly isPlatformNative = isPlatformNative;
  protected readonly textOf = textOf;
  protected readonly stageBadge = stageBadge;
}
