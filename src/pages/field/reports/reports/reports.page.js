import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject } from '@angular/core';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { OutsideApps } from '@services/device/outside-apps';
import { isIos } from '@services/device/platform';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { HelpDocuments } from '@services/files/help-documents';
import { StoredLinks } from '@services/files/stored-links';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { answerOf, rowsOf } from '@services/requests/answers';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { Lookup } from '@services/requests/lookup';
import { id, needed, record, text } from '@services/requests/reader';
import { confirmed } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { environment } from '@services/settings/environment';
const report = record({ REPORT_ID: id, DISPLAY_NAME: text });
/** The reports that the user's designation may download. */
let ReportsPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-reports',
            imports: [EmptyStateComponent, IconComponent, IonContent, LoadFailedComponent, PageHeaderComponent],
            templateUrl: './reports.page.html',
            styleUrl: './reports.page.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ReportsPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ReportsPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        http = inject(HttpHelper);
        helpDocuments = inject(HelpDocuments);
        user = inject(UserService);
        links = inject(StoredLinks);
        outside = inject(OutsideApps);
        loader = inject(Loader);
        toasts = inject(Toasts);
        submit = submitter();
        /** A dealer switch opens the screen anew. */
        dealarCode = this.user.DEALER_CODE();
        sampleReportsProcessDocLink = environment.reportsHelpURL;
        reportsList = new Lookup();
        constructor() {
            onScreenEnter(() => {
                this.getCurrentUserReportsList();
                void this.getSampleReportWorkingProcessPDFLink();
            });
        }
        getCurrentUserReportsList() {
            const path = ApiEndpoints.getUserReportsList(this.user.DESIGNATION().trim().toUpperCase());
            const loading = this.reportsList.load(() => this.http.getMethod(path).then(rowsOf(report)), (failure) => this.toasts.showFailure(failure));
            void this.loader.during(loading);
        }
        downloadReport({ REPORT_ID, DISPLAY_NAME }) {
            const request = {
                USER_ID: this.user.USERNAME(),
                AGENT_CODE: this.dealarCode,
                REPORT_NAME: DISPLAY_NAME,
                USER_DESIGNATION: this.user.DESIGNATION(),
                REPORT_ID,
            };
            void this.submit({
                send: async () => {
                    return answerOf(needed(text))(confirmed(await this.http.postMethod(ApiEndpoints.downloadReport, request)));
                },
                done: (link) => (isIos ? this.outside.openInBrowser(link) : this.links.downloadFileFromLink(link)),
            });
        }
        openWorkingProcess() {
            this.links.downloadFileFromLink(this.sampleReportsProcessDocLink);
        }
        async getSampleReportWorkingProcessPDFLink() {
            this.sampleReportsProcessDocLink = await this.helpDocuments.linkOf('REPORT_WORKING_PROCESS');
        }
    };
    return ReportsPage = _classThis;
})();
export { ReportsPage };
