import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable } from '@angular/core';
import { DeviceStorage } from '../device/device-storage';
import { SecureStore } from '../device/secure-store';
import { environment } from '../settings/environment';
import { ApiEndpoints } from './api-endpoints';
import { JSON_HEADERS, mainHeaders, PLATFORM_HEADERS, UPLOAD_HEADERS } from './headers';
import { send } from './send';
/** Milliseconds until a request is given up. Files and the design platform's reports take their time. */
const TIMEOUT = { usual: 60_000, long: 5 * 60_000 };
const pathOf = (path) => (typeof path === 'string' ? path : path.path);
/**
 * The field screens' way to every back end. Paths come from `ApiEndpoints` and are appended unchanged.
 * A call rejects with a `RequestFailure`; a refusal with status 200 resolves, see `accepted`.
 */
let HttpHelper = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var HttpHelper = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            HttpHelper = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        storage = inject(DeviceStorage);
        secrets = inject(SecureStore);
        platformLogin;
        generation = 0;
        /** A call that was made in an earlier one will never end. */
        get currentGeneration() {
            return this.generation;
        }
        /** When the user changes: the calls under way never end, or their replies would reach the next user. */
        abandonRequests() {
            this.generation++;
        }
        getMethod(path) {
            return this.sendAsUser('GET', environment.Zivav_URL + path);
        }
        postMethod(...[path, body]) {
            return this.sendAsUser('POST', environment.Zivav_URL + pathOf(path), body);
        }
        putMethod(...[path, body]) {
            return this.sendAsUser('PUT', environment.Zivav_URL + pathOf(path), body);
        }
        postMethodFrontLine(...[path, body]) {
            return this.sendAsUser('POST', environment.Generic_URL + pathOf(path), body);
        }
        postMethodLeadMgmt(body) {
            return this.send({ method: 'POST', url: environment.leadManagementUrl, headers: JSON_HEADERS, body });
        }
        postMethodImgUpload(form) {
            return this.send({
                method: 'POST',
                url: environment.zivavStoreImage,
                headers: UPLOAD_HEADERS,
                body: form,
                timeout: TIMEOUT.long,
            });
        }
        async vazevaLogin() {
            const username = await this.storage.get('PCode');
            const password = await this.secrets.get('password');
            return this.askForTokens(ApiEndpoints.vazevaLogin, { username, password });
        }
        /** Until a login has stored its tokens there are none, or the previous user's. */
        holdPlatformCalls(login) {
            this.platformLogin = login;
        }
        async tokenRefreshVazeva() {
            const refreshToken = await this.platformToken('PELTA_RT');
            return this.askForTokens(ApiEndpoints.refreshAccesstoken, { refreshToken });
        }
        getMethodVazeva(path) {
            return this.sendToPlatform('GET', path);
        }
        postMethodVazeva(...[path, body]) {
            return this.sendToPlatform('POST', pathOf(path), body);
        }
        putMethodVazeva(...[path, body]) {
            return this.sendToPlatform('PUT', pathOf(path), body);
        }
        deleteMethodVazeva(...[path]) {
            return this.sendToPlatform('DELETE', pathOf(path));
        }
        async sendAsUser(method, url, body) {
            const credentials = await this.secrets.get('CREDENTIALS');
            return this.send({ method, url, headers: mainHeaders(credentials ?? ''), body });
        }
        async platformToken(key) {
            await this.platformLogin;
            return this.secrets.get(key);
        }
        askForTokens(path, body) {
            return this.send({
                method: 'POST',
                url: environment.vazevaBaseURL + path,
                headers: PLATFORM_HEADERS,
                body,
                timeout: TIMEOUT.long,
            });
        }
        async sendToPlatform(method, path, body) {
            const token = await this.platformToken('PELTA_AT');
            const headers = { ...PLATFORM_HEADERS, Authorization: `Bearer ${token ?? ''}` };
            return this.send({ method, url: environment.vazevaBaseURL + path, headers, body, timeout: TIMEOUT.long });
        }
        send(request) {
            const { generation } = this;
            return new Promise((resolve) => {
                const reply = send({ timeout: TIMEOUT.usual, ...request });
                const handOver = () => generation === this.generation && resolve(reply);
                reply.then(handOver, handOver);
            });
        }
    };
    return HttpHelper = _classThis;
})();
export { HttpHelper };
