import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { getFinishType, OTHERS } from '@services/admin/design/finish-types';
import { formRefuser } from '@services/admin/requests/form-refuser';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { plainStep } from '@services/admin/sites/site-update';
import { Sites } from '@services/admin/sites/sites';
import { textOf } from '@services/values/held';
import { OverlayRef } from '@services/views/overlays';
import { ChoiceComponent } from '../../ui/form/choice.component';
import { FieldComponent } from '../../ui/form/field.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';

/** Records a site's finish type: submitted in the design stage, and confirmed after the booking. */
@Component({
  selector: 'page-finish-type-modal',
  imports: [ChoiceComponent, FieldComponent, IconButtonComponent],
  template: `
    <form class="sheet" novalidate (submit)="$event.preventDefault(); submit()">
      <div class="heading-row">
        <h2>Select Finish Type</h2>
        <button appIconButton="close" label="Close" (click)="closeModal()"></button>
      </div>
      <app-field label="Select from below finish types" [mandatory]="true">
        <app-choice
          [options]="finishTypes()"
          [value]="finishType()"
          (valueChange)="selectFinishType($event)"
        />
      </app-field>
      @if (showOthers()) {
        <app-field label="Mention Other Finish Type" [mandatory]="true">
          <input
            #box
            placeholder="Enter your Finish Type"
            [value]="others()"
            (input)="others.set(box.value)"
          />
        </app-field>
      }
      <button type="submit" class="button primary">Submit</button>
    </form>
  `,
  styles: `
    form app-choice {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
    }
  `,
})
export class FinishTypeModalPage {
  readonly siteArray = input.required<SiteRecord>();
  readonly fromPage = input.required<string>();

  private readonly overlay = inject(OverlayRef);
  private readonly sites = inject(Sites);
  private readonly send = olderSubmitter();
  private readonly refuse = formRefuser();

  protected readonly finishTypes = computed(() => getFinishType(this.siteArray().PROJECT_TYPE));
  protected readonly finishType = linkedSignal(() => textOf(this.siteArray().FINISH_TYPE));
  protected readonly others = linkedSignal(() => textOf(this.siteArray().FINISH_TYPE_OTHER));
  protected readonly showOthers = linkedSignal(() => {
    const { FINISH_TYPE, FINISH_TYPE_OTHER } = this.siteArray();
    return FINISH_TYPE === OTHERS || !!textOf(FINISH_TYPE_OTHER);
  });

  protected selectFinishType(value: string): void {
    this.finishType.set(value);
    this.others.set('');
    this.showOthers.set(value === OTHERS);
  }

  protected submit(): void {
    const step = plainStep(
      this.fromPage() === 'DesigndetailviewPage' ? 'FINISH_TYPE_SUBMITTED' : 'FINISH_TYPE_CONFIRMED',
      { FINISH_TYPE: this.finishType(), FINISH_TYPE_OTHER: this.others() },
    );
    const look = { failure: 'Finish Type updation failed !' };
    void this.send({
      checks: [
        [!!this.finishType(), 'Select Finish Type'],
        [!this.showOthers() || !!this.others().trim(), 'Specify Other Finish Type'],
      ],
      refuse: (message) => this.refuse(undefined, message, 'Ok'),
      send: () => this.sites.update(this.siteArray(), step, look),
      success: 'Finish type has been submitted successfully !!',
      done: () => this.closeModal(),
    });
  }

  protected closeModal(): void {
    this.overlay.close();
  }
}
