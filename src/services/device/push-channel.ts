import { Capacitor, registerPlugin } from '@capacitor/core';
import { environment } from '../settings/environment';
import { isIos } from './platform';

export interface PushMessage {
  data: Partial<Record<string, string>>;
  /** Whether the message launched the app, where the service says so. */
  coldstart?: boolean;
  /** Whether somebody has tapped it. */
  isTapped?: boolean;
}

interface PushListener {
  token(token: string): void;
  message(message: PushMessage): void;
}

interface PushChannel {
  /** Asks whether messages may be shown, once the person has answered the `otherQuestion`. */
  requestToken(otherQuestion?: Promise<void>): Promise<void>;
}

export function openPushChannel(listener: PushListener): Promise<PushChannel> {
  return Capacitor.isPluginAvailable('FirebaseMessaging') ? phoneChannel(listener) : browserChannel(listener);
}

/** Milliseconds. */
const REOPEN = 10_000;

/** A browser hears its messages as server-sent events, while the app is open. It has no token. */
function browserChannel(listener: PushListener): Promise<PushChannel> {
  const open = () => {
    const events = new EventSource(environment.browserPushServiceURL);
    events.onmessage = ({ data }: MessageEvent<string>) => listener.message(JSON.parse(data) as PushMessage);
    // After a lost line the browser connects again by itself, but not after an error page.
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
  // The plugin holds back the message that launched the app, and hands it over as soon as somebody listens.
  const launchEnds = Date.now() + LAUNCH_WINDOW;
  const deliver = ({ notification }: Delivery, isTapped: boolean) =>
    listener.message({
      data: notification.data ?? {},
      coldstart: isIos ? undefined : Date.now() < launchEnds,
      isTapped,
    });
  await messaging.addListener('notificationActionPerformed', (event) => deliver(event, true));
  // Android shows no banner while the app is in front.
  if (!isIos) await messaging.addListener('notificationReceived', (event) => deliver(event, false));
  // A refusal only silences the banners; the token is wanted all the same.
  const askForBanners = async () => {
    if ((await messaging.checkPermissions()).receive !== 'granted') await messaging.requestPermissions();
  };
  return {
    async requestToken(otherQuestion) {
      if (!isIos && !environment.pushSenderID) return;
      if (isIos) await askForBanners();
      listener.token((await messaging.getToken()).token);
      // Android drops a question that comes while another one is open.
      if (!isIos) await otherQuestion?.then(askForBanners);
    },
  };
}
