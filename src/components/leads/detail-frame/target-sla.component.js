import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { PopoverService } from '@services/navigation/popover.service';
import { convertDateStamp } from '@services/values/dates';
import { IconComponent } from '../../ui/icon/icon.component';
/** A lead's target date, if it has one. A tap shows its reason, or sets a new one when it has passed. */
let TargetSlaComponent = (() => {
    let _classDecorators = [Component({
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TargetSlaComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TargetSlaComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        opens = input(true);
        popovers = inject(PopoverService);
        convertDateStamp = convertDateStamp;
        TargetPopOver(tap) {
            void this.popovers.openTargetPopover(tap, { lead: this.lead() });
        }
    };
    return TargetSlaComponent = _classThis;
})();
export { TargetSlaComponent };
