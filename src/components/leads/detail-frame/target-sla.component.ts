import { Component, inject, input } from '@angular/core';
import { PopoverService } from '@services/openers/popover.service';
import type { LeadInfo } from '@services/records/leads/lead';
import { convertDateStamp } from '@services/values/dates';
import { IconComponent } from '../../ui/icon/icon.component';

/** Shows a lead's target date, if any. A tap shows the reason, or sets a new date once it has passed. */
@Component({
  selector: 'app-target-sla',
  imports: [IconComponent],
  template: `
    @if (lead().TARGET_SLA_DATE; as date) {
      <button
        type="button"
        [class.overdue]="lead().SLA_OVERDUE === 'YES'"
        [disabled]="!opens()"
        (click)="TargetPopOver($event)"
      >
        <span
          >Target SLA
          @if (opens()) {
            <app-icon name="edit" />
          }
        </span>
        <strong>{{ convertDateStamp(date) }}</strong>
      </button>
    }
  `,
  styles: `
    button {
      --size: 12px;
      display: grid;
      align-content: center;
      height: var(--touch);
      padding-inline: var(--space-3);
      border-radius: var(--radius);
      background: var(--accent-soft);
      color: var(--accent);
      font-size: var(--text-small);
      line-height: 1.3;
      white-space: nowrap;
    }

    .overdue {
      background: var(--danger-soft);
      color: var(--danger);
    }
  `,
})
export class TargetSlaComponent {
  readonly lead = input.required<LeadInfo>();
  readonly opens = input(true);

  private readonly popovers = inject(PopoverService);

  protected readonly convertDateStamp = convertDateStamp;

  protected TargetPopOver(tap: Event): void {
    void this.popovers.openTargetPopover(tap, { lead: this.lead() });
  }
}
