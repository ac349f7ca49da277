import { Component, computed, inject, input, output } from '@angular/core';
import { UserService } from '@services/session/user.service';
import {
  commonSegmentsList,
  leadCaptureSegmentsList,
  listPageSegmentsList,
  projectSegmentsList,
  type Segment,
  tabsOf,
} from './segments';
import { TabBarComponent } from './tab-bar.component';

/** The tabs under the header of the stage lists and the stage detail screens. */
@Component({
  selector: 'common-segment',
  imports: [TabBarComponent],
  template: `
    @if (tabs().length) {
      <app-tab-bar
        class="bar"
        [tabs]="tabs()"
        [selected]="selectedSegment()"
        (tapped)="segmentChanged($event)"
      />
    }
  `,
})
export class CommonSegmentComponent<Value extends Segment> {
  readonly selectedSegment = input.required<Value>();
  readonly from = input.required<'list' | 'detail' | 'pelta'>();
  readonly stage = input<'leadCapture'>();
  // eslint-disable-next-line @angular-eslint/no-output-on-prefix -- the name is settled
  readonly onClick = output<{ value: Value }>();

  private readonly user = inject(UserService);

  protected readonly tabs = computed(() => {
    const sets = {
      list: this.user.ISADMIN() ? [] : listPageSegmentsList,
      detail: this.stage() === 'leadCapture' ? leadCaptureSegmentsList : commonSegmentsList,
      pelta: projectSegmentsList,
    };
    return tabsOf(sets[this.from()] as readonly Value[]);
  });

  /** On a list, tapping the selected tab loads it again. */
  protected segmentChanged(value: Value): void {
    if (this.from() !== 'detail' || value !== this.selectedSegment()) this.onClick.emit({ value });
  }
}
