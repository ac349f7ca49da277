import { Component, inject, input, signal } from '@angular/core';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { formStep, recordThenStep } from '@services/admin/requests/record-then-step';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { FORM_STEPS } from '@services/records/closure/closure';
import { LoginApiProvider } from '@services/requests/older/login-api.provider';
import { AdminUser } from '@services/session/admin-user';
import { type Answer, CHECKLIST, type ChecklistItem, withAnswer } from './checklist';

@Component({
  selector: 'page-quality-check-form',
  imports: [ChoiceComponent, FieldComponent, FormPageComponent, IconComponent],
  templateUrl: './quality-check.page.html',
  styleUrl: './quality-check.page.css',
})
export class QualityCheckFormPage {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name, which makes no difference here. */
  readonly param3 = input<string>();
  /** How many of these forms the site had when this one was opened. */
  readonly earlier = input(0);

  private readonly api = inject(LoginApiProvider);
  private readonly user = inject(AdminUser);
  private readonly submit = olderSubmitter();
  private readonly recordThenStep = recordThenStep();
  private readonly openAnew = screenReplacer();
  private readonly selectedItem = signal<Answer[]>([]);

  protected readonly checklist = CHECKLIST;

  constructor() {
    askBeforeLeaving(() => !!this.selectedItem().length);
  }

  protected populateSuggestion1(item: ChecklistItem, remark: string): void {
    this.selectedItem.update((answers) => withAnswer(answers, item, remark));
  }

  /** How many items of a section, or of one of its groups, have an answer. */
  protected answered(section: string, group?: string): number {
    return this.selectedItem().filter(
      (answer) => answer.ITEM_TYPE === section && (!group || answer.SUB_ITEM_TYPE === group),
    ).length;
  }

  protected submitForm(): void {
    const site = this.param1();
    const ITEM_LIST = this.selectedItem();
    void this.submit({
      checks: [[ITEM_LIST.length > 0, 'Select atleast one product from checklist..!!']],
      ...this.recordThenStep({
        operation: this.api.CreateQCForm,
        record: { SITE_ID: Number(site.SITE_ID), ITEM_LIST, CREATED_BY: this.user.PCode() },
        earlier: this.earlier(),
        site,
        step: formStep(FORM_STEPS.qc),
      }),
      done: () => this.openAnew('SiteclosureformPage', { param1: site }),
    });
  }
}
