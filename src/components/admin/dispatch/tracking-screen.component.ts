import { Component, inject, input, type OnInit } from '@angular/core';
import { SiteComments } from '@services/admin/queries/site-comments';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Navigation } from '@services/navigation/navigation';
import { AdminUser } from '@services/session/admin-user';
import { StepRowComponent } from '../../leads/detail-frame/step-row.component';
import { FormPageComponent } from '../../ui/form/form-page.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { DISPATCHES, type TrackingLayout } from './tracking-layouts';

/** Any of the six screens that track an order. */
@Component({
  selector: 'app-tracking-screen',
  imports: [FormPageComponent, IconComponent, StepRowComponent],
  templateUrl: './tracking-screen.component.html',
  styleUrl: './tracking-screen.component.css',
})
export class TrackingScreenComponent implements OnInit {
  readonly site = input.required<SiteRecord>();
  readonly layout = input.required<TrackingLayout>();

  private readonly comments = inject(SiteComments);
  private readonly user = inject(AdminUser);

  protected readonly navigation = inject(Navigation);
  protected readonly dispatches = DISPATCHES;

  ngOnInit(): void {
    // No screen shows the notes, so a failure needs no more than its alert.
    this.comments.notes(this.site(), this.user.USERID()).catch(() => undefined);
  }
}
