import { Component, computed, input } from '@angular/core';
import { FieldComponent } from '../ui/form/field.component';
import { SelectComponent } from '../ui/form/select.component';
import { IconComponent } from '../ui/icon/icon.component';
import type { SlotPlan } from './slot-plan';
import { helpersOf, INSTALLATION, PHASES, sameSlot, slotName, type VisitReasonRow } from './slot-rules';

/** Asks for the reason, helper and phases of each slot in a plan. At most one slot is unfolded. */
@Component({
  selector: 'app-reason-rows',
  imports: [FieldComponent, IconComponent, SelectComponent],
  templateUrl: './reason-rows.component.html',
  styleUrl: './reason-rows.component.css',
})
export class ReasonRowsComponent {
  readonly plan = input.required<SlotPlan>();

  protected readonly INSTALLATION = INSTALLATION;
  protected readonly PHASES = PHASES;
  protected readonly slotName = slotName;
  protected readonly helperAssigned = computed(() => {
    const carpenter = this.plan().selectedCarpender();
    return carpenter ? helpersOf(carpenter) : [];
  });

  protected isExpanded(row: VisitReasonRow): boolean {
    return sameSlot(row, this.plan().expanded());
  }

  protected changeReason(row: VisitReasonRow): void {
    this.plan().expanded.set(this.isExpanded(row) ? undefined : row);
  }

  protected tickPhase(row: VisitReasonRow, phase: string, isTicked: boolean): void {
    const others = row.phases.filter((other) => other !== phase);
    this.plan().changeRow(row, { phases: isTicked ? [...others, phase] : others });
  }
}
