import { Component, inject, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { CREATING_LEAD, leadSubmitter } from '@components/admin/lead-capture/lead-submitter';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { DigitsOnlyDirective } from '@components/ui/form/digits-only.directive';
import { FieldComponent, HintsOnLeavingDirective } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { type Tab, TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { IonContent } from '@ionic/angular/ion-content';
import { NewSites } from '@services/admin/lead-capture/new-sites';
import { onBack } from '@services/navigation/back-button';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { Navigation } from '@services/navigation/navigation';
import { AdminUser } from '@services/session/admin-user';
import type { Check } from '@services/writes/submitter';
import { EMPTY_EXISTING, EMPTY_NEW, existingChecks, existingHints, newChecks, newHints } from './cross-leads';

type Kind = 'Existing' | 'New';

/**
 * Sends a lead to another unit of the company. The address of this screen opens it even before the sign-in.
 * The credentials of the last user are still stored then, and nothing may be sent or opened with them.
 */
@Component({
  selector: 'page-add-cross-leads',
  imports: [
    ByButtonOnlyDirective,
    DigitsOnlyDirective,
    FieldComponent,
    FormField,
    HintsOnLeavingDirective,
    IonContent,
    PageHeaderComponent,
    SelectComponent,
    TabBarComponent,
  ],
  templateUrl: './add-cross-leads.page.html',
  host: { class: 'short' },
})
export class AddCrossLeadsPage {
  private readonly leads = inject(NewSites);
  private readonly submit = leadSubmitter();

  protected readonly user = inject(AdminUser);
  protected readonly signInFirst = 'Please sign in first to send a cross lead.';
  protected readonly units = ['Marvo', 'Zorez'];
  protected readonly tabs: Tab<Kind>[] = [
    { value: 'Existing', label: 'Existing' },
    { value: 'New', label: 'New' },
  ];
  protected readonly tab = signal<Kind>('Existing');
  protected readonly signupform = form(signal(EMPTY_EXISTING), existingHints);
  protected readonly signupformNew = form(signal(EMPTY_NEW), newHints);

  constructor() {
    const navigation = inject(Navigation);
    const mayLeave = askBeforeLeaving(() => this.signupform().dirty() || this.signupformNew().dirty());
    onBack(async () => {
      if (!(await mayLeave())) return;
      await (this.user.isSignedIn() ? navigation.returnTo('LeadcapturePage') : navigation.pop());
    });
  }

  protected readonly addForCustomer = () => this.showPopup();

  protected showPopup(): void {
    const lead = this.signupform().value();
    const send = () => this.leads.sendExisting(lead, CREATING_LEAD);
    this.send(existingChecks(lead), send, () => this.signupform().reset(EMPTY_EXISTING));
  }

  protected readonly addWithCustomer = () => this.showPopupNew();

  protected showPopupNew(): void {
    const lead = this.signupformNew().value();
    const record = { ...lead, AGENT_CODE: this.user.USERID() };
    const send = () => this.leads.sendNew(record, CREATING_LEAD);
    this.send(newChecks(lead), send, () => this.signupformNew().reset(EMPTY_NEW));
  }

  /** Sends the form of one tab. What is typed on the other tab stays. */
  private send(checks: Check[], send: () => Promise<void>, clear: () => void): void {
    void this.submit({
      checks: [[this.user.isSignedIn(), this.signInFirst], ...checks],
      send,
      done: () => {
        clear();
        this.tab.set('Existing');
      },
    });
  }
}
