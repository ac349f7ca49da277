import { inject, Injectable } from '@angular/core';
import { isIos } from '@services/device/platform';
import { openPushChannel, type PushMessage } from '@services/device/push-channel';
import { Navigation } from '@services/navigation/navigation';
import { Notifications } from '@services/records/home/notifications';
import { NotifiedLeads } from '@services/records/home/notified-leads';
import { WaitingMessage } from '@services/records/home/waiting-message';
import type { PushPayload } from '@services/session/sign-in';
import { Session } from '@services/session/session';
import { UserService } from '@services/session/user.service';

function payloadOf({ data }: PushMessage): PushPayload {
  const field = (name: string) => (isIos ? data[`gcm.notification.${name}`] : undefined) ?? data[name] ?? '';
  return {
    CURRENT_STAGE: field('CURRENT_STAGE'),
    SITE_ID: field('SITE_ID'),
    AGENT_CODE: field('AGENT_CODE'),
    NOTIFICATION_ID: field('NOTIFICATION_ID'),
  };
}

/** Every push message names a lead, and opens it. */
@Injectable({ providedIn: 'root' })
export class PushMessages {
  private readonly session = inject(Session);
  private readonly user = inject(UserService);
  private readonly navigation = inject(Navigation);
  private readonly waiting = inject(WaitingMessage);
  private readonly leads = inject(NotifiedLeads);
  private readonly notifications = inject(Notifications);

  /** Opened once for the app's run, or each message would open its lead once per login screen. */
  private readonly channel = openPushChannel({
    token: (token) => (this.session.deviceToken = token),
    message: (message) => this.handlePushNotification(message),
  });

  /** Asks for the device's token. Without one the app works all the same. */
  async register(): Promise<void> {
    try {
      await (await this.channel).requestToken();
    } catch (error) {
      console.warn(isIos ? 'ERROR: getting notification token' : 'Error with Push plugin', error);
    }
  }

  private handlePushNotification(message: PushMessage): void {
    const payload = payloadOf(message);
    // Back can lead to the login without a logout.
    const isSignedIn = !!this.user.USERNAME() && this.navigation.showing()?.name !== 'LoginPage';
    // iOS doesn't say whether a message launched the app.
    if (!isSignedIn || (message.coldstart ?? !isIos)) return void this.waiting.keep(payload);
    this.notifications.makeRead(payload.NOTIFICATION_ID);
    void this.leads.open('push', payload);
  }
}
