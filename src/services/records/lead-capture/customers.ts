import { inject, Injectable } from '@angular/core';
import { rowsOf } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { type ApiResponse, FOUND, nonEmpty } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Writes } from '../../writes/writes';
import type { LeadInfo } from '../leads/lead';
import { hasEvery } from '../leads/lead-changes';
import type { LeadUpdateRequest } from '../leads/lead-update';
import { Leads } from '../leads/leads';
import { convertCurrentDate } from '../../values/dates';
import { customer, type CustomerRecord } from './customer';
import { ageOf, type CustomerForm } from './customer-form';

const onOneLine = (address: string) => address.replace(/\r\n?|\n/g, ' ');

@Injectable({ providedIn: 'root' })
export class Customers {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);

  /** Gives nothing for an unknown number, and rejects when the request fails. */
  async find(mobile: string): Promise<CustomerRecord | undefined> {
    return rowsOf(customer)(await this.http.getMethod(ApiEndpoints.getCustomerDetail(mobile)))[0];
  }

  /** Creating a known customer updates it, unless the service refuses that. */
  create(
    mobile: string,
    typed: CustomerForm,
    ofNewLead?: Pick<CustomerRecord, 'DEALER_CODE' | 'PINCODE'>,
  ): Promise<ApiResponse> {
    const record = {
      APP_ID: ApiEndpoints.appName,
      APP_VERSION: ApiEndpoints.appVersion,
      PCODE: this.user.USERNAME(),
      CUSTOMER_NAME: typed.custName,
      MOBILE_NUMBER_PRIMARY: mobile,
      MOBILE_NUMBER_SECONDARY: typed.secondaryMob,
      BILLING_NAME: typed.billingName,
      ADDRESS: onOneLine(typed.siteAddress),
      BILLING_ADDRESS: onOneLine(typed.presentAddress),
      EMAIL: typed.email,
      CREATION_DATE: convertCurrentDate(),
      ...ofNewLead,
      CUSTOMER_AGE: ageOf(typed),
      CUSTOMER_OCCUPATION: typed.custOccupation,
    };
    const { APP_ID, APP_VERSION, PCODE, CREATION_DATE, ...details } = record;
    return this.writes.write(mobile, {
      kind: 'customer',
      record,
      replaces: true,
      send: async (turn) => nonEmpty(await this.http.postMethod(ApiEndpoints.createCustomer, record, turn)),
      find: async () => (hasEvery((await this.find(mobile)) ?? {}, details) ? FOUND : undefined),
    });
  }

  /** Changes the details of a lead's customer, as `Leads.step` changes the lead. */
  update(seen: LeadInfo, detailsOf: (lead: LeadInfo) => LeadUpdateRequest): Promise<LeadInfo> {
    return this.leads.change(seen, detailsOf, async (details, turn) =>
      nonEmpty(await this.http.putMethod(ApiEndpoints.updateCustomer, details, turn)),
    );
  }

  /** Gives a lead to the customer with this number. */
  assignToLead(seen: LeadInfo, CUST_ID: string): Promise<ApiResponse> {
    return this.leads.updateDetails(seen, 'UPDATE_CUST_ID', () => ({ CUST_ID }));
  }
}
