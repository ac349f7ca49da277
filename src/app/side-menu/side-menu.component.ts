import { Component, computed, effect, ElementRef, inject, input, untracked, viewChild } from '@angular/core';
import { SelectComponent } from '@components/ui/form/select.component';
import { IconComponent } from '@components/ui/icon/icon.component';
import { MENU_EDGE, onSwipe } from '@components/ui/segments/swipe-tabs.directive';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonMenu } from '@ionic/angular/ion-menu';
import { DeviceStorage } from '@services/device/device-storage';
import { isIos, isPlatformNative } from '@services/device/platform';
import { Navigation } from '@services/navigation/navigation';
import { AdminUser } from '@services/session/admin-user';
import { Session } from '@services/session/session';
import { UserService } from '@services/session/user.service';
import { isAdminApp } from '@services/settings/environment';
import { Overlays } from '@services/views/overlays';
import { Logout } from '../logout';
import { type DealerSelection, DealerSelectionPopoverPage } from './dealer-selection-popover.component';
import { ADMIN_MENU, getMenuList, type MenuItem, WITHOUT_MENU } from './menu';

@Component({
  selector: 'app-side-menu',
  imports: [IconComponent, IonMenu, LoadFailedComponent, SelectComponent],
  templateUrl: './side-menu.component.html',
  styleUrl: './side-menu.component.css',
})
export class SideMenuComponent {
  readonly enabled = input.required<boolean>();

  private readonly menu = viewChild.required(IonMenu);
  protected readonly session = inject(Session);
  private readonly storage = inject(DeviceStorage);
  private readonly overlays = inject(Overlays);
  private readonly logout = inject(Logout);

  /** The menu follows a finger there. */
  protected readonly isIos = isIos;
  protected readonly navigation = inject(Navigation);
  protected readonly user = inject(UserService);
  protected readonly counters = this.session.counters;
  protected readonly admin = isAdminApp ? inject(AdminUser) : undefined;
  protected readonly isOff = computed(
    () => !this.enabled() || WITHOUT_MENU.includes(this.navigation.showing()?.name),
  );
  protected readonly current = computed(() =>
    isAdminApp ? this.navigation.showing()?.name : this.navigation.activePage(),
  );
  protected readonly menuNames = computed(() => {
    if (isAdminApp) return ADMIN_MENU;
    const roleAccess = this.session.roleAccessData();
    return roleAccess ? getMenuList(this.user.DESIGNATION(), roleAccess, isPlatformNative) : [];
  });

  /** Whether the menu is about to close. It takes no more taps then, and closes as soon as it has slid in. */
  protected isLeaving = false;
  /** The dealer for whom each older screen was opened, before a dealer switch. */
  private readonly dealers = new WeakMap<EventTarget, string>();

  constructor() {
    // Android cancels a touch that it takes for its own Back, so that swipe doesn't move the menu.
    if (!isIos) {
      const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
      onSwipe(host, (direction) => direction < 0 && void this.close());
      onSwipe(document.getElementById('screens')!, (direction, { clientX }) => {
        if (direction > 0 && clientX <= MENU_EDGE && !this.isOff()) void this.menu().open();
      });
    }
    // Back can lead to a screen that was opened for another dealer. What it reads and opens must be that dealer's too.
    const follow = ({ target }: Event) => {
      const dealer = target ? this.dealers.get(target) : undefined;
      if (dealer !== undefined && dealer !== this.user.DEALER_CODE()) this.workFor(dealer);
    };
    addEventListener('ionViewWillEnter', follow, { capture: true });
    // A push message can change the screen under the open menu.
    effect(() => {
      this.navigation.showing();
      untracked(() => void this.close());
    });
  }

  protected navigatePage({ component }: MenuItem): void {
    if (this.isLeaving) return;
    void this.close();
    void this.navigation.openArea(component);
  }

  protected logoutConfirm(): void {
    void this.logout.logoutConfirm(() => this.close());
  }

  protected async openDealerModal(anchor: Event): Promise<void> {
    const choice = await this.overlays.present<DealerSelection>(DealerSelectionPopoverPage, {
      kind: 'popover',
      label: 'Select Dealer',
      cssClass: 'dealer-popover',
      anchor,
    });
    if (choice?.from === 'submit') this.switchDealer(choice.value);
  }

  /** Screens read the dealer when they are created, so the current area is opened anew. */
  protected switchDealer(DEALER_CODE: string): void {
    for (const screen of document.querySelectorAll('[data-screen]:not([data-screen=LoginPage])'))
      if (!this.dealers.has(screen)) this.dealers.set(screen, this.user.DEALER_CODE());
    this.workFor(DEALER_CODE);
    void this.close();
    const area = this.navigation.activePage();
    if (area) void this.navigation.openArea(area);
  }

  private workFor(DEALER_CODE: string): void {
    this.user.setDealer(DEALER_CODE);
    void this.storage.set({ DEALER_CODE });
    void this.session.updateMenuCounter();
  }

  protected async close(): Promise<void> {
    this.isLeaving = true;
    // Closing a menu that is closed already would still take the focus from a field.
    if (await this.menu().isOpen()) await this.menu().close();
  }
}
