import { Component, computed, inject, Injector, input, signal } from '@angular/core';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { DevicePosition } from '@services/device/device-position';
import { DeviceStorage } from '@services/device/device-storage';
import { OutsideApps } from '@services/device/outside-apps';
import { isIos } from '@services/device/platform';
import { SecureStore } from '@services/device/secure-store';
import { Dialogs } from '@services/feedback/dialogs';
import { Loader } from '@services/feedback/loader';
import { onBack } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { environment, isAdminApp, isProduction, isTestingApp } from '@services/settings/environment';
import { isAbsent } from '@services/values/held';
import { untilLoaded } from '@services/values/until-loaded';
import { firstScreenOf } from './first-screens';
import { SignIn } from './sign-in';

/** The sign-in screen. It avoids the forms library, which would be a tenth of the first download. */
@Component({
  selector: 'page-login',
  imports: [IconButtonComponent],
  templateUrl: './login.page.html',
  styleUrl: './login.page.css',
})
export class LoginPage {
  readonly afterLogout = input<true>();

  private readonly signIn = inject(SignIn);
  private readonly storage = inject(DeviceStorage);
  private readonly secrets = inject(SecureStore);
  private readonly position = inject(DevicePosition);
  private readonly dialogs = inject(Dialogs);
  private readonly outside = inject(OutsideApps);
  private readonly navigation = inject(Navigation);
  private readonly injector = inject(Injector);
  private readonly loader = inject(Loader);

  protected readonly isTestingApp = isTestingApp;
  protected readonly version = `Version ${environment.APP_VERSION} · ${isProduction ? 'PRD' : 'Dev'}`;
  // Null means that nothing was typed or stored yet, so the button is off. An empty text gets an alert.
  protected readonly PCode = signal<string | null>(null);
  protected readonly password = signal<string | null>(null);
  protected readonly showPass = signal(false);
  protected readonly canLogin = computed(() => this.PCode() !== null && this.password() !== null);
  /** Whether the field holds the password of an earlier sign-in, which can be used but is never shown. */
  private isRemembered = false;

  constructor() {
    onBack(() => this.exitApp());
    onScreenEnter(() => this.hidePassword());
    void this.getNow();
    void this.setPush(isIos ? undefined : this.takePosition());
  }

  protected async firstLogin(): Promise<void> {
    // The loader stops taps but not keys, so Enter could start a second attempt. After Back has closed the
    // loader, a new attempt is allowed.
    if (this.loader.loading()) return;
    const missing = isAdminApp ? undefined : this.missingText();
    if (missing) return this.dialogs.notice('Error !', missing);

    const userId = (this.PCode() ?? '').trim().toUpperCase();
    const password = (this.password() ?? '').trim();
    this.PCode.set(userId);
    this.password.set(password);
    await this.signIn.run(userId, password);
  }

  protected showPassword(field: HTMLInputElement): void {
    if (this.isRemembered) field.focus();
    this.dropRemembered(field);
    this.showPass.update((shown) => !shown);
  }

  /** Empties a remembered password before the first change, so that it can't mix with what is typed. */
  protected dropRemembered(field: HTMLInputElement, change?: InputEvent): void {
    if (!this.isRemembered) return;
    this.isRemembered = false;
    // Safari drops a change when its field is emptied at the same time, so the change is made here.
    const typed = change?.cancelable && change.data;
    change?.preventDefault();
    field.value = typed ? typed.slice(0, field.maxLength) : '';
    this.password.set(field.value);
  }

  /** Downloads the likely first screen while the password is typed: the last user's, or two common ones. */
  protected async prepareFirstScreen(): Promise<void> {
    if (isAdminApp) return this.navigation.preload('LeadcapturePage');
    const last = firstScreenOf((await this.storage.get('DESIGNATION')) ?? '');
    for (const screen of last ? [last.screen] : (['DashboardPage', 'LeadCaptureListPage'] as const))
      this.navigation.preload(screen);
  }

  protected forgotPassword(): void {
    this.outside.openInBrowser(environment.passwordPortalURL);
  }

  private missingText(): string | undefined {
    if (isAbsent(this.PCode())) return 'User Id missing...';
    return isAbsent(this.password()) ? 'Password missing...' : undefined;
  }

  /** Hides the password whenever the screen opens, since somebody else may have come back to it. */
  private hidePassword(): void {
    this.isRemembered = !!this.password();
    this.showPass.set(false);
  }

  /** Fills the form from the last sign-in, but never over what was typed meanwhile. */
  private async getNow(): Promise<void> {
    const userId = await this.storage.get('PCode');
    // An iPhone keeps an app's secrets when the app is deleted. After a new installation they are removed,
    // since the phone may belong to somebody else now.
    if (!userId) return this.secrets.clear();
    if (isAdminApp) return;
    const password = await this.secrets.get('password');
    this.PCode.update((typed) => typed ?? userId);
    if (this.password() !== null) return;
    this.password.set(password);
    this.hidePassword();
    // With nothing left to type, the user will log in soon.
    if (password) await this.prepareFirstScreen();
  }

  private async takePosition(): Promise<void> {
    const found = await this.position.read().catch(() => undefined);
    if (found) await this.storage.set({ GEOLOCATION: this.position.location });
  }

  private async setPush(otherQuestion?: Promise<void>): Promise<void> {
    const { PushMessages } = await untilLoaded(() => import('../push/push-messages'));
    await this.injector.get(PushMessages).register(otherQuestion);
  }

  private async exitApp(): Promise<void> {
    if (!this.afterLogout() || (await this.dialogs.ask([], 'Do you really want to log off ?')))
      this.outside.exitApp();
  }
}
