import { Component, computed, effect, inject, input, linkedSignal, output, signal } from '@angular/core';
import { disabled, form, FormField, maxLength } from '@angular/forms/signals';
import { Navigation } from '@services/navigation/navigation';
import { editsOf, type LeadInfoEdits } from '@services/records/customer';
import type { LeadInfo } from '@services/records/lead';
import { MasterData } from '@services/requests/master-data';
import { UserService } from '@services/session/user.service';
import { parseSiteLocation } from '@services/values/site-location';
import { FieldComponent } from '../form/field.component';
import { SelectComponent } from '../form/select.component';
import { IconComponent } from '../icon/icon.component';
import { editRights } from './edit-rights';
import { EditableComponent } from './editable.component';

/** "View Details": the lead's and the customer's facts. The host saves what is edited here. */
@Component({
  selector: 'view-detail-content',
  imports: [EditableComponent, FieldComponent, FormField, IconComponent, SelectComponent],
  templateUrl: './view-detail-content.component.html',
  styles: ':host { display: contents; user-select: text; }',
})
export class ViewDetailContentComponent {
  readonly leadInfo = input.required<LeadInfo>();
  readonly editClicked = output();
  readonly editedData = output<LeadInfoEdits>();

  private readonly user = inject(UserService);
  private readonly navigation = inject(Navigation);
  private readonly masterData = inject(MasterData);
  private readonly editInput = signal(false);
  private readonly edits = linkedSignal(() => editsOf(this.leadInfo()));

  protected readonly rights = computed(() => editRights(this.leadInfo(), this.user));
  protected readonly dealerName = computed(() => this.user.dealerName(this.leadInfo().AGENT_CODE));
  protected readonly priorityList = signal<string[]>([]);
  protected readonly occupationList = signal<string[]>([]);
  protected readonly form = form(this.edits, (path) => {
    disabled(path, { when: () => !this.editInput() });
    maxLength(path.customerAge, 2);
  });

  constructor() {
    void this.masterData.options('PROJECT_PRIORITY').then((options) => this.priorityList.set(options));
    void this.masterData.options('OCCUPATION').then((options) => this.occupationList.set(options));
    effect(() => {
      if (this.editInput()) this.editedData.emit(this.edits());
    });
  }

  /** Any pencil unlocks all the fields. */
  protected enableInput(): void {
    this.editInput.set(true);
    this.editClicked.emit();
  }

  protected moveDestinationRoute(): void {
    const destination = parseSiteLocation(this.leadInfo().COMPLETE_SITE_ADDRESS_LOCATION_URL);
    if (destination) void this.navigation.push('SiteDirectionPage', destination);
  }
}
