import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject } from '@angular/core';
import { DeskListComponent } from '@components/desks/list/desk-list.component';
import { DeskRows } from '@components/desks/list/desk-rows';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { screenShowing } from '@services/navigation/screen-hooks';
import { MISC_ORDERS, MiscOrders } from '@services/records/misc-orders/misc-orders';
import { noneIfRefused } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { dayAndTime } from '@services/values/dates';
import { followWrites } from '@services/writes/follow';
const dateColumn = (heading, field) => ({
    heading,
    field,
    cell: (row) => dayAndTime(row[field]),
    sort: 'date',
});
/** Newest first. Submitted orders are done with, and only a search finds them. */
const filterleads = (rows) => rows
    .filter(({ CURRENT_STATUS }) => !/^SO_NUMBER_GENERATED/i.test(CURRENT_STATUS ?? ''))
    .sort((one, other) => String(other.CREATED_AT ?? '').localeCompare(String(one.CREATED_AT ?? '')));
/** The misc orders that wait for the logger. */
let MiscOrderDeskListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-misc-ol-main',
            imports: [DeskListComponent],
            template: '<app-desk-list [desk]="desk" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var MiscOrderDeskListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            MiscOrderDeskListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        orders = inject(MiscOrders);
        navigation = inject(Navigation);
        dialogs = inject(Dialogs);
        loader = inject(Loader);
        toasts = inject(Toasts);
        user = inject(UserService);
        isShowing = screenShowing();
        desk = {
            title: 'Miscellaneous Orders',
            rows: new DeskRows({
                read: () => this.orders.deskRows().catch(noneIfRefused),
                searched: [
                    'SUPERVISOR_NAME',
                    'SITE_ID',
                    'CURRENT_STATUS',
                    'SQ_NAME',
                    'CRM_LEAD_NUMBER',
                    'MISC_ORDER_ID',
                ],
                pageSizes: [100, 150, 200, 250],
                defaultView: filterleads,
            }),
            columns: [
                { heading: 'Site Id', field: 'SITE_ID', empty: '' },
                { heading: 'Crm Id', field: 'CRM_LEAD_NUMBER' },
                { heading: 'Misc Order Id', field: 'MISC_ORDER_ID', sort: 'none' },
                { heading: 'Sq Name', field: 'SQ_NAME' },
                { heading: 'Supervisor', field: 'SUPERVISOR_NAME', sort: 'none' },
                dateColumn('Issue Log Date', 'CREATED_AT'),
                dateColumn('Kitchen Instn Start Date', 'KITCHEN_INSTN_START_DATE'),
                { heading: 'Days Gone', field: 'DAYS_GONE', sort: 'none' },
                { heading: 'Status', field: 'CURRENT_STATUS' },
                { heading: 'Freezed By', field: 'FREEZED_BY_USER_NAME', sort: 'none' },
            ],
            hasQueries: ({ REVERTED_QUERIES }) => !['0', ''].includes(String(REVERTED_QUERIES)),
            pagingInFooter: true,
            detail: 'MiscOrderDeskDetailPage',
            open: (row) => this.moveToSingleLead(row),
        };
        constructor() {
            followWrites(() => MISC_ORDERS, () => this.desk.rows.getAllLeads());
        }
        async moveToSingleLead(row) {
            if (!row.ATTEMPTED_BY && !(await this.dialogs.ask('Do you want to attempt the site?')))
                return;
            const order = await this.getSiteData(row);
            if (!order || !this.isShowing())
                return;
            await this.navigation.push('MiscOrderDeskDetailPage', {
                leadDetail: { ...order, SOURCE_OF_LEAD: row.SOURCE_OF_LEAD },
                attemptedBy: row.ATTEMPTED_BY,
                username: this.user.USERNAME(),
            });
        }
        async getSiteData(row) {
            try {
                const order = await this.loader.during(this.orders.deskRow(row));
                if (!order)
                    this.toasts.showToast('This order could not be found.');
                return order;
            }
            catch (failure) {
                this.toasts.showFailure(failure);
                return undefined;
            }
        }
    };
    return MiscOrderDeskListPage = _classThis;
})();
export { MiscOrderDeskListPage };
