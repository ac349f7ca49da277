import { randomUUID } from 'node:crypto';
import { table } from "../../store/store.js";
const MINUTE = 60_000;
const LIFE = { access: 15 * MINUTE, refresh: 24 * 60 * MINUTE };
const tokens = table(() => new Map());
function issue(store, kind, user) {
    const token = randomUUID();
    tokens(store).set(token, { kind, user, until: Date.now() + LIFE[kind] });
    return token;
}
export function expireTokens(store, kind) {
    for (const token of tokens(store).values())
        if (token.kind === kind)
            token.until = 0;
}
/** How the design platform refuses. */
export function platformFailure(message, status = 400, type = 'RequestError') {
    return Response.json({ status: false, type, message }, { status });
}
function withToken(store, kind, text, answer) {
    const token = tokens(store).get(text ?? '');
    if (token?.kind !== kind)
        return platformFailure('Invalid token', 401, 'AuthenticationError');
    return token.until > Date.now()
        ? answer(token.user)
        : platformFailure('Token expired', 401, 'TokenExpirationError');
}
/** An operation of the design platform: it needs a valid access token, whose owner is the call's user. */
export function withBearer(handler) {
    return (call) => {
        const token = call.request.headers.get('authorization')?.replace('Bearer ', '');
        return withToken(call.store, 'access', token, (user) => handler({ ...call, user }));
    };
}
export const platformTokens = {
    operations: {
        'POST /api/platform/login': ({ store, body }) => {
            const { username, password } = body;
            const user = store.users.find((other) => other.USERNAME === username && other.password === password);
            if (!user)
                return platformFailure('Wrong user id or password', 401, 'AuthenticationError');
            return {
                status: 1,
                accessToken: issue(store, 'access', user),
                refreshToken: issue(store, 'refresh', user),
            };
        },
        'POST /api/platform/token/refresh': ({ store, body }) => withToken(store, 'refresh', body.refreshToken, (user) => ({
            status: 1,
            accessToken: issue(store, 'access', user),
        })),
        'POST /api/platform/api/planner/token': withBearer(() => ({ status: true, token: randomUUID() })),
    },
};
