import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { answerOf, noneIfNotFound } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { list } from '../../requests/reader';
import { FOUND, nonEmpty } from '../../requests/replies';
import { UserService } from '../../session/user.service';
import { Writes } from '../../writes/writes';
import { hasEvery, sameValue } from '../leads/lead-changes';
import { Leads } from '../leads/leads';
import { convertCurrentDate } from '../../values/dates';
import { isAbsent } from '../../values/held';
import { customer } from './customer';
import { ageOf } from './customer-form';
const onOneLine = (address) => address.replace(/\r\n?|\n/g, ' ');
/** The members that a record has as they were `known`, as they are `now`. */
const unchanged = (record, known, now) => Object.fromEntries(Object.entries(now).filter(([name, value]) => name in record && !isAbsent(value) && sameValue(Reflect.get(known, name), Reflect.get(record, name))));
let Customers = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var Customers = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            Customers = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        user = inject(UserService);
        leads = inject(Leads);
        writes = inject(Writes);
        /** Gives nothing for an unknown number, and rejects when the request fails. */
        async find(mobile) {
            const read = this.http.getMethod(ApiEndpoints.getCustomerDetail(mobile));
            return (await read.then(answerOf(list(customer))).catch(noneIfNotFound))[0];
        }
        /**
         * Creating a known customer updates it, unless the service refuses that. Of what was `known` when the form was filled
         * in, only that changes which somebody has typed anew.
         */
        create(mobile, typed, ofNewLead, known) {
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
            return this.writes.write(mobile, {
                kind: 'customer',
                record,
                replaces: true,
                before: async () => {
                    const now = known && (await this.find(mobile).catch(() => undefined));
                    return now ? { ...record, ...unchanged(record, known, now) } : record;
                },
                send: async (turn, customer) => nonEmpty(await this.http.postMethod(ApiEndpoints.createCustomer, customer, turn)),
                find: async ({ APP_ID, APP_VERSION, PCODE, CREATION_DATE, ...details }) => hasEvery((await this.find(mobile)) ?? {}, details) ? FOUND : undefined,
            });
        }
        /** Changes the details of a lead's customer, as `Leads.step` changes the lead. */
        update(seen, detailsOf) {
            return this.leads.change(seen, detailsOf, async (details, turn) => nonEmpty(await this.http.putMethod(ApiEndpoints.updateCustomer, details, turn)));
        }
        /** Gives a lead to the customer with this number. */
        assignToLead(seen, CUST_ID) {
            return this.leads.updateDetails(seen, 'UPDATE_CUST_ID', () => ({ CUST_ID }));
        }
    };
    return Customers = _classThis;
})();
export { Customers };
