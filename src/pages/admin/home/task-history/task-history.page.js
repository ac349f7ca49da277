import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input } from '@angular/core';
import { MiscOrderCardComponent } from '@components/admin/misc-orders/misc-order-card.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { DayPipe } from '@components/ui/values/value-pipes';
import { IonContent } from '@ionic/angular/ion-content';
import { olderRequest } from '@services/admin/requests/older-request';
import { siteQuery } from '@services/admin/sites/site-query';
import { StoredLinks } from '@services/files/stored-links';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { screenCloser } from '@services/navigation/screen-hooks';
import { GetTaskTaskHistoryProvider } from '@services/requests/older/small-providers';
import { needed, record, text } from '@services/requests/reader';
import { AdminUser } from '@services/session/admin-user';
import { shownDay } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { HistoryBlockComponent } from './history-block.component';
import { entriesOf, foldQuotations, historyDates } from './history-entries';
import { HistoryReads } from './history-reads';
import { HistorySectionComponent } from './history-section.component';
const NAME = 'TaskHistoryPage';
const PDF_FAILED = 'PDF generation failed !';
/** What is on file for a site. These screens only show it when they are opened from here. */
const FILES = [
    { label: 'Reference Images', screen: 'SiteImagesPage', title: 'Reference Images' },
    { label: 'Measurement Images', screen: 'SiteImagesPage', title: 'Upload Site Measurement Images' },
    { label: 'Kitchen Requirement Form', screen: 'KrfPage' },
    { label: 'Design Documents', screen: 'DcDocumentsPage' },
    { label: 'Closure Images', screen: 'SiteClosureUploadImagePage', title: 'Site Closure Images' },
    {
        label: 'Closure Documents',
        screen: 'SiteClosureUploadDocumentPage',
        title: 'Site Closure Other Documents',
    },
];
/** A site's history, stage by stage. Its opener reads the history, and hands it on with `historyParams`. */
let TaskHistoryPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-task-history',
            imports: [
                DayPipe,
                HistoryBlockComponent,
                HistorySectionComponent,
                IconComponent,
                IonContent,
                MiscOrderCardComponent,
                PageHeaderComponent,
            ],
            templateUrl: './task-history.page.html',
            styleUrl: './task-history.page.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var TaskHistoryPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            TaskHistoryPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        /** The caller's name, which is only handed on. */
        param1 = input.required();
        param2 = input();
        param3 = input();
        param4 = input();
        param5 = input();
        param6 = input.required();
        param7 = input();
        param8 = input();
        param9 = input();
        param10 = input();
        param11 = input();
        downloads = inject(GetTaskTaskHistoryProvider);
        links = inject(StoredLinks);
        user = inject(AdminUser);
        navigation = inject(Navigation);
        request = olderRequest();
        design = computed(() => foldQuotations(this.param4(), 'DESIGN'));
        booking = computed(() => foldQuotations(this.param5(), 'BOOK_KITCHEN'));
        textOf = textOf;
        shownDay = shownDay;
        files = FILES;
        reads = new HistoryReads(this.param6);
        listedStages = computed(() => [
            { heading: 'Lead Capture', entries: entriesOf(this.param2(), 'LEAD_CREATION') },
            { heading: 'Site Visit', entries: entriesOf(this.param3(), 'SITE_VISIT') },
            { heading: 'Design', entries: entriesOf(this.design(), 'DESIGN') },
            { heading: 'Book Kitchen', entries: entriesOf(this.booking(), 'BOOK_KITCHEN') },
        ]);
        dates = computed(() => historyDates({
            booking: this.booking(),
            dispatch: this.param8(),
            installation: this.param9(),
            closure: this.param10(),
        }));
        constructor() {
            onBack(screenCloser());
        }
        openFiles(files) {
            const params = {
                ...{ param1: this.param6(), param3: NAME, param8: this.param1() },
                ...{ param4: this.param2(), param5: this.param3(), param6: this.design(), param7: this.booking() },
            };
            if ('title' in files)
                void this.navigation.push(files.screen, { ...params, param2: files.title });
            else
                void this.navigation.push(files.screen, params);
        }
        viewOrder(order) {
            void this.navigation.push('EditMiscorderingdetailPage', { param1: order, param2: NAME });
        }
        DownloadPDF() {
            const query = siteQuery.history(this.user.USERID(), this.param6());
            const answer = record({ assetUrl: needed(text) });
            const look = { loader: 'Generating PDF...', failure: PDF_FAILED, answer };
            this.request(this.downloads.gettaskHistoryDownload, query, look).then(({ assetUrl }) => this.links.downloadFileFromLink(assetUrl), () => undefined);
        }
    };
    return TaskHistoryPage = _classThis;
})();
export { TaskHistoryPage };
