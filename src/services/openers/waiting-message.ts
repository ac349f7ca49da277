import { inject, Injectable } from '@angular/core';
import { DeviceStorage } from '../device/device-storage';
import { Notifications } from '../records/home/notifications';
import { NotifiedLeads } from './notified-leads';
import type { RouterProfile } from './stage-router';

const KEY = 'hasBackgroundNotification';

/** What a push message says about its lead. */
export interface PushPayload {
  CURRENT_STAGE: string;
  SITE_ID: string;
  AGENT_CODE: string;
  NOTIFICATION_ID: string;
}

/** Keeps the push message that launched the app, or came before the sign-in, until its lead can be opened. */
@Injectable({ providedIn: 'root' })
export class WaitingMessage {
  private readonly storage = inject(DeviceStorage);
  private readonly notifications = inject(Notifications);
  private readonly leads = inject(NotifiedLeads);

  keep(message: PushPayload): Promise<void> {
    return this.storage.set({ [KEY]: JSON.stringify({ message }) });
  }

  /** Opens the lead of the message, if there is one, and forgets the message. */
  async open(profile: RouterProfile): Promise<void> {
    const stored = await this.storage.get(KEY);
    if (!stored) return;
    void this.storage.remove(KEY);
    const { message } = JSON.parse(stored) as { message: PushPayload };
    this.notifications.makeRead(message.NOTIFICATION_ID);
    await this.leads.open(profile, message);
  }
}
