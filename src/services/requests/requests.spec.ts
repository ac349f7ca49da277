import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DeviceStorage } from '../device/device-storage';
import { SecureStore } from '../device/secure-store';
import { environment } from '../settings/environment';
import { ApiEndpoints } from './api-endpoints';
import { HttpHelper } from './http-helper';
import { LoginApiProvider } from './older/login-api.provider';
import {
  GenrateOtpProvider,
  GetCreatedLeadsProvider,
  GetTaskTaskHistoryProvider,
} from './older/small-providers';
import { reads } from './paths';
import { send } from './send';
import type { Turn } from './write-path';

const { Zivav_URL: main, Generic_URL: frontLine, vazevaBaseURL: platform } = environment;

const json = { 'Content-Type': 'application/json' };
const asUser = {
  ...json,
  Authorization: 'Basic c2VjcmV0',
  appName: 'ZIVAV',
  appVersion: environment.APP_VERSION,
};
const asApp = { ...json, appId: 'ZIVAV' };
const withToken = { ...asApp, Authorization: 'Bearer access' };
const asUpload = {
  'Access-Control-Allow-Origin': '*',
  enctype: 'multipart/form-data; boundary=----WebKitFormBoundaryuL67FWkv1CA',
};

const network = vi.fn<(url: string, request: RequestInit) => Promise<Response>>();

function answer(text: string, status = 200): void {
  network.mockImplementation(() => Promise.resolve(new Response(text, { status })));
}

function lastSent() {
  const [url, { method, headers, body }] = network.mock.lastCall!;
  return { request: `${method} ${url}`, headers, body };
}

/** Lets every time limit run out at once, so that each request that has one fails. */
function letTimeRunOut() {
  network.mockImplementation((_, { signal }) =>
    signal?.aborted ? Promise.reject(new Error('Aborted')) : Promise.resolve(new Response('"late"')),
  );
  return vi.spyOn(AbortSignal, 'timeout').mockReturnValue(AbortSignal.abort());
}

beforeEach(() => {
  vi.stubGlobal('fetch', network);
  answer('{"SUCCESS":1}');
});

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

describe('the sender', () => {
  const get = () => send({ method: 'GET', url: `${main}lookup?password=secret`, headers: {} });

  it.each([
    ['{"SUCCESS":0}', { SUCCESS: 0 }],
    ['', null],
  ])('hands the reply %j on without judging it', async (text, reply) => {
    answer(text);
    expect(await get()).toEqual(reply);
  });

  it.each([
    [400, '{"USER_DATA":"Locked"}', { error: { USER_DATA: 'Locked' } }],
    [502, '<h1>Bad Gateway</h1>', { error: '<h1>Bad Gateway</h1>' }],
    [405, '', { statusText: 'Method Not Allowed' }],
    [200, '<h1>Sign in to the Wi-Fi</h1>', { error: { text: '<h1>Sign in to the Wi-Fi</h1>' } }],
  ])('fails on status %i with %j', async (status, text, failure) => {
    answer(text, status);
    await expect(get()).rejects.toMatchObject({ status, ...failure });
  });

  it('fails with status 0 without a network, and never repeats the address', async () => {
    network.mockImplementation((url) => Promise.reject(new TypeError(`Failed to fetch ${url}`)));
    const failure = await get().catch((failure: unknown) => failure);
    expect(failure).toMatchObject({ status: 0, error: undefined });
    expect(JSON.stringify(failure) + String(failure)).not.toContain('secret');
  });

  it('goes past the cache for nothing but a second read of the same address', async () => {
    const request = (method: 'GET' | 'POST', url: string) => send({ method, url, headers: {} });
    const { promise: hanging, resolve: release } = Promise.withResolvers<Response>();
    network.mockReturnValueOnce(hanging);
    const first = request('GET', 'one');
    await Promise.all([request('GET', 'one'), request('GET', 'other'), request('POST', 'one')]);
    release(new Response('{}'));
    await first;
    await request('GET', 'one');
    const pastCache = network.mock.calls.slice(-5).map(([, { cache }]) => cache === 'no-store');
    expect(pastCache).toEqual([false, true, false, false, false]);
  });
});

