import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
import { environment } from '../../settings/environment';
import { mainHeaders } from '../headers';
import { frontLine, main, post, storing, TIMEOUT, uploadTo } from './operations';
/** The sign-in's first calls, and most calls of the administrator build. */
let LoginApiProvider = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var LoginApiProvider = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            LoginApiProvider = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        // Leads.
        CreateSiteNow = main('ADD_SITE');
        sendExistingCrossLead = main('SEND_EXISTING_CROSS_LEAD');
        sendNewCrossLead = main('SEND_NEW_CROSS_LEAD');
        workFlowController = storing(main('workFlowController', { raw: true }));
        addKRFNow = main('ADD_KRF');
        GetKRFNow = main('GET_KRF');
        // Comments and notifications.
        getCOmmentsNow = frontLine('GET_COMMENT2', { raw: true });
        addSiteNow = frontLine('ADD_COMMENT2');
        updateQueryStatus = frontLine('UPDATE_QUERY_STATUS_COMMENT', { raw: true });
        createNotification = main('createNotification');
        getNotification = main('getNotification');
        getNotificationCount = main('getNotificationCount');
        notificationUpdateForRead = main('notificationUpdateForRead');
        // Text messages.
        getVarnouserdetails = main('GET_ZIVAV_USER_DETAILS');
        sendSmsDetails = main('SEND_SITE_DETAILS_AS_SMS');
        sendSms = frontLine('SHARE_DETAILS_AS_SMS');
        getOTP = frontLine('GENERATE_OTP');
        // Visits and carpenters.
        getSiteForVisits = main('GET_SITE_FOR_VISITS');
        GetSiteVisits = main('GET_VISIT_PLANNED');
        CreateSiteVisitNow = main('CREATE_VISIT_PLANNER');
        CreateCarpenterVisitNow = main('CREATE_VISIT_PLANNER');
        GetCarpenter = main('SELECT_CARPENTER');
        addCarpenter = main('ADD_CARPENTER');
        editCarpenter = main('EDIT_CARPENTER');
        // Payments and dispatch.
        CreatePaymentDetails = main('CREATE_PAYMENT_DETAILS');
        GetPaymentDetails = main('GET_PAYMENT_DETAILS');
        CreateDispatchDetails = main('CREATE_DISPATCH_DETAILS');
        GetDispatchDetails = main('GET_DISPATCH_DETAILS');
        // Installation.
        getSiteReadinessMaster = main('GET_SITE_READINESS_MASTER');
        getSiteReadinessForm = main('GET_SITE_READINESS_FORM');
        addSiteReadinessForm = main('ADD_SITE_READINESS_FORM');
        GetSiteWorkMaster = main('getSiteWorkMaster');
        GetSiteWorkDetails = main('getSiteWorkDetails');
        CreateSiteWorkDetails = main('createSiteWorkDetails');
        CreateJCForm = main('CREATE_JC_FORM');
        CreateQCForm = main('CREATE_QC_FORM');
        CreateIJCForm = main('CREATE_IJC_FORM');
        // Misc orders.
        CreateMiscOrder = main('CREATE_MISC_ORDER');
        GetMiscOrders = main('GET_MISC_ORDER');
        EditMiscOrder = main('EDIT_MISC_ORDER');
        // Logs.
        getTrackingDetails = frontLine('APP_TRACKING');
        pushLog = main('VazuzIruzoz');
        // Uploads.
        uploadFile1 = uploadTo();
        uploadFile = uploadTo('carpenter');
        uploadImg5(_form, file, data, name, folder, timeout) {
            return this.uploadFile1(file.name, data, name, folder, timeout);
        }
        async login(credentials) {
            const headers = { ...mainHeaders(credentials), 'Access-Control-Allow-Origin': '*' };
            const result = await post({ url: environment.zivavLogin, headers, body: '', timeout: TIMEOUT });
            console.log(result instanceof Error ? 'login error=' : 'login response=', result);
            return result;
        }
    };
    return LoginApiProvider = _classThis;
})();
export { LoginApiProvider };
