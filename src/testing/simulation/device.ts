import {
  createEnvironmentInjector,
  type EnvironmentInjector,
  inject,
  Injector,
  type ProviderToken,
  ɵINJECTOR_SCOPE as INJECTOR_SCOPE,
} from '@angular/core';
import { PlatformTokens } from '@services/design-platform/platform-tokens';
import { DeviceStorage } from '@services/device/device-storage';
import { SecureStore } from '@services/device/secure-store';
import type { Dialog, Message } from '@services/feedback/dialog';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { HttpHelper } from '@services/requests/http-helper';
import { AdminUser } from '@services/session/admin-user';
import { UserService } from '@services/session/user.service';
import { toBase64 } from '@services/values/texts';
import { OpenViews } from '@services/views/open-views';
import { Overlays } from '@services/views/overlays';
import type { User } from '../../../backend/store/users.ts';
import { Luck } from './luck';
import { type Scope, scope } from './scope';
import type { World } from './world';

export type Build = 'field' | 'admin';

const textOf = (message: Message | undefined) =>
  [message ?? []]
    .flat()
    .map((block) => (typeof block === 'string' ? block : Object.values(block).join()))
    .join(' ');

const promised = (values: Map<string, string>) => ({
  get: (name: string) => Promise.resolve(values.get(name) ?? null),
  set: (name: string, value: string) => Promise.resolve(values.set(name, value)),
});

/**
 * A phone or a computer, with services of its own. It has no real screens: this class reads the toasts, and
 * answers the dialogs.
 */
export class Device {
  readonly injector: EnvironmentInjector;
  isOffline = false;
  /** The screen on top. */
  top?: HTMLElement;
  /** The taps whose step has not ended yet. */
  readonly underWay = new Set<string>();
  logouts = 0;
  /** The taps after which the person has said no to a question. */
  readonly declined = new Set<string>();
  private readonly read = new Map<string, string>();

  constructor(
    readonly world: World,
    readonly name: string,
    readonly user: User,
    readonly build: Build,
    parent: EnvironmentInjector,
  ) {
    const { USERNAME, FIRST_NAME, LAST_NAME, DESIGNATION, password } = user;
    const see = (text: string) => this.see(text);
    const answer = (question: string) => this.answer(question);
    class HeardToasts extends Toasts {
      override showToast(message: string | undefined): void {
        if (message) see(message);
      }
    }
    class AnsweredDialogs extends Dialogs {
      override async open<Result>({ title = '', message, buttons = [] }: Dialog<Result>) {
        const text = `${title} ${textOf(message)}`.trim();
        const yes = buttons.find(({ result }) => result === true);
        if (!yes) see(text);
        return yes && (await answer(text)) ? yes.result : undefined;
      }
    }
    // Without this, each view would have dialogs and toasts of its own, which nobody would answer or read.
    class ViewsOfOnePerson extends OpenViews {
      private readonly ofDevice = inject(Injector);
      override injectorOf(): Injector {
        return this.ofDevice;
      }
    }
    const credentials = toBase64(`${USERNAME}@${name}.example:${password}`);
    const secrets = new Map(Object.entries({ CREDENTIALS: credentials, password }));
    const stored = new Map([
      ['PCode', USERNAME],
      // The administrator build's sign-in stores this designation for every user.
      ['DESIGNATION', 'ADMIN'],
    ]);
    const navigation = {
      isShowing: (part: HTMLElement) => !!this.top?.contains(part),
      close: () => Promise.resolve(),
      moveOnTo: () => Promise.resolve(),
    };
    this.injector = createEnvironmentInjector(
      [
        { provide: INJECTOR_SCOPE, useValue: 'root' },
        { provide: Toasts, useClass: HeardToasts },
        { provide: Dialogs, useClass: AnsweredDialogs },
        { provide: OpenViews, useClass: ViewsOfOnePerson },
        { provide: Overlays, useValue: { opened: [], isStanding: () => false } },
        { provide: Navigation, useValue: navigation },
        { provide: DeviceStorage, useValue: promised(stored) },
        { provide: SecureStore, useValue: promised(secrets) },
      ],
      parent,
    );
    this.get(UserService).updateSignedInData({
      USERNAME,
      FIRST_NAME,
      LAST_NAME,
      DESIGNATION,
      EMAIL: '',
      DEALER_CODE: 'DL001',
      ISDNO: false,
      ISADMIN: false,
      DEALER_DATA: [{ DEALER_CODE: 'DL001', DEALER_NAME: 'Shree' }],
    });
  }

  get = <Service>(service: ProviderToken<Service>): Service => this.injector.get(service);

  async signIn(): Promise<void> {
    await this.get(AdminUser).signIn();
    await this.as({}, () => this.get(PlatformTokens).getPELTAAccesstoken());
  }

  /** Does some work in the name of this device, so that its requests and messages can be told apart. */
  as<Result>(more: Pick<Scope, 'intent' | 'tap'>, work: () => Result): Result {
    return scope.run({ device: this.name, isOffline: () => this.isOffline, ...more }, work);
  }

  loseNetworkFor(time: number): void {
    this.isOffline = true;
    this.world.clock.after(time, () => (this.isOffline = false));
  }

  /** Signs out and in again, after which the app doesn't know its last writes any more. */
  signOutAndIn(): void {
    this.world.say('logs out and in again');
    this.get(HttpHelper).abandonRequests();
    this.get(Loader).dismissLoader();
    this.underWay.clear();
    this.logouts++;
    for (const intent of this.world.intents) if (intent.device === this.name) intent.agreed += 9;
  }

  /** The last text that the person has read after a tap. */
  readAfter(tap: string): string {
    return this.read.get(tap) ?? '';
  }

  private see(text: string): void {
    const { tap, intent } = scope.getStore() ?? {};
    this.world.say(`sees "${text}"`);
    if (tap) this.read.set(tap, text);
    if (intent?.stored.length && text.includes('saved after all')) intent.isTold = true;
  }

  private async answer(question: string): Promise<boolean> {
    const { tap = '', intent } = scope.getStore()!;
    const { world } = this;
    const luck = new Luck(world.settings.seed, 'answer', tap, question);
    await world.clock.sleep(1000 + luck.below(8000));
    // A person who is asked to confirm a colleague's newer value says no, and keeps the own value.
    const isYes = !question.includes('Do you want to confirm that?') && luck.isLikely(0.6);
    world.say(`is asked "${question}": ${isYes ? 'YES' : 'NO'}`);
    // If the person doesn't send it again, the app takes the first try for stored.
    if (!isYes && /send it again/.test(question))
      for (const one of world.intents)
        if (one.device === this.name && one.lead === intent?.lead && one.kind === intent.kind)
          one.wasThere = true;
    if (!isYes) this.declined.add(tap);
    else for (const one of world.intents) if (one.lead === intent?.lead) one.agreed++;
    return isYes;
  }
}
