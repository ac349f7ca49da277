import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { type Field, form, FormField } from '@angular/forms/signals';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { trimControls } from '@components/ui/form/rules';
import { SelectComponent } from '@components/ui/form/select.component';
import { Loader } from '@services/feedback/loader';
import { MasterData, type Options } from '@services/requests/master-data';
import { architectRules, NO_ARCHITECT, NO_REFERRAL, referralRules, type SourceDetails } from './new-lead';

/** Where a lead comes from. Two sources ask for details, whose mistakes don't switch "Submit" off. */
@Component({
  selector: 'app-source-section',
  imports: [DigitsOnlyDirective, FieldComponent, FormField, SelectComponent],
  templateUrl: './source-section.component.html',
})
export class SourceSectionComponent {
  readonly sourceLead = input.required<Field<string>>();
  readonly submitted = input.required<boolean>();

  private readonly loader = inject(Loader);
  private readonly masterData = inject(MasterData);
  private readonly source = computed(() => this.sourceLead()().value());

  protected readonly solList = signal<string[]>([]);
  protected readonly isReferralSelected = computed(() => this.source().toLowerCase() === 'customer referral');
  protected readonly isAIDLeadSelected = computed(() => this.source() === 'AID(Tessra Pro)');
  // Each of these two forms is emptied when its fields appear or disappear.
  protected readonly referralForm = form(
    linkedSignal({ source: this.isReferralSelected, computation: () => NO_REFERRAL }),
    referralRules,
  );
  protected readonly AIDForm = form(
    linkedSignal({ source: this.isAIDLeadSelected, computation: () => NO_ARCHITECT }),
    architectRules,
  );

  constructor() {
    void this.getSolList();
  }

  details(): SourceDetails {
    return { ...this.referralForm().value(), ...this.AIDForm().value() };
  }

  /** Called before a submit. It trims the typed details, and gives a message if they aren't valid. */
  findProblem(): string | undefined {
    const { referralForm, AIDForm } = this;
    if (this.isReferralSelected()) {
      trimControls(referralForm.custReferralName, referralForm.custReferralEmail);
      referralForm().markAsTouched();
      if (referralForm().invalid()) return 'Please provide valid Customer Referral details.';
    } else if (this.isAIDLeadSelected()) {
      trimControls(AIDForm.architectName, AIDForm.tessraProID);
      if (AIDForm().invalid()) return 'Please provide valid Architect and TessraPro ID details.';
    }
    return undefined;
  }

  private async getSolList(): Promise<Options> {
    const sources = await this.loader.during(this.masterData.leadSources());
    if (sources.retry) sources.retry = () => this.getSolList();
    this.solList.set(sources);
    this.sourceLead()().value.set(sources[0] ?? '');
    return sources;
  }
}
