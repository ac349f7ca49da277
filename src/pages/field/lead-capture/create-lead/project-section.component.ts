import { Component, inject, input, signal } from '@angular/core';
import { type Field, type FieldTree, FormField } from '@angular/forms/signals';
import { renewCopy } from '@components/ui/form/copy-to.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { SearchPickComponent } from '@components/ui/form/search-pick.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { PopoverService } from '@services/openers/popover.service';
import { MasterData } from '@services/requests/master-data';
import { type NewLead, quantitySuffix } from './new-lead';

/** What the customer wants. Picking a project type composes the SQ name, and asks for the quantity. */
@Component({
  selector: 'app-project-section',
  imports: [FieldComponent, FormField, SearchPickComponent, SelectComponent],
  templateUrl: './project-section.component.html',
})
export class ProjectSectionComponent {
  readonly project = input.required<FieldTree<NewLead['project']>>();
  readonly billingName = input.required<Field<string>>();
  readonly submitted = input.required<boolean>();

  private readonly popovers = inject(PopoverService);
  private composedName = '';

  protected readonly projectTypes = signal<string[]>([]);
  protected readonly priorityList = signal<string[]>([]);

  constructor() {
    void inject(MasterData).fill({
      PROJECT_TYPE: this.projectTypes,
      PROJECT_PRIORITY: this.priorityList,
    });
  }

  protected async selectPType(type: string): Promise<void> {
    const { projectType, quantity, SQName, priority } = this.project();
    const billingName = this.billingName()().value().trim();
    if (billingName) {
      const sqName = `${billingName}-${type.trim()}`;
      renewCopy(SQName, this.composedName, sqName);
      this.composedName = sqName;
    }

    const answer = await this.popovers.openQuantityPopover();
    // Moves the focus on, since it would open the suggestions again in the field of the project type.
    priority().focusBoundControl();
    if (answer.from !== 'submit') return;
    quantity().value.set(answer.quantity);
    projectType().value.set(type + quantitySuffix(answer.quantity));
  }
}
