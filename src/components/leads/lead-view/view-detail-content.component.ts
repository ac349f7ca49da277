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

/** "View Details": the lead's and the customer's facts. The host saves what is edited here. */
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
  /** The host's. It is off until a pencil is tapped, and any pencil unlocks all of it. */
  readonly form = input.required<FieldTree<LeadInfoEdits>>();
  /** The host offers no way to save what a pencil would unlock. */
  readonly isReadOnly = input.required<boolean>();
  /** The number saves itself, so it only needs a lead that is still here. */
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
