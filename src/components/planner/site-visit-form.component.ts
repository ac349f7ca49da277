import { Component, computed, input, linkedSignal } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { today } from '@services/values/dates';
import { DateFieldComponent } from '../ui/form/date-field.component';
import { FieldComponent } from '../ui/form/field.component';
import { IconComponent } from '../ui/icon/icon.component';
import { LoadFailedComponent } from '../ui/state/load-failed.component';
import { DayPipe } from '../ui/values/value-pipes';
import type { SiteVisitDraft } from './site-visit-draft';

/** The form of a site visit, with the visits that are planned already. Its content stands above it. */
@Component({
  selector: 'app-site-visit-form',
  imports: [DateFieldComponent, DayPipe, FieldComponent, FormField, IconComponent, LoadFailedComponent],
  templateUrl: './site-visit-form.component.html',
  styleUrl: './site-visit-form.component.css',
})
export class SiteVisitFormComponent {
  readonly draft = input.required<SiteVisitDraft>();
  /** A list of unknown length drops down; a short one is always in sight. */
  readonly reasonsDropDown = input(false);
  readonly acceptsTypedPastDay = input(false);
  /** A planned reason that the table leaves out. */
  readonly unlisted = input<string>();

  protected readonly minDate = today;
  protected readonly showsReasons = linkedSignal(() => !this.reasonsDropDown());
  protected readonly isLocked = computed(() => this.draft().form().disabled());
  protected readonly chosen = computed(() =>
    this.draft()
      .options()
      .flatMap(({ value, isChecked }) => (isChecked ? value : []))
      .join(', '),
  );
  protected readonly selectedReasons = computed(() =>
    this.draft()
      .planned()
      .filter(({ name }) => name !== this.unlisted()),
  );
}
