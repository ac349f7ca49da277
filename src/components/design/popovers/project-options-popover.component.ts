import { Component, computed, inject, input } from '@angular/core';
import { OverlayRef } from '@services/views/overlays';
import { ChoiceComponent } from '../../ui/form/choice.component';

/** The menu's entries, as ids and names, by the place from which the menu is opened. */
const MENUS = new Map<string, Record<string, string>>([
  ['leadlist', { add: 'Add Project', view: 'View Projects' }],
  ['addproject', { scratch: 'Create From Scratch', guidedMapping: 'Guided Mapping' }],
  [
    'vazeva',
    {
      myProjects: 'All Projects',
      siteId: 'Site ID',
      custNum: 'Contact Number',
      custName: 'Customer Name',
      custAdd: 'Customer Address',
    },
  ],
]);

/** A short menu of project actions, which closes with the id of the one that is chosen. */
@Component({
  selector: 'app-project-options-popover',
  imports: [ChoiceComponent],
  template: `<app-choice
    aria-label="Project options"
    [options]="projectOptions()"
    [stacked]="true"
    (valueChange)="overlay.close($event)"
  />`,
  host: { class: 'sheet' },
})
export class ProjectOptionsPopoverComponent {
  readonly data = input.required<{ comingFrom: string }>();

  protected readonly overlay = inject(OverlayRef);
  protected readonly projectOptions = computed(() =>
    Object.entries(MENUS.get(this.data().comingFrom) ?? {}).map(([value, label]) => ({ value, label })),
  );
}
