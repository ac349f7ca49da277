import { Component, inject, input, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import type { RequestOptions } from '@services/admin/requests/older-request';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { textOf } from '@services/values/held';
import { OverlayRef } from '@services/views/overlays';
import { FieldComponent } from '../../ui/form/field.component';
import { SelectComponent } from '../../ui/form/select.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';

/** The texts that differ from list to list. */
export interface LostTexts extends Pick<RequestOptions, 'needs'> {
  noReason: string;
  loader: string;
}

/** Asks why a site is lost, and records that. After a failure, reason and remarks are still there. */
@Component({
  selector: 'app-lost-dialog',
  imports: [FieldComponent, FormField, IconButtonComponent, SelectComponent],
  host: { class: 'sheet' },
  template: `
    <div class="heading-row">
      <div>
        <h2>Move to Lost lead ?</h2>
        <p class="muted">{{ textOf(site().CUSTOMER_NAME) }} ({{ site().SITE_ID }})</p>
      </div>
      <button appIconButton="close" label="Close" (click)="overlay.close()"></button>
    </div>
    <app-field label="Reason" [mandatory]="true">
      <app-select placeholder="Select Reason" [options]="reasons()" [formField]="loss.LOST_REASON" />
    </app-field>
    <app-field label="Remarks" [mandatory]="loss.LOST_REASON().value() === 'Others'">
      <textarea rows="3" placeholder="Enter any remarks..." [formField]="loss.REMARKS"></textarea>
    </app-field>
    <button type="button" class="button danger" (click)="LOSTLead()">Ok</button>
  `,
})
export class LostDialogComponent {
  readonly site = input.required<SiteRecord>();
  readonly reasons = input.required<string[]>();
  readonly texts = input.required<LostTexts>();

  private readonly sites = inject(Sites);
  private readonly submit = olderSubmitter();
  protected readonly overlay = inject<OverlayRef<true>>(OverlayRef);
  protected readonly loss = form(signal({ LOST_REASON: '', REMARKS: '' }));
  protected readonly textOf = textOf;

  protected LOSTLead(): void {
    const sets = this.loss().value();
    const { noReason, ...look } = this.texts();
    void this.submit({
      checks: [
        [!!sets.LOST_REASON, noReason],
        [sets.LOST_REASON !== 'Others' || !!sets.REMARKS, 'Remarks is mandatory'],
      ],
      send: () =>
        this.sites.update(
          this.site(),
          { activity: 'LOST_STATUS_UPDATE', body: 'lost', agent: 'site', values: 'held', sets },
          look,
        ),
      done: () => this.overlay.close(true),
    });
  }
}
