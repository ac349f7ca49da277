import { NgComponentOutlet } from '@angular/common';
import {
  afterNextRender,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  Injector,
  signal,
  type Type,
  viewChild,
} from '@angular/core';
import { IonApp } from '@ionic/angular/ion-app';
import { IonNav } from '@ionic/angular/ion-nav';
import { OutsideApps } from '@services/device/outside-apps';
import { isPlatformNative } from '@services/device/platform';
import { onAppEvent } from '@services/events/app-events';
import { FeedbackOutlet } from '@services/feedback/feedback-outlet.component';
import { Toasts } from '@services/feedback/toasts';
import { BackButton } from '@services/navigation/back-button';
import { Navigation, type ScreenName } from '@services/navigation/navigation';
import { Credentials } from '@services/requests/credentials';
import { AdminUser } from '@services/session/admin-user';
import type { RoleAccessData } from '@services/session/authorization';
import { Session } from '@services/session/session';
import { UserService } from '@services/session/user.service';
import { environment } from '@services/settings/environment';
import { untilLoaded } from '@services/values/until-loaded';
import { UnsavedEntries } from '@services/views/unsaved-entries';
import { firstScreenOf } from './login/first-screens';
import { SignInAgain } from './login/sign-in-again';
import { Logout } from './logout';
import {
  followDay,
  followOtherTabs,
  ignoreStrayKeys,
  letTextsBeCopied,
  onBackPress,
  showApp,
  warnBeforeUnload,
} from './platform-start';
import type { SideMenuComponent } from './side-menu/side-menu.component';

/** The two screens that have an address of their own, as in "/#/query-wf". */
const DEEP_LINKS = new Map<string, ScreenName>([
  ['#/add-cross-leads', 'AddCrossLeadsPage'],
  ['#/query-wf', 'QueryWfPage'],
]);

/** The frame of the app: the one stack of screens, and the side menu beside it. */
@Component({
  selector: 'app-root',
  imports: [FeedbackOutlet, IonApp, IonNav, NgComponentOutlet],
  template: `
    <ion-app>
      @if (wantsMenu()) {
        <ng-container *ngComponentOutlet="sideMenu(); inputs: { enabled: hasMenu() }" />
      }
      <ion-nav #nav id="screens" [animated]="isPlatformNative" />
    </ion-app>
    <app-feedback-outlet />
  `,
})
export class AppRootComponent {
  private readonly nav = viewChild.required('nav', { read: ElementRef<HTMLIonNavElement> });
  private readonly navigation = inject(Navigation);
  private readonly user = inject(UserService);
  private readonly admin = inject(AdminUser);
  private readonly logout = inject(Logout);
  private readonly outside = inject(OutsideApps);
  private readonly injector = inject(Injector);

  protected readonly isPlatformNative = isPlatformNative;
  /** Whether the side menu is drawn: from the first sign-in on. */
  protected readonly wantsMenu = signal(false);
  /** The side menu's component, which is downloaded once the sign-in screen is shown. */
  protected readonly sideMenu = signal<Type<SideMenuComponent> | null>(null);
  protected readonly hasMenu = computed(
    () => this.admin.isSignedIn() || !!firstScreenOf(this.user.DESIGNATION())?.hasMenu,
  );

  constructor() {
    const session = inject(Session);
    const backButton = inject(BackButton);
    const toasts = inject(Toasts);
    const signInAgain = inject(SignInAgain);
    onAppEvent('UpdateBurgerMenuCounter', () => session.updateMenuCounter());
    onAppEvent('numberRefused', () => toasts.showToast('Invalid Mobile Number!'));
    inject(Credentials).renew = () => signInAgain.ask();
    const unsaved = inject(UnsavedEntries);
    followDay();
    followOtherTabs();
    ignoreStrayKeys();
    letTextsBeCopied();
    warnBeforeUnload(() => unsaved.warning().length > 0);
    onBackPress(() => backButton.press(() => this.goBack()));
    afterNextRender(() => void this.initializeApp());
    effect(() => {
      if (this.user.USERNAME() || this.admin.isSignedIn()) this.wantsMenu.set(true);
    });
    effect(() => {
      if (environment.prefetchScreens)
        this.prefetchScreens(this.user.DESIGNATION(), session.roleAccessData()).catch(() => undefined);
    });
    effect(() => {
      if (this.navigation.showing() && this.admin.isSignedIn()) void this.admin.read();
    });
  }

  private async initializeApp(): Promise<void> {
    this.navigation.attach(this.nav().nativeElement as HTMLIonNavElement);
    if (environment.automation) this.letTestsIn();
    await this.navigation.push('LoginPage');
    void showApp();
    void untilLoaded(() => import('./side-menu/side-menu.component')).then((menu) =>
      this.sideMenu.set(menu.SideMenuComponent),
    );
    const linked = DEEP_LINKS.get(location.hash);
    if (linked) await this.navigation.push(linked);
  }

  private letTestsIn(): void {
    Object.assign(window, {
      zivavNavigation: this.navigation,
      zivavAdminUser: this.admin,
      zivavPopovers: async () =>
        this.injector.get((await import('@services/openers/popover.service')).PopoverService),
    });
  }

  /** Downloads the user's screens ahead. With a side menu, the role access must be known first. */
  private async prefetchScreens(designation: string, roleAccess?: RoleAccessData): Promise<void> {
    const isAtDesk = firstScreenOf(designation)?.hasMenu === false;
    const isAdmin = this.admin.isSignedIn();
    if (!isAtDesk && !isAdmin && !roleAccess) return;
    const prefetch = this.injector.get((await untilLoaded(() => import('./prefetch'))).Prefetch);
    if (isAdmin) return prefetch.forAdministrator();
    await (isAtDesk ? prefetch.forDesk() : prefetch.forMenu(designation, roleAccess ?? {}));
  }

  /** What Back does on a screen that has no action of its own. */
  private goBack(): void {
    const screen = this.navigation.showing()?.name;
    if (screen === 'DashboardPage') void this.logout.logoutConfirm();
    else if (screen === 'LoginPage') this.outside.exitApp();
    else void this.navigation.pop();
  }
}
