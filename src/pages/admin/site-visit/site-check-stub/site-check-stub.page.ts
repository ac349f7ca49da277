import { Component, inject, input } from '@angular/core';
import { FactRowComponent } from '@components/admin/detail/fact-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';

/** A placeholder for the site check. Its texts are fixed, and its button does nothing. */
@Component({
  selector: 'page-site-check-stub',
  imports: [FactRowComponent, FormPageComponent],
  template: `
    <app-form-page class="short" heading="Tech again">
      <app-fact-row label="Request raised"><span class="muted">3 days ago</span></app-fact-row>
      <button actions type="button" class="button primary">Raise request again</button>
    </app-form-page>
  `,
})
export class SiteCheckStubPage {
  readonly param1 = input.required<SiteRecord>();

  constructor() {
    const navigation = inject(Navigation);
    onBack(() => navigation.openAnew('HoTechCheckRequestPage', { param1: this.param1() }));
  }
}
