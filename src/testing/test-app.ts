import type { ProviderToken } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PlatformTokens } from '@services/design-platform/platform-tokens';
import { DeviceStorage } from '@services/device/device-storage';
import { type SecretKey, SecureStore } from '@services/device/secure-store';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import type { DesignProject } from '@services/records/design/design-project';
import type { LeadInfo } from '@services/records/leads/lead';
import type { Unread } from '@services/requests/reader';
import { authorizedBy, Session } from '@services/session/session';
import { toBase64 } from '@services/values/texts';
import { Overlays } from '@services/views/overlays';
import { Blob } from 'node:buffer';
import { expect, onTestFinished, vi } from 'vitest';
import { createApi } from '../../backend/api.ts';
import { addProject } from '../../backend/areas/design/design-projects.ts';
import { seedLead } from '../../backend/seed/leads.ts';
import { seededStore } from '../../backend/seeded-store.ts';
import { Traffic } from '../../backend/traffic.ts';
import { TestOverlays } from './test-dialogs';

/**
 * The app's services with a local back end of their own, to test what no screen calls.
 * A test fails on a call that the back end doesn't know, and when it leaves the loader open.
 */
export class TestApp {
  readonly store = seededStore(location.origin);
  readonly traffic = new Traffic();
  readonly secrets = new Map<SecretKey, string>();
  /** The texts of all toasts that were shown, in their order. */
  readonly toasts: string[] = [];
  readonly loaders: string[] = [];
  readonly overlays: TestOverlays;

  static async signedIn(designation = 'DESIGNER'): Promise<TestApp> {
    // The simulated page's own `Blob` can't be sent.
    vi.stubGlobal('Blob', Blob);
    const app = new TestApp();
    await app.signIn(designation);
    return app;
  }

  private constructor() {
    const api = createApi(this.store, this.traffic);
    vi.stubGlobal('fetch', async (url: string, request?: RequestInit) => api.request(url, request));
    const showToast = (text?: string) => text && this.toasts.push(text);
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
      if (!loader.loading()) this.loaders.push(text);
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

  get<Service>(service: ProviderToken<Service>): Service {
    return TestBed.inject(service);
  }

  /** Adds a lead with one design: by default in the design stage. */
  addDesign(given: Unread<DesignProject> = {}, fields: Partial<LeadInfo> = {}) {
    const lead = seedLead(this.store, { CURRENT_STAGE: 'DESIGN', ...fields });
    return { lead, project: addProject(this.store, lead, given) };
  }

  /** The latest call of an operation, which is named by the end of its path, as in the browser tests. */
  lastSent(operation: string) {
    return this.traffic.sent(operation).at(-1);
  }

  answerNext(operation: string, reply: unknown, status = 200): void {
    this.traffic.interceptNext(operation, () => Response.json(reply, { status }));
  }

  /** The next call is carried out, but its reply is lost, and so is that of the `look` for its record. */
  loseReply(operation: string, look: string): void {
    this.traffic.interceptNext(operation, async (proceed) => {
      await proceed();
      this.answerNext(look, null, 504);
      return new Response('', { status: 504 });
    });
  }

  /** Makes the next call hang. Resolves once the call has come, with a function that answers it. */
  holdNext(operation: string): Promise<(reply: unknown, status?: number) => void> {
    return new Promise((hasCome) => {
      const hang = () =>
        new Promise<Response>((answer) =>
          hasCome((reply, status) => answer(Response.json(reply, { status }))),
        );
      this.traffic.interceptNext(operation, hang);
    });
  }

  /** The design platform fails the next call, with the message "Out of order". */
  failNext(operation: string): void {
    this.answerNext(operation, { status: false, type: 'ServerError', message: 'Out of order' }, 500);
  }

  async signIn(designation: string): Promise<void> {
    const user = this.store.users.find(({ DESIGNATION }) => DESIGNATION === designation);
    if (!user) throw new Error(`No user is a ${designation}`);
    const { USERNAME, password } = user;
    await this.get(DeviceStorage).set({ PCode: USERNAME });
    await this.get(SecureStore).set('password', password);
    await this.get(SecureStore).set('CREDENTIALS', toBase64(`${USERNAME}@zivav.example:${password}`));
    const session = this.get(Session);
    session.applyAuthorization(authorizedBy(await session.authorize(USERNAME, 'DL001'))!);
    await Promise.all([session.getRoleAccess(), this.get(PlatformTokens).getPELTAAccesstoken()]);
  }
}
