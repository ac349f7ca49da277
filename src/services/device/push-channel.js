import { Capacitor, registerPlugin } from '@capacitor/core';
import { environment } from '../settings/environment';
import { isIos } from './platform';
export function openPushChannel(listener) {
    return Capacitor.isPluginAvailable('FirebaseMessaging') ? phoneChannel(listener) : browserChannel(listener);
}
/** A browser hears its messages as server-sent events, while the app is open. It has no token. */
function browserChannel(listener) {
    if (environment.browserPushServiceURL) {
        const events = new EventSource(environment.browserPushServiceURL);
        events.onmessage = ({ data }) => listener.message(JSON.parse(data));
    }
    return Promise.resolve({ requestToken: () => Promise.resolve() });
}
const LAUNCH_WINDOW = 2000;
async function phoneChannel(listener) {
    const messaging = registerPlugin('FirebaseMessaging');
    await messaging.addListener('tokenReceived', ({ token }) => listener.token(token));
    // The plugin holds back the message that launched the app, and hands it over as soon as somebody listens.
    const launchEnds = Date.now() + LAUNCH_WINDOW;
    const deliver = ({ notification }) => listener.message({
        data: notification.data ?? {},
        coldstart: isIos ? undefined : Date.now() < launchEnds,
    });
    await messaging.addListener('notificationActionPerformed', deliver);
    // Android shows no banner while the app is in front.
    if (!isIos)
        await messaging.addListener('notificationReceived', deliver);
    return {
        async requestToken() {
            if (!isIos && !environment.pushSenderID)
                return;
            // A refusal only silences the banners; the token is still wanted.
            if ((await messaging.checkPermissions()).receive !== 'granted')
                await messaging.requestPermissions();
            listener.token((await messaging.getToken()).token);
        },
    };
}
