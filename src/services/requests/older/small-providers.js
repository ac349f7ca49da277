import { __esDecorate, __runInitializers } from "tslib";
import { Injectable } from '@angular/core';
import { frontLine, main, storing } from './operations';
let CreateCustomerProvider = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CreateCustomerProvider = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CreateCustomerProvider = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        createCustomerNow = main('ADD_CUSTOMER');
        updateCustomer = main('UPDATE_CUSTOMER');
    };
    return CreateCustomerProvider = _classThis;
})();
export { CreateCustomerProvider };
let UpdateSiteProvider = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var UpdateSiteProvider = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            UpdateSiteProvider = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        updateSiteNow = storing(main('UPDATE_SITE'));
        updateSiteNow1 = storing(main('TestUpdate'));
        getHistory = main('SITE_HISTORY');
        updateDispatch = storing(main('DISPATCH_UPDATE'));
    };
    return UpdateSiteProvider = _classThis;
})();
export { UpdateSiteProvider };
let GetTaskTaskHistoryProvider = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var GetTaskTaskHistoryProvider = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            GetTaskTaskHistoryProvider = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        gettaskHistoryDownload = main('DOWNLOAD_SITE_HISTORY');
    };
    return GetTaskTaskHistoryProvider = _classThis;
})();
export { GetTaskTaskHistoryProvider };
let GenrateOtpProvider = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var GenrateOtpProvider = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            GenrateOtpProvider = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        validateOTP = frontLine('VERIFY_OTP');
    };
    return GenrateOtpProvider = _classThis;
})();
export { GenrateOtpProvider };
let GetCreatedLeadsProvider = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var GetCreatedLeadsProvider = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            GetCreatedLeadsProvider = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        getSiteNow = main('getSite');
        get100SiteNow = main('getTop100Site');
        getSiteStatus = main('getSiteStatus');
        searchSiteNow = main('getSiteBySearch');
        getSitesByDateFilter = main('FILTER_SITES');
        getLostReasonsFromServer = main('LOST_REASONS');
    };
    return GetCreatedLeadsProvider = _classThis;
})();
export { GetCreatedLeadsProvider };
