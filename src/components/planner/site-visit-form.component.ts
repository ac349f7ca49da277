import { Component, computed, input, linkedSignal } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { today } from '@services/values/dates';
import { DateFieldComponent } from '../ui/form/date-field.component';
import { FieldComponent } from '../ui/form/field.component';
import { IconComponent } from '../ui/icon/icon.component';
import { LoadFailedComponent } from '../ui/state/load-failed.component';
import { DayPipe } from '../ui/values/value-pipes';
import type { SiteVisitDraft } from './site-visit-draft';

/** The form to plan a site visit, with a table of the planned ones. Its content stands above it. */
@Component({
  selector: 'app-site-visit-form',
  imports: [DateFieldComponent, DayPipe, FieldComponent, FormField, IconComponent, LoadFailedComponent],
  templateUrl: './site-visit-form.component.html',
  styleUrl: './site-visit-form.component.css',
})
export class SiteVisitFormComponent {
  readonly draft = input.required<SiteVisitDraft>();
  /** Whether the reasons fold away, as a long list should. A short list is always in sight. */
  readonly reasonsDropDown = input(false);
  readonly acceptsTypedPastDay = input(false);
  /** A reason that the table of planned visits leaves out. */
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
