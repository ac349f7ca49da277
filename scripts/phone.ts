// Generates or updates the Android and iOS projects. They aren't committed, so this adds all that they need.
import './build.ts';
import { cpSync, existsSync, globSync, readFileSync, writeFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';
import { run } from './run.ts';

/** Puts each entry before the file's last `anchor`, unless the file already has the entry's key. */
function addTo(path: string, anchor: string, entries: Record<string, string>): void {
  const text = readFileSync(path, 'utf8');
  const position = text.lastIndexOf(anchor);
  if (position < 0) throw new Error(`${path} has no ${anchor}`);
  const missing = Object.entries(entries).flatMap(([key, entry]) => (text.includes(key) ? [] : `${entry}\n`));
  writeFileSync(path, text.slice(0, position) + missing.join('') + text.slice(position));
}

const mapValues = (entries: Record<string, string>, write: (key: string, value: string) => string) =>
  Object.fromEntries(Object.entries(entries).map(([key, value]) => [key, write(key, value)]));

const ANDROID_PERMISSIONS = {
  ACCESS_COARSE_LOCATION: '',
  ACCESS_FINE_LOCATION: '',
  POST_NOTIFICATIONS: '',
  // Later versions of Android let an app use its own downloads, and the picture chooser, without asking.
  READ_EXTERNAL_STORAGE: 'android:maxSdkVersion="32" ',
  WRITE_EXTERNAL_STORAGE: 'android:maxSdkVersion="29" ',
};

const ANDROID_PUSH = {
  default_notification_icon: '@drawable/zivav',
  default_notification_color: '@color/push_icon',
};

const ANDROID_START = {
  'google.message_id': `        // Android hands over the message that has launched the app again when somebody comes back to it later.
        boolean isReturn = (getIntent().getFlags() & android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0;
        if (savedInstanceState != null || isReturn) getIntent().removeExtra("google.message_id");`,
};

const LOCATION_USE = 'Zivav records where a site is and shows the route to it.';

const IOS_INFO = {
  NSCameraUsageDescription: '<string>Zivav takes pictures of the site and of documents.</string>',
  // The file chooser also offers to take a video. Without this text, iOS would then end the app.
  NSMicrophoneUsageDescription: '<string>Zivav records sound with the videos that you take.</string>',
  NSPhotoLibraryUsageDescription: '<string>Zivav attaches the pictures that you choose to a lead.</string>',
  NSPhotoLibraryAddUsageDescription:
    '<string>Zivav keeps the pictures that you take, also those that could not be sent.</string>',
  NSLocationWhenInUseUsageDescription: `<string>${LOCATION_USE}</string>`,
  NSLocationAlwaysAndWhenInUseUsageDescription: `<string>${LOCATION_USE}</string>`,
  // With these two, the Files app shows what was downloaded.
  UIFileSharingEnabled: '<true/>',
  LSSupportsOpeningDocumentsInPlace: '<true/>',
  UIBackgroundModes: '<array><string>remote-notification</string></array>',
  // The app has no dark mode. In the phone's own, the clock would be white on the app's white header.
  UIUserInterfaceStyle: '<string>Light</string>',
};

const IOS_PUSH = {
  didRegisterForRemoteNotificationsWithDeviceToken: `
    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken token: Data) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: token)
    }`,
  didFailToRegisterForRemoteNotificationsWithError: `
    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }`,
};

const complete: Record<string, (() => void) | undefined> = {
  android() {
    const manifest = 'android/app/src/main/AndroidManifest.xml';
    const permission = (name: string, limit: string) =>
      `    <uses-permission android:name="android.permission.${name}" ${limit}/>`;
    const pushSetting = (name: string, resource: string) =>
      `        <meta-data android:name="com.google.firebase.messaging.${name}" android:resource="${resource}" />`;
    addTo(manifest, '</manifest>', mapValues(ANDROID_PERMISSIONS, permission));
    addTo(manifest, '    </application>', mapValues(ANDROID_PUSH, pushSetting));
    // The folder of this file is named after the `appId`.
    const [activity = 'MainActivity.java'] = globSync('android/app/src/main/java/**/MainActivity.java');
    addTo(activity, '        super.onCreate', ANDROID_START);
    cpSync('phone/android/res', 'android/app/src/main/res', { recursive: true });
  },
  ios() {
    addTo(
      'ios/App/App/Info.plist',
      '</dict>',
      mapValues(IOS_INFO, (key, value) => `\t<key>${key}</key>\n\t${value}`),
    );
    addTo('ios/App/App/AppDelegate.swift', '}', IOS_PUSH);
    // The oldest version of iOS whose web view supports all that the build uses.
    const project = 'ios/App/App.xcodeproj/project.pbxproj';
    const text = readFileSync(project, 'utf8');
    writeFileSync(project, text.replace(/(?<=IPHONEOS_DEPLOYMENT_TARGET = )[\d.]+/g, '17.0'));
  },
};

/**
 * The names of the addresses that nobody has set. In an installed app, their defaults lead back into the app
 * itself, or nowhere.
 */
async function namesOfUnsetAddresses(): Promise<string[]> {
  const page = { window: {}, location: new URL('https://localhost') };
  runInNewContext(readFileSync('public/settings.js', 'utf8'), page);
  Object.assign(globalThis, page);
  const { environment } = await import('../src/services/settings/environment.ts');
  // A phone needs neither of these: it gets its push messages in another way, and has the logo.
  const { browserPushServiceURL, zivavLogoURL, ...addresses } = environment;
  return Object.entries(addresses).flatMap(([name, value]) =>
    /\blocalhost\b|[.]example\b/.test(JSON.stringify(value)) ? [name] : [],
  );
}

const asked = process.argv.slice(2);
for (const platform of asked.length ? asked : Object.keys(complete)) {
  const finish = complete[platform];
  if (!finish) throw new Error(`No platform "${platform}": give android, ios, or nothing for both`);
  run(`cap ${existsSync(platform) ? 'sync' : 'add'} ${platform}`);
  finish();
}

const unset = await namesOfUnsetAddresses();
if (unset.length)
  console.warn(`\nThe installed app lacks these addresses of public/settings.js: ${unset.join(', ')}.`);
