import { inject, Injectable } from '@angular/core';
import { answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { holds, list } from '../../requests/reader';
import type { ApiResponse } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { convertCurrentDate } from '../../values/dates';
import { isAbsent } from '../../values/held';
import { noneLeft } from '../../values/none-left';
import { CANT_TELL, type Found, Writes } from '../../writes/writes';
import type { LeadInfo } from '../leads/lead';
import type { LeadUpdateRequest } from '../leads/lead-update';
import { Leads } from '../leads/leads';
import { customer, type CustomerRecord } from './customer';
import { ageOf, type CustomerForm } from './customer-form';

const onOneLine = (address: string) => address.replace(/\r\n?|\n/g, ' ');

/** The members of a record that the user has left as they were `known`, as they are stored `now`. */
const unchanged = (record: object, known: object, now: object) =>
  Object.fromEntries(
    Object.entries(now).filter(
      ([name, value]) => name in record && !isAbsent(value) && holds(customer, known, record, [name]),
    ),
  );

/** Reads and stores customers, who are known by their mobile number. */
@Injectable({ providedIn: 'root' })
export class Customers {
  private readonly http = inject(HttpHelper);
  private readonly user = inject(UserService);
  private readonly leads = inject(Leads);
  private readonly writes = inject(Writes);

  /** Gives nothing for an unknown number, and rejects when the request fails. */
  async find(mobile: string): Promise<CustomerRecord | undefined> {
    const reply = this.http.getMethod(ApiEndpoints.getCustomerDetail(mobile));
    return (await answerOrNone(list(customer), reply))[0];
  }

  /**
   * Stores a new customer, or updates one who exists already, if the service allows that. Members that the
   * user has left as they were `known` keep the values that are stored by then.
   */
  create(
    mobile: string,
    typed: CustomerForm,
    ofNewLead?: Pick<CustomerRecord, 'PINCODE'> & { DEALER_CODE: string },
    known?: CustomerRecord,
  ): Promise<ApiResponse> {
    const { custName, billingName, secondaryMob, email, siteAddress, presentAddress, ...further } = typed;
    const { custAge, custOccupation, ...others } = further;
    noneLeft(others);
    const record = {
      APP_ID: ApiEndpoints.appName,
      APP_VERSION: ApiEndpoints.appVersion,
      PCODE: this.user.USERNAME(),
      CUSTOMER_NAME: custName,
      MOBILE_NUMBER_PRIMARY: mobile,
      MOBILE_NUMBER_SECONDARY: secondaryMob,
      BILLING_NAME: billingName,
      ADDRESS: onOneLine(siteAddress),
      BILLING_ADDRESS: onOneLine(presentAddress),
      EMAIL: email,
      CREATION_DATE: convertCurrentDate(),
      ...ofNewLead,
      CUSTOMER_AGE: ageOf(typed),
      CUSTOMER_OCCUPATION: custOccupation,
    };
    return this.writes.write<ApiResponse, { sent: object; before?: CustomerRecord }>(mobile, {
      kind: 'customer',
      entries: record,
      another: 'replaces',
      before: async () => {
        const before = known && (await this.find(mobile).catch(() => undefined));
        return { sent: before ? { ...record, ...unchanged(record, known, before) } : record, before };
      },
      send: (turn, { sent }) => this.http.postMethod(ApiEndpoints.createCustomer, sent, turn),
      find: ({ sent, before }) => this.isStored(mobile, sent, before),
    });
  }

  /**
   * Whether a customer is stored as `sent`. If the stored record has changed otherwise since `before`, nobody
   * can tell.
   */
  async isStored(mobile: string, sent: object, before?: CustomerRecord): Promise<Found> {
    const now = await this.find(mobile);
    if (holds(customer, now, sent)) return true;
    return !!now && !(before && holds(customer, now, before)) && CANT_TELL;
  }

  /** Changes the details of a lead's customer, as `Leads.step` changes the lead. */
  update(seen: LeadInfo, detailsOf: (lead: LeadInfo) => LeadUpdateRequest): Promise<LeadInfo> {
    return this.leads.change(seen, detailsOf, (details, turn) =>
      this.http.putMethod(ApiEndpoints.updateCustomer, details, turn),
    );
  }

  /** Gives a lead to the customer with this number. */
  assignToLead(seen: LeadInfo, CUST_ID: string): Promise<ApiResponse> {
    return this.leads.updateDetails(seen, 'UPDATE_CUST_ID', () => ({ CUST_ID }));
  }
}
