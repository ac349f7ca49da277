import { TestBed } from '@angular/core/testing';
import { PlatformTokens } from '@services/design-platform/platform-tokens';
import { DeviceStorage } from '@services/device/device-storage';
import { SecureStore } from '@services/device/secure-store';
import { Loader } from '@services/feedback/loader';
import { Overlays } from '@services/feedback/overlays';
import { Toasts } from '@services/feedback/toasts';
import { authorizedBy, Session } from '@services/session/session';
import { toBase64 } from '@services/values/texts';
import { Blob } from 'node:buffer';
import { expect, onTestFinished, vi } from 'vitest';
import { createApi } from "../../backend/api.js";
import { addProject } from "../../backend/areas/design/design-projects.js";
import { seedLead } from "../../backend/seed/leads.js";
import { seededStore } from "../../backend/seeded-store.js";
import { Traffic } from "../../backend/traffic.js";
import { TestOverlays } from './test-dialogs';
/**
 * The app's services in front of a local back end of their own, for what no screen calls.
 * A test fails on a call that the back end doesn't know, and when it leaves the loader open.
 */
export class TestApp {
    store = seededStore(location.origin);
    traffic = new Traffic();
    secrets = new Map();
    /** Every text that was shown, in its order. */
    toasts = [];
    loaders = [];
    overlays;
    static async signedIn(designation = 'DESIGNER') {
        // The simulated page's own `Blob` can't be sent.
        vi.stubGlobal('Blob', Blob);
        const app = new TestApp();
        await app.signIn(designation);
        return app;
    }
    constructor() {
        const api = createApi(this.store, this.traffic);
        vi.stubGlobal('fetch', async (url, request) => api.request(url, request));
        const showToast = (text) => text && this.toasts.push(text);
        TestBed.configureTestingModule({
            providers: [
                TestOverlays,
                { provide: Overlays, useExisting: TestOverlays },
                { provide: SecureStore, useValue: this.secrets },
            ],
        });
        this.overlays = this.get(TestOverlays);
        vi.spyOn(this.get(Toasts), 'showToast').mockImplementation(showToast);
        const loader = this.get(Loader);
        const showLoader = loader.showLoader.bind(loader);
        vi.spyOn(loader, 'showLoader').mockImplementation((text = 'Please wait...') => {
            if (!loader.loading())
                this.loaders.push(text);
            showLoader(text);
        });
        onTestFinished(() => {
            vi.restoreAllMocks();
            vi.unstubAllGlobals();
            vi.useRealTimers();
            expect(this.traffic.faults, 'calls that the back end could not answer').toEqual([]);
            expect(loader.loading(), 'the loader').toBeUndefined();
        });
    }
    get(service) {
        return TestBed.inject(service);
    }
    /** A further lead, in the design stage unless told otherwise, with one design. */
    addDesign(given = {}, fields = {}) {
        const lead = seedLead(this.store, { CURRENT_STAGE: 'DESIGN', ...fields });
        return { lead, project: addProject(this.store, lead, given) };
    }
    /** Operations are named as in the browser tests: by the end of their path. */
    lastSent(operation) {
        return this.traffic.sent(operation).at(-1);
    }
    answerNext(operation, reply, status = 200) {
        this.traffic.interceptNext(operation, () => Response.json(reply, { status }));
    }
    /** The next call hangs. Resolves when it has come, with the function that answers it. */
    holdNext(operation) {
        return new Promise((hasCome) => {
            const hang = () => new Promise((answer) => hasCome((reply, status) => answer(Response.json(reply, { status }))));
            this.traffic.interceptNext(operation, hang);
        });
    }
    /** The design platform fails the next call, with the message "Out of order". */
    failNext(operation) {
        this.answerNext(operation, { status: false, type: 'ServerError', message: 'Out of order' }, 500);
    }
    async signIn(designation) {
        const user = this.store.users.find(({ DESIGNATION }) => DESIGNATION === designation);
        if (!user)
            throw new Error(`No user is a ${designation}`);
        const { USERNAME, password } = user;
        await this.get(DeviceStorage).set({ PCode: USERNAME });
        await this.get(SecureStore).set('password', password);
        await this.get(SecureStore).set('CREDENTIALS', toBase64(`${USERNAME}@zivav.example:${password}`));
        const session = this.get(Session);
        session.applyAuthorization(authorizedBy(await session.authorize(USERNAME, 'DL001')));
        await Promise.all([session.getRoleAccess(), this.get(PlatformTokens).getPELTAAccesstoken()]);
    }
}
