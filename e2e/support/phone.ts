import { globSync, readFileSync } from 'node:fs';
import packages from '../../package.json' with { type: 'json' };

type Phone = 'android' | 'ios';

declare global {
  interface Window {
    /** The simulated phone: the calls that it has got, and its answers, by the name of the call. */
    phone: {
      calls: { name: string; options: Record<string, unknown> }[];
      answers: Record<string, (options: Record<string, string>) => unknown>;
    };
    Capacitor: { fromNative(result: object): void };
  }
}

const CODE = {
  android: {
    files: 'android/src/main/**/*.{java,kt}',
    name: /@CapacitorPlugin\([^]*?name = "(\w+)"/,
    methods: /@PluginMethod\b[^]*?(?:void|fun) (\w+)\(/g,
  },
  ios: {
    files: 'ios/**/*Plugin*.swift',
    name: /jsName = "(\w+)"/,
    methods: /(?:CAPPluginMethod\(name: "|#selector\()(\w+)/g,
  },
};

const INHERITED = ['checkPermissions', 'requestPermissions', 'removeAllListeners'];

/** The methods that each plugin offers to the app, read from the plugin's own code for that phone. */
function offers(phone: Phone) {
  const { files, name, methods } = CODE[phone];
  const folders = Object.keys(packages.dependencies).filter((folder) => folder.includes('capacitor'));
  const plugins = folders.flatMap((folder) => globSync(`node_modules/${folder}/${files}`));
  return plugins.flatMap((path) => {
    const code = readFileSync(path, 'utf8');
    const plugin = name.exec(code)?.[1];
    const own = [...code.matchAll(methods)].map((match) => match[1]!);
    const promised = [...new Set([...own, ...INHERITED])].map((method) => ({
      name: method,
      rtype: 'promise',
    }));
    return plugin ? [{ name: plugin, methods: [...promised, { name: 'addListener' }] }] : [];
  });
}

/** Plays the phone's own code. Runs in the page, before the bridge that calls that code. */
function beThePhone(phone: Phone): void {
  interface Call {
    callbackId: string;
    pluginId: string;
    methodName: string;
    options: Record<string, string>;
  }
  const calls: Window['phone']['calls'] = [];
  const stored = new Map<unknown, string | undefined>();
  const answers: Window['phone']['answers'] = {
    'Preferences.get': ({ key }) => ({ value: stored.get(key) ?? null }),
    'Preferences.set': ({ key, value }) => void stored.set(key, value),
    'Preferences.remove': ({ key }) => void stored.delete(key),
    'SecureStorage.internalGetItem': ({ prefixedKey }) => ({ data: stored.get(prefixedKey) ?? null }),
    'SecureStorage.internalSetItem': ({ prefixedKey, data }) => void stored.set(prefixedKey, data),
    'Filesystem.writeFile': ({ path }) => ({ uri: `file:///${path}` }),
    'FirebaseMessaging.getToken': () => ({ token: 'push-token' }),
  };
  const answer = async ({ callbackId, pluginId, methodName, options }: Call) => {
    if (methodName === 'addListener') return;
    const name = `${pluginId}.${methodName}`;
    calls.push({ name, options });
    try {
      const data = (await answers[name]?.(options)) ?? {};
      window.Capacitor.fromNative({ callbackId, success: true, data });
    } catch (error) {
      window.Capacitor.fromNative({ callbackId, success: false, error });
    }
  };
  window.phone = { calls, answers };
  const bridge = {
    postMessage: (call: Call | string) =>
      answer(typeof call === 'string' ? (JSON.parse(call) as Call) : call),
  };
  Object.assign(
    window,
    phone === 'ios' ? { webkit: { messageHandlers: { bridge } } } : { androidBridge: bridge },
  );
}

/**
 * The script that turns a page into the installed app: Capacitor's own bridge, and the methods that the
 * plugins offer on that phone. So a call that the phone doesn't know fails here too.
 */
export function installedOn(phone: Phone): string {
  const [bridge = ''] = globSync(`node_modules/@capacitor/${phone}/**/native-bridge.js`);
  return [
    `(${beThePhone.toString()})(${JSON.stringify(phone)});`,
    'Capacitor = { Plugins: {} };',
    readFileSync(bridge, 'utf8'),
    `Capacitor.PluginHeaders = ${JSON.stringify(offers(phone))};`,
  ].join('\n');
}
