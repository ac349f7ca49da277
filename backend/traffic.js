/**
 * Names an operation by the end of its path, with a method before it and a part of the query behind it where
 * needed: "get_site", "PUT update_site", "zivav_dropdown?categoryType=OCCUPATION".
 */
function isCallTo(operation, { method, url }) {
    const [, wantedMethod = method, wantedPath, wantedQuery = ''] = /^(?:([A-Z]+) )?([^?]*)\??(.*)$/.exec(operation) ?? [];
    const [path = '', query = ''] = url.split('?');
    return method === wantedMethod && path.endsWith(`/${wantedPath}`) && query.includes(wantedQuery);
}
/** What the back end was sent, and what it is to do wrong next. */
export class Traffic {
    log = [];
    waiting = [];
    /** Calls that no handler knew, and handlers that broke. */
    faults = [];
    sent(operation) {
        return this.log.filter((request) => isCallTo(operation, request));
    }
    interceptNext(operation, interception) {
        this.waiting.push({ operation, interception });
    }
    async pass(request, proceed) {
        this.log.push(request);
        const index = this.waiting.findIndex(({ operation }) => isCallTo(operation, request));
        const [next] = index < 0 ? [] : this.waiting.splice(index, 1);
        return next ? next.interception(proceed) : proceed();
    }
}
