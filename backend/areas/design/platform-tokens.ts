import { randomUUID } from 'node:crypto';
import type { Area, Handler } from '../../area.ts';
import { type Store, table } from '../../store/store.ts';
import type { User } from '../../store/users.ts';

const MINUTE = 60_000;
const LIFE = { access: 15 * MINUTE, refresh: 24 * 60 * MINUTE };

type Kind = keyof typeof LIFE;

const tokens = table(() => new Map<string, { kind: Kind; user: User; until: number }>());

function issue(store: Store, kind: Kind, user: User): string {
  const token = randomUUID();
  tokens(store).set(token, { kind, user, until: Date.now() + LIFE[kind] });
  return token;
}

export function expireTokens(store: Store, kind: Kind): void {
  for (const token of tokens(store).values()) if (token.kind === kind) token.until = 0;
}

/** The reply with which the design platform refuses a call. */
export function platformFailure(message: string, status = 400, type = 'RequestError'): Response {
  return Response.json({ status: false, type, message }, { status });
}

function withToken(store: Store, kind: Kind, text: string | undefined, answer: (user: User) => unknown) {
  const token = tokens(store).get(text ?? '');
  if (token?.kind !== kind) return platformFailure('Invalid token', 401, 'AuthenticationError');
  return token.until > Date.now()
    ? answer(token.user)
    : platformFailure('Token expired', 401, 'TokenExpirationError');
}

/** An operation of the design platform: it needs a valid access token, whose owner is the call's user. */
export function withBearer(handler: Handler): Handler {
  return (call) => {
    const token = call.request.headers.get('authorization')?.replace('Bearer ', '');
    return withToken(call.store, 'access', token, (user) => handler({ ...call, user }));
  };
}

export const platformTokens: Area = {
  operations: {
    'POST /api/platform/login': ({ store, body }) => {
      const { username, password } = body as Record<string, string>;
      const user = store.users.find((other) => other.USERNAME === username && other.password === password);
      if (!user) return platformFailure('Wrong user id or password', 401, 'AuthenticationError');
      return {
        status: 1,
        accessToken: issue(store, 'access', user),
        refreshToken: issue(store, 'refresh', user),
      };
    },

    'POST /api/platform/token/refresh': ({ store, body }) =>
      withToken(store, 'refresh', (body as Record<string, string>).refreshToken, (user) => ({
        status: 1,
        accessToken: issue(store, 'access', user),
      })),

    'POST /api/platform/api/planner/token': withBearer(() => ({ status: true, token: randomUUID() })),
  },
};
