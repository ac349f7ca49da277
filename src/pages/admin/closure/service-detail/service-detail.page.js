import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { HistoryRowComponent } from '@components/admin/detail/history-row.component';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { SiteComments } from '@services/admin/queries/site-comments';
import { historyParams } from '@services/admin/sites/site-history';
import { FETCHING_HISTORY } from '@services/admin/sites/site-looks';
import { Sites } from '@services/admin/sites/sites';
import { Navigation } from '@services/navigation/navigation';
import { Lookup } from '@services/requests/lookup';
import { AdminUser } from '@services/session/admin-user';
import { textOf } from '@services/values/held';
const NAME = 'ServicesandfeedbackPage';
/** A site in service. Nothing that it opens changes the site, so it loads only once. */
let ServicesandfeedbackPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-service-detail',
            imports: [FormPageComponent, HistoryRowComponent, StepRowComponent],
            template: `
    <app-form-page
      class="short"
      heading="Services And Feedback"
      [subheading]="textOf(param1().CUSTOMER_NAME)"
    >
      <button appStepRow="Services Abd FeedbackForm" (click)="navigateToComplaintForm()"></button>
      <app-history-row label="Site History" [history]="history" (view)="taskHistoryView()" />
    </app-form-page>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ServicesandfeedbackPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ServicesandfeedbackPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        param1 = input.required();
        sites = inject(Sites);
        comments = inject(SiteComments);
        user = inject(AdminUser);
        navigation = inject(Navigation);
        textOf = textOf;
        history = new Lookup();
        ngOnInit() {
            // The notes are asked for, but not shown here.
            this.comments.notes(this.param1(), this.user.USERID()).catch(() => undefined);
            void this.history.load(() => this.sites.history(this.param1(), FETCHING_HISTORY));
        }
        navigateToComplaintForm() {
            void this.navigation.push('ComplaintformPage', { param1: this.param1(), param3: NAME });
        }
        taskHistoryView() {
            void this.navigation.push('TaskHistoryPage', historyParams(NAME, this.param1(), this.history.value() ?? []));
        }
    };
    return ServicesandfeedbackPage = _classThis;
})();
export { ServicesandfeedbackPage };
