import { TestBed } from '@angular/core/testing';
import { describe, expect, it } from 'vitest';
import { TestApp } from '../../testing/test-app';
import { SecureStore } from '../device/secure-store';
import { Toasts } from '../feedback/toasts';
import { HttpHelper } from '../requests/http-helper';
import { RequestFailure } from '../requests/send';
import { Session } from '../session/session';
import { Planner } from './planner';
import { PlatformTokens } from './platform-tokens';

const granted = { status: 1, accessToken: 'new', refreshToken: 'new' };
const expired = new RequestFailure(401, '', { status: false, type: 'TokenExpirationError' });
const broken = new RequestFailure(500, '', { status: false, type: 'ServerError' });

const settle = (outcome?: object) =>
  outcome instanceof Error ? Promise.reject(outcome) : Promise.resolve(outcome);

it.each<{ when: string; login?: object; refresh?: object; tokens: string[]; toast?: string }>([
  { when: 'a login', login: granted, tokens: ['new', 'new'] },
  { when: 'a login that lacks a token', login: { ...granted, refreshToken: '' }, tokens: ['', ''] },
  {
    when: 'a failed login',
    login: broken,
    tokens: ['old', 'old'],
    toast: 'Please try again later.Error fetching access token for designing platform.!!',
  },
  { when: 'a renewal', refresh: granted, tokens: ['new', 'old'] },
  { when: 'a refused renewal', refresh: { ...granted, status: 0 }, tokens: ['old', 'old'] },
  { when: 'a renewal that is too late', refresh: expired, login: granted, tokens: ['new', 'new'] },
  {
    when: 'a failed renewal',
    refresh: broken,
    tokens: ['old', 'old'],
    toast: 'Please try again later.Failed to refresh access token for designing platform.!!',
  },
])('after $when the tokens are $tokens', async ({ login, refresh, tokens, toast }) => {
  const stored = new Map([
    ['PELTA_AT', 'old'],
    ['PELTA_RT', 'old'],
  ]);
  const http = {
    vazevaLogin: () => settle(login),
    tokenRefreshVazeva: () => settle(refresh),
    holdPlatformCalls: () => undefined,
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: SecureStore, useValue: stored },
      { provide: HttpHelper, useValue: http },
    ],
  });
  const platform = TestBed.inject(PlatformTokens);
  await (refresh ? platform.refreshPELTAAccessToken() : platform.getPELTAAccesstoken());
  expect([...stored.values()]).toEqual(tokens);
  expect(TestBed.inject(Toasts).shown()[0]?.message).toBe(toast);
});

describe('a slow answer', () => {
  it("keeps the next user's calls waiting, so that none goes out with the last user's token", async () => {
    const app = await TestApp.signedIn();
    const held = app.holdNext('platform/login');
    const signingIn = app.signIn('ZOREZ_DESIGNER');
    const answer = await held;
    app.answerNext('needmapping', {});
    const call = app.get(Planner).getNeedMappingQuestionsList();
    answer(granted);
    await Promise.all([signingIn, call]);
    expect(app.lastSent('needmapping')?.headers.authorization).toBe('Bearer new');
  });

  describe.each([
    ['getPELTAAccesstoken', 'platform/login'],
    ['refreshPELTAAccessToken', 'token/refresh'],
  ] as const)('to %s', (operation, path) => {
    it.each([
      [granted, 200],
      [expired.error, 401],
      [broken.error, 500],
    ])('changes nothing after the logout: %j', async (reply, status) => {
      const app = await TestApp.signedIn();
      const held = app.holdNext(path);
      void app.get(PlatformTokens)[operation]();
      const answer = await held;
      await app.get(Session).logoutApiCall();
      answer(reply, status);
      // After a logout the call never ends, so the test can only wait for a moment.
      await new Promise((resume) => setTimeout(resume, 100));
      expect(app.secrets.size).toBe(0);
      expect(app.toasts).toEqual([]);
    });
  });
});
