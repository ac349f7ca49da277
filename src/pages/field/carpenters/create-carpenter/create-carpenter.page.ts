import { Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { CARPENTER_TABS, type Owner } from '@components/carpenters/carpenter-tabs';
import { IdProofsComponent } from '@components/carpenters/id-proofs.component';
import { FileCardComponent } from '@components/documents/file-card.component';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { CARPENTER_TYPES, ID_TYPES } from '@services/records/carpenters/carpenter';
import { Carpenters, KNOWN_CARPENTER } from '@services/records/carpenters/carpenters';
import { proofsOf } from '@services/records/carpenters/id-proofs';
import { UserService } from '@services/session/user.service';
import { today } from '@services/values/dates';
import { hasSameContent } from '@services/values/merge';
import { missingOf } from '@services/values/needs';
import { EntryLock } from '@services/writes/entry-lock';
import { submitter } from '@services/writes/submitter';
import { type CarpenterForm, carpenterRules, EMPTY_FORM, formOf, recordOf } from './carpenter-form';
import { ProofUploads } from './proof-uploads';

/**
 * Registers a carpenter and his helper, in two steps. If the phone number belongs to a stored carpenter, the
 * form shows him and his helper instead.
 */
@Component({
  selector: 'page-create-carpenter',
  imports: [
    ChoiceComponent,
    DateFieldComponent,
    DigitsOnlyDirective,
    FieldComponent,
    FileCardComponent,
    FormField,
    FormPageComponent,
    IdProofsComponent,
    NeedsDirective,
    SelectComponent,
    TabBarComponent,
  ],
  templateUrl: './create-carpenter.page.html',
  styles: '.missing { color: var(--danger); font-size: var(--text-small); }',
})
export class CreateCarpenterPage {
  private readonly carpenters = inject(Carpenters);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly submit = submitter();
  private readonly back = screenCloser();
  private readonly model = signal<CarpenterForm>(EMPTY_FORM);
  /** The entries that a stored carpenter has replaced. They return when the phone number changes. */
  private typed?: { model: CarpenterForm; proofs: ReturnType<ProofUploads['lists']> };

  protected readonly typeOfCarpenterList = CARPENTER_TYPES;
  protected readonly idTypeList = ID_TYPES;
  protected readonly maxDate = today;
  protected readonly proofs = new ProofUploads();
  protected readonly selectedSegment = signal<Owner>('carpenter');
  protected readonly existingCarpenter = signal(false);
  /** Locks the form once the carpenter may be stored, since the next try must then send the same. */
  private readonly lock = new EntryLock();
  protected readonly isLocked = this.lock.isLocked;
  /** Whether the carpenter's tab has passed the check of "Next". */
  protected readonly isCarpenterFormValid = signal(false);
  protected readonly submitted = signal(false);
  protected readonly form = form(this.model, (path) => carpenterRules(path, () => this.existingCarpenter()));
  protected readonly tabs = computed(() => {
    const isFirstStep = !this.isCarpenterFormValid() && !this.existingCarpenter();
    return CARPENTER_TABS.map((tab) => ({ ...tab, disabled: isFirstStep && tab.value === 'helper' }));
  });

  constructor() {
    const isFilled = () => this.proofs.haveArrived() || !hasSameContent(this.model(), EMPTY_FORM);
    askBeforeLeaving(() => this.proofs.areWaiting() || (isFilled() && !this.existingCarpenter()));
    effect(() => {
      const phoneNo = this.form.carpenter.phoneNo().value();
      untracked(() => void this.getCarpenterInfo(phoneNo));
    });
  }

  protected onNextClick(): void {
    if (!this.passes('carpenter')) return;
    this.isCarpenterFormValid.set(true);
    this.selectedSegment.set('helper');
  }

  protected async onSubmit(): Promise<void> {
    if (!this.passes('carpenter') || !this.passes('helper')) return;
    const record = recordOf(this.model(), this.proofs.lists(), this.user.USERNAME());
    await this.submit({
      send: async (once) => {
        const id = await this.lock.during(() =>
          once(JSON.stringify(record), () => this.carpenters.add(record)),
        );
        return this.proofs.frontLineCall(id, record);
      },
      success: 'Carpenter Detail Saved Successfully!',
      done: this.back,
    });
  }

  /** Checks a tab. If it doesn't pass, the tab opens and shows its messages. */
  private passes(owner: Owner): boolean {
    const { carpenter, helper } = this.form;
    trimControls(...(owner === 'carpenter' ? [carpenter.name, carpenter.address] : [helper.name]));
    this.form[owner]().markAsTouched();
    const isComplete = this.form[owner]().valid() && !missingOf(this.proofs.needsFor(owner)).length;
    const passes = !this.existingCarpenter() && isComplete;
    this.submitted.set(!passes);
    if (!passes) this.selectedSegment.set(owner);
    return passes;
  }

  private async getCarpenterInfo(phoneNo: string): Promise<void> {
    const field = this.form.carpenter.phoneNo();
    this.restore(phoneNo);
    if (!field.valid()) return;
    try {
      const stored = await this.loader.during(this.carpenters.withNumber(phoneNo));
      if (!stored || field.value() !== phoneNo) return;
      this.toasts.showToast(KNOWN_CARPENTER);
      this.typed = { model: this.model(), proofs: this.proofs.lists() };
      this.existingCarpenter.set(true);
      this.submitted.set(false);
      this.model.set(formOf(stored, phoneNo));
      this.proofs.lists.set(proofsOf(stored));
    } catch (failure) {
      this.toasts.showFailure(failure);
    }
  }

  /** Brings the replaced entries back once the phone number is no longer that of the stored carpenter. */
  private restore(phoneNo: string): void {
    const { typed } = this;
    if (!typed || phoneNo === typed.model.carpenter.phoneNo) return;
    this.typed = undefined;
    this.existingCarpenter.set(false);
    this.model.set({ ...typed.model, carpenter: { ...typed.model.carpenter, phoneNo } });
    this.proofs.lists.set(typed.proofs);
    if (!this.isCarpenterFormValid()) this.selectedSegment.set('carpenter');
  }
}
