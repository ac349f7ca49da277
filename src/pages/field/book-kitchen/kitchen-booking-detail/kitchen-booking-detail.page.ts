import { Component, inject, input } from '@angular/core';
import { DetailFrameComponent } from '@components/leads/detail-frame/detail-frame.component';
import { whyReadOnly } from '@components/leads/detail-frame/holders';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { Navigation } from '@services/navigation/navigation';
import { type LeadInfo, leadParamsOf } from '@services/records/leads/lead';
import { allOf } from '@services/requests/lookup';
import { SUPERVISORS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
import { StepUnderWay } from '@services/views/step-under-way';
import { BookingFormComponent } from './booking-form.component';
import { BookingScreen } from './booking-screen';
import { BookingSteps } from './booking-steps';
import { RoriDrawingsComponent } from './rori-drawings.component';
import { SiteCheckComponent } from './site-check.component';

/** A booked kitchen: the designer settles the order, the supervisor checks the site, and then it goes to D&O. */
@Component({
  selector: 'page-kitchen-booking-detail',
  imports: [
    BookingFormComponent,
    DetailFrameComponent,
    LoadFailedComponent,
    NeedsDirective,
    RoriDrawingsComponent,
    SiteCheckComponent,
    StepRowComponent,
  ],
  providers: [StepUnderWay],
  templateUrl: './kitchen-booking-detail.page.html',
})
export class KitchenBookingDetailPage {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly navigation = inject(Navigation);

  protected readonly user = inject(UserService);
  protected readonly isSupervisor = this.user.isOneOf(SUPERVISORS);
  protected readonly isBookingDesigner = this.user.isOneOf(['DESIGNER', 'ZOREZ_DESIGNER']);

  protected readonly whyReadOnly = whyReadOnly;
  protected readonly screen = new BookingScreen(this.leadId, this.dealerCode);
  protected readonly books = this.screen.books;
  protected readonly steps = new BookingSteps(this.screen);
  protected readonly reads = allOf(
    this.screen.history,
    this.screen.drawings.imageArray,
    this.screen.options.lookup,
  );

  protected async moveToPlanVisit(lead: LeadInfo): Promise<void> {
    await this.navigation.push('SiteCheckVisitPage', leadParamsOf(lead));
  }
}
