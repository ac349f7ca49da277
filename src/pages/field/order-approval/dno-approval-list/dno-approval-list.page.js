import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject } from '@angular/core';
import { SALES_LIST } from '@components/leads/stage-list/stage-list-settings';
import { StageListPage } from '@components/leads/stage-list/stage-list.component';
import { ADMINS, DESIGNERS, DNO_USERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
let DnoApprovalListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-dno-approval-list',
            imports: [StageListPage],
            template: '<app-stage-list [settings]="settings" />',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DnoApprovalListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DnoApprovalListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = {
            ...SALES_LIST,
            title: 'D&O Approval',
            stage: 'D&O_APPROVAL',
            detail: 'DnoApprovalDetailPage',
            searchFor: [...DNO_USERS, ...ADMINS],
            rowsFor: [...DESIGNERS, ...DNO_USERS, ...ADMINS],
            fastTrackTag: '(Qnt)',
            whiteGroups: inject(UserService).ISDNO() ? DNO_USERS : ['DESIGNER'],
            chatFor: { except: DNO_USERS },
            lostFor: 'everybody',
            queriesFrom: 'doapproval',
        };
    };
    return DnoApprovalListPage = _classThis;
})();
export { DnoApprovalListPage };
