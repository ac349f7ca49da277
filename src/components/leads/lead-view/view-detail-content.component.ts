import { Component, computed, inject, input, output, signal } from '@angular/core';
import { type FieldTree, FormField } from '@angular/forms/signals';
import type { LeadInfoEdits } from '@services/records/lead-capture/customer-update';
import type { LeadInfo } from '@services/records/leads/lead';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { ListedFactComponent } from '../../ui/cards/fact.component';
import { FieldComponent } from '../../ui/form/field.component';
import { SelectComponent } from '../../ui/form/select.component';
import { editRights } from './edit-rights';
import { EditableComponent } from './editable.component';
import { PhoneNumberComponent } from './phone-number.component';
import { SiteAddressCardComponent } from './site-address-card.component';

/** The "View Details" tab: facts about the lead and its customer. The host saves what is edited here. */
@Component({
  selector: 'view-detail-content',
  imports: [
    EditableComponent,
    FieldComponent,
    FormField,
    ListedFactComponent,
    PhoneNumberComponent,
    SelectComponent,
    SiteAddressCardComponent,
  ],
  templateUrl: './view-detail-content.component.html',
  styleUrl: './view-detail-content.component.css',
})
export class ViewDetailContentComponent {
  readonly leadInfo = input.required<LeadInfo>();
  /** The host's form. It is disabled until the user taps a pencil, and any pencil unlocks all its fields. */
  readonly form = input.required<FieldTree<LeadInfoEdits>>();
  /** Whether the form can't be saved. Its fields then have no pencils. */
  readonly isReadOnly = input.required<boolean>();
  /**
   * Whether the lead has moved on. Until then the phone number can be changed even if the form is read-only,
   * as it is saved on its own.
   */
  readonly hasMovedOn = input.required<boolean>();
  readonly editClicked = output();

  private readonly user = inject(UserService);

  protected readonly rights = computed(() => editRights(this.leadInfo(), this.user));
  protected readonly dealerName = computed(() => this.user.dealerName(this.leadInfo().AGENT_CODE));
  protected readonly priorityList = signal<string[]>([]);
  protected readonly occupationList = signal<string[]>([]);

  constructor() {
    void inject(MasterData).fill({
      PROJECT_PRIORITY: this.priorityList,
      OCCUPATION: this.occupationList,
    });
  }
}
