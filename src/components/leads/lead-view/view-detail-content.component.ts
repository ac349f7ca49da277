import {
  Component,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  untracked,
} from '@angular/core';
import { disabled, form, FormField, maxLength } from '@angular/forms/signals';
import { editsOf, type LeadInfoEdits } from '@services/records/lead-capture/customer';
import type { LeadInfo } from '@services/records/leads/lead';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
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
    PhoneNumberComponent,
    SelectComponent,
    SiteAddressCardComponent,
  ],
  templateUrl: './view-detail-content.component.html',
  styleUrl: './view-detail-content.component.css',
})
export class ViewDetailContentComponent {
  readonly leadInfo = input.required<LeadInfo>();
  /** What was typed here before. */
  readonly typed = input<LeadInfoEdits>();
  readonly editClicked = output();
  readonly editedData = output<LeadInfoEdits>();

  private readonly user = inject(UserService);
  private readonly editInput = linkedSignal(() => !!untracked(this.typed));
  /** Read once: a reload of the lead, as on return from the route, must not wipe what was typed. */
  private readonly edits = linkedSignal(() => untracked(() => this.typed() ?? editsOf(this.leadInfo())));

  protected readonly rights = computed(() => editRights(this.leadInfo(), this.user));
  protected readonly dealerName = computed(() => this.user.dealerName(this.leadInfo().AGENT_CODE));
  protected readonly priorityList = signal<string[]>([]);
  protected readonly occupationList = signal<string[]>([]);
  protected readonly form = form(this.edits, (path) => {
    disabled(path, { when: () => !this.editInput() });
    maxLength(path.customerAge, 2);
  });

  constructor() {
    void inject(MasterData).fillInTurn({
      PROJECT_PRIORITY: this.priorityList,
      OCCUPATION: this.occupationList,
    });
    effect(() => {
      if (this.form().dirty()) this.editedData.emit(this.edits());
    });
  }

  /** Any pencil unlocks all the fields. */
  protected enableInput(): void {
    this.editInput.set(true);
    this.editClicked.emit();
  }
}
