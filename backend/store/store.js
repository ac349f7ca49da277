/** All that the back end knows. It lives in memory and starts afresh each time. */
export class Store {
    /** The address under which the back end is reached, for the links that it hands out. */
    origin;
    users = [];
    /** Newest first. Read and change them through `store/leads.ts`. */
    leads = [];
    /** Every lead as it stood after each of its steps, oldest first. */
    history = [];
    customers = new Map();
    comments = [];
    notifications = [];
    favourites = [];
    /** By path below "/store/". */
    files = new Map();
    constructor(origin) {
        this.origin = origin;
    }
}
/** Data that only one area uses: `const plans = table(() => [] as Plan[])`, then `plans(store)`. */
export function table(empty) {
    const byStore = new WeakMap();
    return (store) => {
        if (!byStore.has(store))
            byStore.set(store, empty());
        return byStore.get(store);
    };
}