describe('HttpHelper', () => {
  let secrets: Record<string, string>;
  let http: HttpHelper;

  beforeEach(() => {
    secrets = { CREDENTIALS: 'c2VjcmV0', password: 'pw', PELTA_AT: 'access', PELTA_RT: 'refresh' };
    TestBed.configureTestingModule({
      providers: [
        { provide: SecureStore, useValue: { get: (key: string) => Promise.resolve(secrets[key]) } },
        {
          provide: DeviceStorage,
          useValue: { get: (key: string) => Promise.resolve(key === 'PCode' && 'P1') },
        },
      ],
    });
    http = TestBed.inject(HttpHelper);
  });

  const [record, text, form] = [{ A: 1 }, '{"A":1}', new FormData()];

  // prettier-ignore
  const calls: [request: string, call: () => Promise<unknown>, headers: object, body?: unknown][] = [
    [`GET ${main}search?text=a b%26`, () => http.getMethod(reads('search?text=a b%26')), asUser],
    [`POST ${main}/update_zivav_lead`, () => http.postMethod(reads('/update_zivav_lead'), record), asUser, text],
    [`PUT ${main}test_update`, () => http.putMethod(reads('test_update'), record), asUser, text],
    [`POST ${frontLine}GET_COMMENT2`, () => http.postMethodFrontLine(reads('GET_COMMENT2'), record), asUser, text],
    [`POST ${environment.leadManagementUrl}`, () => http.postMethodLeadMgmt(record), json, text],
    [`POST ${environment.zivavStoreImage}`, () => http.postMethodImgUpload(form), asUpload, form],
    [`POST ${platform}login`, () => http.vazevaLogin(), asApp, '{"username":"P1","password":"pw"}'],
    [`POST ${platform}token/refresh`, () => http.tokenRefreshVazeva(), asApp, '{"refreshToken":"refresh"}'],
    [`GET ${platform}api/a`, () => http.getMethodVazeva(reads('api/a')), withToken],
    [`POST ${platform}api/a`, () => http.postMethodVazeva(reads('api/a'), record), withToken, text],
    [`PUT ${platform}api/lock`, () => http.putMethodVazeva(reads('api/lock'), {}), withToken, '{}'],
    [`PUT ${platform}api/finalize`, () => http.putMethodVazeva(reads('api/finalize')), withToken],
    [`DELETE ${platform}api/a`, () => http.deleteMethodVazeva(reads('api/a')), withToken],
  ];

  it.each(calls)('sends %s', async (request, call, headers, body) => {
    expect(await call()).toEqual({ SUCCESS: 1 });
    expect(lastSent()).toEqual({ request, headers, body });
  });

  it('gives the service five minutes to make a file, and one for anything else', async () => {
    const limits = vi.spyOn(AbortSignal, 'timeout');
    await http.postMethod(ApiEndpoints.downloadReport, record);
    await http.getMethod(ApiEndpoints.getUserReportsList('RM'));
    expect(limits.mock.calls).toEqual([[300_000], [60_000]]);
  });

  it('uses a renewed token with the next call', async () => {
    await http.getMethodVazeva(reads('api/a'));
    secrets['PELTA_AT'] = 'renewed';
    await http.getMethodVazeva(reads('api/a'));
    expect(lastSent().headers).toMatchObject({ Authorization: 'Bearer renewed' });
  });
});

describe('the older providers', () => {
  const provider = new LoginApiProvider();
  const leads = new GetCreatedLeadsProvider();
  const file = new Blob(['picture']);

  it.each([
    [`${main}ADD_SITE`, provider.CreateSiteNow],
    [`${frontLine}ADD_COMMENT2`, provider.addSiteNow],
    [`${main}getSite`, leads.getSiteNow],
    [`${frontLine}VERIFY_OTP`, new GenrateOtpProvider().validateOTP],
  ])('post a record, or ready JSON text, to %s', async (url, operation) => {
    for (const body of [{ A: 1 }, '{"A":1}']) {
      expect(await operation(body, 'c2VjcmV0', {} as Turn & void)).toEqual({ SUCCESS: 1 });
      expect(lastSent()).toEqual({ request: `POST ${url}`, headers: asUser, body: '{"A":1}' });
    }
  });

  it('sign in with an empty body', async () => {
    vi.spyOn(console, 'log').mockReturnValue();
    await provider.login('c2VjcmV0');
    const headers = { ...asUser, 'Access-Control-Allow-Origin': '*' };
    expect(lastSent()).toEqual({ request: `POST ${environment.zivavLogin}`, headers, body: '' });
  });

  it.each([
    ['getNotification', false],
    ['getCOmmentsNow', null],
    ['updateQueryStatus', null],
  ] as const)('%s gives %j for a reply of null', async (operation, result) => {
    answer('null');
    expect(await provider[operation]({}, '')).toBe(result);
  });

  it('give a failure as their result', async () => {
    answer('', 405);
    expect(await leads.getSiteNow({}, '')).toMatchObject({ status: 405, statusText: 'Method Not Allowed' });
  });

  it("don't let a reply that is no JSON pass for a stored upload", async () => {
    answer('<h1>Sign in to the Wi-Fi</h1>');
    const result = await provider.uploadFile1('a.jpg', file, 'a', 'folder', 20_000);
    expect(result).toMatchObject({ name: 'SyntaxError' });
    expect(result).not.toHaveProperty('status');
  });

  it('wait a minute, five for a file that the service makes, and an upload as long as it is told', async () => {
    const timeout = letTimeRunOut();
    expect(await provider.getNotification({}, '')).toMatchObject({ name: 'TimeoutError' });
    expect(await provider.uploadFile('a.jpg', file, 'a', 'f', 20_000)).toMatchObject({
      name: 'TimeoutError',
    });
    expect(await leads.getSiteNow({}, '')).toMatchObject({ name: 'TimeoutError' });
    await new GetTaskTaskHistoryProvider().gettaskHistoryDownload({}, '');
    expect(timeout.mock.calls).toEqual([[60_000], [20_000], [60_000], [300_000]]);
  });

  it.each([
    ['zivav/test/2024/03/42/x', () => provider.uploadFile1('a.jpg', file, 'x', '2024/03/42', 1000)],
    ['zivav/test/carpenter/f/x', () => provider.uploadFile('a.jpg', file, 'x', 'f', 1000)],
    ['zivav/test/f/x', () => provider.uploadImg5(undefined, { name: 'a.jpg' }, file, 'x', 'f', 1000)],
  ])('upload to %s', async (fileLoc, upload) => {
    await upload();
    const { request, headers, body } = lastSent();
    expect([request, headers]).toEqual([`POST ${environment.zivavStoreImage}`, asUpload]);
    expect([...(body as FormData)]).toEqual([
      ['fileData', expect.objectContaining({ name: 'a.jpg', size: file.size })],
      ['fileContainer', 'roderero'],
      ['fileLoc', fileLoc],
      ['fileAppData', 'zivav'],
    ]);
  });
});
