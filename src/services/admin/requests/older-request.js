import { inject } from '@angular/core';
import { SecureStore } from '../../device/secure-store';
import { Loader } from '../../feedback/loader';
import { answerOf } from '../../requests/answers';
import { refused, succeeded } from '../../requests/replies';
import { RequestFailure } from '../../requests/send';
import { AdminUser } from '../../session/admin-user';
import { Writes } from '../../writes/writes';
import { ErrorPanel } from './error-panel';
import { RequestsUnderWay } from './requests-under-way';
const LIMIT = 30_000;
function isSuccess(result, needs) {
    if (needs === 'SUCCESS')
        return succeeded(result);
    const isOk = result?.RESPONSE_MESSAGE === 'OK';
    return isOk && (needs ? succeeded(result) : !refused(result));
}
/** Whether the service has answered and turned the request down. */
export const wasTurnedDown = (failure) => failure instanceof RequestFailure && failure.status === 200 && !!failure.error;
/** What both kinds of request share: credentials, success test, loader and alert. */
function older() {
    const secrets = inject(SecureStore);
    const user = inject(AdminUser);
    const loader = inject(Loader);
    const errorPanel = inject(ErrorPanel);
    async function perform(call, needs) {
        const result = await user.whileSignedIn(secrets.get('CREDENTIALS').then((own) => call(own ?? '')));
        if (isSuccess(result, needs))
            return result;
        throw result instanceof Error ? result : new RequestFailure(200, 'Refused', result);
    }
    async function show(request, options) {
        try {
            return await (options.loader
                ? loader.during(request, options.loader, options.limit ?? LIMIT)
                : request);
        }
        catch (failure) {
            if (options.failure === undefined)
                throw failure;
            return errorPanel.reject(failure, options.failure);
        }
    }
    return { perform, show };
}
/**
 * Gives the administrator build's way to the older providers, which themselves never reject:
 * `this.request(this.api.GetKRFNow, body, { loader: 'Getting KRF...', failure: 'KRF fetching failed !' })`.
 */
export function olderRequest() {
    const { perform, show } = older();
    const underWay = inject(RequestsUnderWay);
    return (operation, body, options = {}) => {
        const call = async (credentials) => {
            if (options.after)
                await underWay.ended(options.after, body);
            return underWay.send(operation, body, credentials);
        };
        const reply = perform(call, options.needs);
        // The overloads say which of the two it is.
        return show((options.answer ? reply.then(answerOf(options.answer)) : reply), options);
    };
}
/**
 * The same for what stores something:
 * `this.store(site.SITE_ID, { kind: 'job card', operation: this.api.CreateIJCForm, record, find }, options)`.
 */
export function olderWrite() {
    const { perform, show } = older();
    const writes = inject(Writes);
    return (about, { operation, bodyOf, ...write }, options = {}) => {
        const send = (turn, ground) => {
            const body = bodyOf ? bodyOf(ground) : write.record;
            return perform((credentials) => operation(body, credentials, turn), options.needs);
        };
        return show(writes.write(about, { ...write, send }), options);
    };
}
