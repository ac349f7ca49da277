import { Component, computed, inject, input, type OnInit, output } from '@angular/core';
import { FormField } from '@angular/forms/signals';
import { totalWith } from '@components/design/quotation/amounts';
import { FileInputDirective } from '@components/documents/file-input.directive';
import { ListedFactComponent } from '@components/ui/cards/fact.component';
import { AmountDirective } from '@components/ui/form/amount.directive';
import { ByButtonOnlyDirective } from '@components/ui/form/by-button-only.directive';
import { FieldComponent } from '@components/ui/form/field.component';
import { NeedsDirective } from '@components/ui/form/needs.directive';
import { IconComponent } from '@components/ui/icon/icon.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { MomentPipe, RupeesPipe } from '@components/ui/values/value-pipes';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { SEVENTY_PERCENT_LEGS } from '@services/records/book-kitchen/payment-details';
import { SiteHistory } from '@services/records/leads/site-history';
import { Lookup } from '@services/requests/lookup';
import { UserService } from '@services/session/user.service';
import { groupedAmount } from '@services/values/amounts';
import type { DeskOrder } from '../desk-order';
import { keyDates, openPoints } from '../order-rules';
import { OrderDateComponent } from './order-date.component';
import { OrderPaymentsComponent } from './order-payments.component';

/** Where the desk finishes an order: its payments, amounts and dates, its quotation, and its last steps. */
@Component({
  selector: 'page-project-information',
  imports: [
    AmountDirective,
    ByButtonOnlyDirective,
    FieldComponent,
    FileInputDirective,
    FormField,
    IconComponent,
    ListedFactComponent,
    LoadFailedComponent,
    MomentPipe,
    NeedsDirective,
    OrderDateComponent,
    OrderPaymentsComponent,
    RupeesPipe,
  ],
  templateUrl: './project-information.component.html',
  styleUrl: './project-information.component.css',
})
export class ProjectInformationPage implements OnInit {
  readonly order = input.required<DeskOrder>();
  readonly offersQuery = input.required<boolean>();
  readonly queryButtonClicked = output();

  private readonly history = inject(SiteHistory);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  protected readonly user = inject(UserService);
  protected readonly siteData = computed(() => this.order().siteData());
  protected readonly paymentKinds = Object.values(SEVENTY_PERCENT_LEGS);
  protected readonly dates = new Lookup<ReturnType<typeof keyDates>>();
  protected readonly totalAmount = computed(() =>
    String(totalWith(this.order().amountsForm().value(), this.siteData())),
  );
  protected readonly groupedAmount = groupedAmount;
  protected readonly openPoints = computed(() =>
    openPoints(this.siteData(), this.order().isQuotationRequested()),
  );

  ngOnInit(): void {
    this.order().quotation.prepare();
    void this.order().soDocuments.getSODocumentImg();
    void this.dates.load(
      () => this.loader.during(this.history.getSiteHistory(this.siteData())).then(keyDates),
      (failure) => this.toasts.showFailure(failure),
    );
  }
}
