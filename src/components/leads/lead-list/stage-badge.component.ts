import { Component, computed, input } from '@angular/core';
import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { stageBadge } from '@services/records/leads/stage-names';

/** The stage of a lead, on a card in a list that mixes stages. A table has the column `currentStage`. */
@Component({
  selector: 'app-stage-badge',
  template: '{{ text() }}',
  host: { class: 'badge', '[hidden]': '!text()' },
})
export class StageBadgeComponent {
  readonly lead = input.required<LeadInfo>();
  /** The stages that get a badge, where not all do. */
  readonly stages = input<readonly Stage[]>();

  protected readonly text = computed(() => stageBadge(this.lead(), this.stages()));
}
