import { inject, Injectable } from '@angular/core';
import { DeviceStorage } from '../../device/device-storage';
import type { RouterProfile } from '../leads/stage-router';
import { Notifications } from './notifications';
import { NotifiedLeads } from './notified-leads';

const KEY = 'hasBackgroundNotification';

/** What a push message says about its lead. */
export interface PushPayload {
  CURRENT_STAGE: string;
  SITE_ID: string;
  AGENT_CODE: string;
  NOTIFICATION_ID: string;
}

/** The push message that launched the app, or came before anybody had signed in. */
@Injectable({ providedIn: 'root' })
export class WaitingMessage {
  private readonly storage = inject(DeviceStorage);
  private readonly notifications = inject(Notifications);
  private readonly leads = inject(NotifiedLeads);

  keep(message: PushPayload): Promise<void> {
    return this.storage.set({ [KEY]: JSON.stringify({ message }) });
  }

  /** Opens its lead, once. */
  async open(profile: RouterProfile): Promise<void> {
    const stored = await this.storage.get(KEY);
    if (!stored) return;
    void this.storage.remove(KEY);
    const { message } = JSON.parse(stored) as { message: PushPayload };
    this.notifications.makeRead(message.NOTIFICATION_ID);
    await this.leads.open(profile, message);
  }
}
