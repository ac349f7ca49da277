import { Capacitor, registerPlugin } from '@capacitor/core';
import { environment } from '../settings/environment';
import { isIos } from './platform';

export interface PushMessage {
  data: Partial<Record<string, string>>;
  /** Whether the message launched the app, where the service says so. */
  coldstart?: boolean;
}

interface PushListener {
  token(token: string): void;
  message(message: PushMessage): void;
}

interface PushChannel {
  requestToken(): Promise<void>;
}

export function openPushChannel(listener: PushListener): Promise<PushChannel> {
  return Capacitor.isPluginAvailable('FirebaseMessaging') ? phoneChannel(listener) : browserChannel(listener);
}

/** A browser hears its messages as server-sent events, while the app is open. It has no token. */
function browserChannel(listener: PushListener): Promise<PushChannel> {
  if (environment.browserPushServiceURL) {
    const events = new EventSource(environment.browserPushServiceURL);
    events.onmessage = ({ data }: MessageEvent<string>) => listener.message(JSON.parse(data) as PushMessage);
  }
  return Promise.resolve({ requestToken: () => Promise.resolve() });
}

/** The few members of the messaging plugin that are used. Its own script would bring a web SDK along. */
interface Messaging {
  checkPermissions(): Promise<{ receive: string }>;
  requestPermissions(): Promise<unknown>;
  getToken(): Promise<{ token: string }>;
  addListener(event: 'tokenReceived', handler: (event: { token: string }) => void): Promise<unknown>;
  addListener(
    event: 'notificationActionPerformed' | 'notificationReceived',
    handler: (event: Delivery) => void,
  ): Promise<unknown>;
}

interface Delivery {
  notification: { data?: PushMessage['data'] };
}

const LAUNCH_WINDOW = 2000;

async function phoneChannel(listener: PushListener): Promise<PushChannel> {
  const messaging = registerPlugin<Messaging>('FirebaseMessaging');
  await messaging.addListener('tokenReceived', ({ token }) => listener.token(token));
  // The plugin holds back the message that launched the app, and hands it over as soon as somebody listens.
  const launchEnds = Date.now() + LAUNCH_WINDOW;
  const deliver = ({ notification }: Delivery) =>
    listener.message({
      data: notification.data ?? {},
      coldstart: isIos ? undefined : Date.now() < launchEnds,
    });
  await messaging.addListener('notificationActionPerformed', deliver);
  // Android shows no banner while the app is in front.
  if (!isIos) await messaging.addListener('notificationReceived', deliver);
  return {
    async requestToken() {
      if (!isIos && !environment.pushSenderID) return;
      // A refusal only silences the banners; the token is still wanted.
      if ((await messaging.checkPermissions()).receive !== 'granted') await messaging.requestPermissions();
      listener.token((await messaging.getToken()).token);
    },
  };
}
