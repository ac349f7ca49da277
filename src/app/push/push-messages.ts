import { effect, inject, Injectable, untracked } from '@angular/core';
import { isIos } from '@services/device/platform';
import { openPushChannel, type PushMessage } from '@services/device/push-channel';
import { Toasts } from '@services/feedback/toasts';
import { BackButton } from '@services/navigation/back-button';
import { Navigation } from '@services/navigation/navigation';
import { NotifiedLeads } from '@services/openers/notified-leads';
import { type PushPayload, WaitingMessage } from '@services/openers/waiting-message';
import { Notifications } from '@services/records/home/notifications';
import { Leads } from '@services/records/leads/leads';
import { Session } from '@services/session/session';
import { UserService } from '@services/session/user.service';
import { textOf } from '@services/values/held';
import { siteName } from '@services/views/open-view';
import { OpenViews } from '@services/views/open-views';
import { Overlays } from '@services/views/overlays';
import { UnsavedEntries } from '@services/views/unsaved-entries';
import { Changes } from '@services/writes/changes';

function payloadOf({ data }: PushMessage): PushPayload {
  const field = (name: string) =>
    textOf((isIos ? data[`gcm.notification.${name}`] : undefined) ?? data[name]);
  return {
    CURRENT_STAGE: field('CURRENT_STAGE'),
    SITE_ID: field('SITE_ID'),
    AGENT_CODE: field('AGENT_CODE'),
    NOTIFICATION_ID: field('NOTIFICATION_ID'),
  };
}

/** The fields in which people type. */
const TEXT_BOXES = 'textarea, input:not([type=checkbox], [type=radio], [type=file])';

const NEWS = 'There is news about this lead.';

/**
 * Opens the lead that a push message names. While the user is typing or an overlay is open, a toast only
 * offers it: otherwise the next letters would be lost, and the overlay would stand above another lead.
 */
@Injectable({ providedIn: 'root' })
export class PushMessages {
  private readonly session = inject(Session);
  private readonly user = inject(UserService);
  private readonly navigation = inject(Navigation);
  private readonly waiting = inject(WaitingMessage);
  private readonly leads = inject(NotifiedLeads);
  private readonly records = inject(Leads);
  private readonly notifications = inject(Notifications);
  private readonly backButton = inject(BackButton);
  private readonly overlays = inject(Overlays);
  private readonly toasts = inject(Toasts);
  private readonly unsaved = inject(UnsavedEntries);
  private readonly views = inject(OpenViews);
  private readonly changes = inject(Changes);

  /** Opened only once. Otherwise a message would open its lead once for each login screen. */
  private readonly channel = openPushChannel({
    token: (token) => (this.session.deviceToken = token),
    message: (message) => this.handlePushNotification(message),
  });

  constructor() {
    // Removes the offer of a lead when the user logs out, since it isn't meant for the next one.
    effect(() => this.user.USERNAME() || untracked(() => this.toasts.withdrawOffer()));
  }

  /** Asks for the device's token. The app also works without one. */
  async register(otherQuestion?: Promise<void>): Promise<void> {
    try {
      await (await this.channel).requestToken(otherQuestion);
    } catch (error) {
      console.warn(isIos ? 'ERROR: getting notification token' : 'Error with Push plugin', error);
    }
  }

  private handlePushNotification(message: PushMessage): void {
    const payload = payloadOf(message);
    // Back can lead to the login screen without a logout. Nobody counts as signed in there.
    const isSignedIn = !!this.user.USERNAME() && this.navigation.showing()?.name !== 'LoginPage';
    // iOS doesn't say whether a message launched the app, so there none counts as such.
    if (!isSignedIn || (message.coldstart ?? !isIos)) return void this.waiting.keep(payload);
    if (this.isInSight(payload)) this.showNews(payload);
    else if (message.isTapped) void this.open(payload);
    else if (this.isBusy()) void this.offer(payload);
    else this.openUnlessBusy(payload);
  }

  private isInSight({ SITE_ID }: PushPayload): boolean {
    return textOf(this.views.top()?.site()?.SITE_ID) === SITE_ID;
  }

  private isBusy(): boolean {
    const view = this.views.top();
    const isTyping = !!document.activeElement?.matches(TEXT_BOXES);
    return isTyping || this.overlays.opened.length > 0 || (!!view && this.unsaved.areIn(view));
  }

  /** Reads the lead on the screen again. A second copy of its screen would hide what has been typed. */
  private showNews({ NOTIFICATION_ID }: PushPayload): void {
    this.notifications.makeRead(NOTIFICATION_ID);
    this.toasts.showToast(NEWS);
    this.changes.readInSight();
  }

  private openUnlessBusy(payload: PushPayload): void {
    this.notifications.makeRead(payload.NOTIFICATION_ID);
    void this.leads.open('push', payload, () => {
      if (this.isBusy()) void this.offer(payload);
      return !this.isBusy();
    });
  }

  private async offer(payload: PushPayload): Promise<void> {
    const { SITE_ID, AGENT_CODE } = payload;
    const lead = await this.records.loadLead(SITE_ID, AGENT_CODE).catch(() => undefined);
    if (this.user.USERNAME()) this.toasts.offer(NEWS, siteName(lead ?? payload), () => this.open(payload));
  }

  private async open(payload: PushPayload): Promise<void> {
    if (!(await this.backButton.leaveOverlays())) return;
    this.toasts.withdrawOffer();
    // The user may have opened the lead from a list before taking the offer.
    if (this.isInSight(payload)) return this.showNews(payload);
    this.notifications.makeRead(payload.NOTIFICATION_ID);
    await this.leads.open('push', payload);
  }
}
