import { Capacitor, registerPlugin } from '@capacitor/core';
import { environment } from '../settings/environment';
import { isIos } from './platform';

export interface PushMessage {
  data: Partial<Record<string, string>>;
  /** Whether the message launched the app. An iPhone doesn't tell. */
  coldstart?: boolean;
  /** Whether the user has tapped the message. */
  isTapped?: boolean;
}

interface PushListener {
  token(token: string): void;
  message(message: PushMessage): void;
}

interface PushChannel {
  /**
   * Fetches the token, and asks whether messages may be shown. Android asks that only after the user has
   * answered `otherQuestion`.
   */
  requestToken(otherQuestion?: Promise<void>): Promise<void>;
}

export function openPushChannel(listener: PushListener): Promise<PushChannel> {
  return Capacitor.isPluginAvailable('FirebaseMessaging') ? phoneChannel(listener) : browserChannel(listener);
}

/** Milliseconds until a channel that was closed is opened again. */
const REOPEN = 10_000;

/** In a browser, messages come as server-sent events while the app is open. There is no token. */
function browserChannel(listener: PushListener): Promise<PushChannel> {
  const open = () => {
    const events = new EventSource(environment.browserPushServiceURL);
    events.onmessage = ({ data }: MessageEvent<string>) => listener.message(JSON.parse(data) as PushMessage);
    // After a lost connection the browser connects again by itself, but not after an error page.
    events.onerror = () => events.readyState === EventSource.CLOSED && setTimeout(open, REOPEN);
  };
  if (environment.browserPushServiceURL) open();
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
  // The plugin keeps the message that launched the app, and delivers it as soon as there is a listener. So a
  // message that comes right now counts as that one.
  const launchEnds = Date.now() + LAUNCH_WINDOW;
  const deliver = ({ notification }: Delivery, isTapped: boolean) =>
    listener.message({
      data: notification.data ?? {},
      coldstart: isIos ? undefined : Date.now() < launchEnds,
      isTapped,
    });
  await messaging.addListener('notificationActionPerformed', (event) => deliver(event, true));
  // While the app is in front, Android shows no banner, so the app handles the message itself.
  if (!isIos) await messaging.addListener('notificationReceived', (event) => deliver(event, false));
  // If the user refuses, only the banners are missing. The token is needed all the same.
  const askForBanners = async () => {
    if ((await messaging.checkPermissions()).receive !== 'granted') await messaging.requestPermissions();
  };
  return {
    async requestToken(otherQuestion) {
      if (!isIos && !environment.pushSenderID) return;
      if (isIos) await askForBanners();
      listener.token((await messaging.getToken()).token);
      // Android drops a question for a permission while another one is open.
      if (!isIos) await otherQuestion?.then(askForBanners);
    },
  };
}
