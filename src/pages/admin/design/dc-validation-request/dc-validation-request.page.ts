import { Component, inject, input, signal } from '@angular/core';
import { KitchenReadyStepComponent } from '@components/admin/design/kitchen-ready-step.component';
import {
  type Requirement,
  REQUIREMENT_GROUPS,
  requirementText,
  toggled,
} from '@services/admin/design/dc-requirements';
import { closeOnceTaken } from '@services/admin/sites/open-choice';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';

/** Asks what the design centre has to do, and by when the site is ready. The next screen sends both. */
@Component({
  selector: 'page-dc-validation-request',
  imports: [KitchenReadyStepComponent],
  template: `
    <app-kitchen-ready-step
      heading="Validation by DC"
      submitText="Submit to DC"
      missingText="Kitchen ready date not selected !"
      [site]="param1()"
      (picked)="showDeliverDate($event)"
    >
      <div class="side-by-side">
        @for (group of groups; track group) {
          <section class="card" role="group" [attr.aria-label]="group.heading">
            <h2>{{ group.heading }}</h2>
            <div>
              @for (item of group.items; track item) {
                <label class="option">
                  <input
                    type="checkbox"
                    [checked]="ticked().includes(item)"
                    (change)="showCheckUncehck(item)"
                  />
                  {{ item.label }}
                </label>
              }
            </div>
          </section>
        }
      </div>
    </app-kitchen-ready-step>
  `,
})
export class DcValidationRequestPage {
  readonly param1 = input.required<SiteRecord>();

  private readonly navigation = inject(Navigation);

  protected readonly groups = REQUIREMENT_GROUPS;
  protected readonly ticked = signal<Requirement[]>([]);

  constructor() {
    closeOnceTaken(this.param1, 'DC_VALIDATION');
    askBeforeLeaving(() => this.ticked().length > 0);
  }

  protected showCheckUncehck(item: Requirement): void {
    this.ticked.update((ticked) => toggled(ticked, item));
  }

  protected showDeliverDate(readyDate: string): void {
    const params = { param1: requirementText(this.ticked()), param2: this.param1(), param3: readyDate };
    void this.navigation.push('DcValidationSubmitPage', params);
  }
}
