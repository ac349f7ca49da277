import { Component, computed, inject, input, output } from '@angular/core';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { OutsideApps } from '@services/device/outside-apps';
import { shownDay } from '@services/values/dates';
import { convertString } from '@services/values/texts';
import { dayOf, type PlannerRow, showeditIcon, type VisitCard } from './planner-rows';

/** A planned visit, or a site for which a visit can be planned. */
@Component({
  selector: 'app-planner-card',
  imports: [IconButtonComponent, IconComponent],
  templateUrl: './planner-card.component.html',
  styleUrl: './planner-card.component.css',
  host: { class: 'panel', role: 'listitem' },
})
export class PlannerCardComponent {
  readonly row = input.required<PlannerRow>();
  /** Shows the day of the visit, for lists that hold more than one day. */
  readonly showsDay = input(false);
  readonly edit = output();
  readonly delete = output<VisitCard>();

  protected readonly outside = inject(OutsideApps);
  protected readonly showeditIcon = showeditIcon;
  protected readonly convertString = convertString;
  protected readonly day = computed(() => (this.showsDay() ? shownDay(dayOf(this.row())) : ''));
}
