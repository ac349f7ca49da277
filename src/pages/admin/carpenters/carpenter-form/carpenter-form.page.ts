import { Component, computed, ElementRef, inject, input, signal } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { ChoiceFieldComponent } from '@components/admin/carpenters/choice-field.component';
import { DayFieldComponent } from '@components/admin/planner/visit-form/day-field.component';
import { UploadButtonComponent } from '@components/admin/uploads/upload-button.component';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { type Tab, TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { IonContent } from '@ionic/angular/ion-content';
import { carpenterChecks, emailChecks, mobileChecks } from '@services/admin/carpenters/carpenter-rules';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { Dialogs } from '@services/feedback/dialogs';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenReplacer } from '@services/navigation/screen-hooks';
import { CARPENTER_TYPES } from '@services/records/carpenters/carpenter';
import type { CarpenterId, CarpenterRecord } from '@services/records/carpenters/carpenter';
import { firstFailure } from '@services/writes/submitter';
import { CarpenterDraft, type TypeDoc } from './carpenter-draft';
import { CarpenterViewComponent } from './carpenter-view.component';
import { ProofRowComponent } from './proof-row.component';

/** Registers a carpenter with his proofs and helpers, or shows a stored one. */
@Component({
  selector: 'page-id-proof-upload',
  imports: [
    ByButtonOnlyDirective,
    DigitsOnlyDirective,
    CarpenterViewComponent,
    DayFieldComponent,
    EmptyStateComponent,
    FieldComponent,
    FormField,
    IonContent,
    PageHeaderComponent,
    ChoiceFieldComponent,
    ProofRowComponent,
    TabBarComponent,
    UploadButtonComponent,
  ],
  templateUrl: './carpenter-form.page.html',
})
export class IdProofUploadPage {
  /** "Edit" only shows a stored carpenter. */
  readonly stage = input.required<'New' | 'Edit'>();
  readonly carpenter_id = input<CarpenterId>();
  readonly carpenterList = input<readonly CarpenterRecord[]>();

  private readonly submit = olderSubmitter();
  private readonly openAnew = screenReplacer();
  private readonly dialogs = inject(Dialogs);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly tabs: Tab<TypeDoc>[] = [
    { value: 'CarpenterDetail', label: 'Carpenter Detail' },
    { value: 'HelperDetail', label: 'Helper Detail' },
  ];
  protected readonly carpenterTypeList = CARPENTER_TYPES;
  protected readonly typeDoc = signal<TypeDoc>('CarpenterDetail');
  protected readonly draft = new CarpenterDraft(this.typeDoc);
  protected readonly stored = computed(() =>
    this.carpenterList()?.find(({ CARPENTER_ID }) => String(CARPENTER_ID) === String(this.carpenter_id())),
  );

  constructor() {
    askBeforeLeaving(() => this.draft.hasEntries());
  }

  protected DocType(tab: TypeDoc): void {
    const isChecked = tab === 'HelperDetail' && this.stage() === 'New';
    const problem = isChecked && firstFailure(carpenterChecks(this.draft.entries()));
    if (problem) void this.refuse(problem);
    else this.typeDoc.set(tab);
  }

  protected async saveDetails(): Promise<void> {
    if (this.submit.resume()) return;
    if (!(await this.draft.evidence.settled()) || !this.dialogs.mayGoOn()) return;
    await this.submit({
      checks: [
        ...carpenterChecks(this.draft.entries()),
        ...this.draft.MyHelper().flatMap((row) => mobileChecks(row.helperPrimaryMob())),
      ],
      refuse: (message) => this.refuse(message),
      kind: `carpenter ${this.draft.entries().primaryMob}`,
      send: (once) => this.draft.save(once),
      errorTitle: 'Creation of New Carpenter failed !',
      success: 'Carpenter details saved Successfully !!',
      done: () => this.openAnew('ManagecarpenterPage'),
    });
  }

  /** Leads to the phone number or e-mail that is refused. All other fields may stay empty, although marked. */
  private async refuse(message: string): Promise<void> {
    await this.dialogs.notice('Alert', message, 'Ok');
    const checked = this.page.querySelectorAll<HTMLInputElement>('[inputmode=numeric], [inputmode=email]');
    const refused = [...checked].find(({ inputMode, value }) =>
      firstFailure(inputMode === 'email' ? emailChecks(value) : mobileChecks(value)),
    );
    refused?.focus({ focusVisible: true });
  }
}
