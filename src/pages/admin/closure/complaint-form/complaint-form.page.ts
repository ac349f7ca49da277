import { Component, inject, input } from '@angular/core';
import { DateFieldComponent } from '@components/ui/form/date-field.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Dialogs } from '@services/feedback/dialogs';

/** The form for a complaint. No service takes it yet, so its button only says that nothing was sent. */
@Component({
  selector: 'page-complaint-form',
  imports: [DateFieldComponent, FieldComponent, FormPageComponent],
  templateUrl: './complaint-form.page.html',
  styles: '.option { justify-content: space-between; }',
})
export class ComplaintformPage {
  readonly param1 = input<SiteRecord>();
  readonly param3 = input<string>();

  private readonly dialogs = inject(Dialogs);

  protected readonly notYet = 'This form cannot be sent from here yet.';
  protected readonly kinds = ['U/w Services', 'Acm Services', 'Complaints form'];

  protected submit(): void {
    void this.dialogs.notice('Nothing was sent', this.notYet);
  }
}
