import { AREAS } from "./areas.js";
import { seedLeads } from "./seed/leads.js";
import { seedUsers } from "./seed/users.js";
import { Store } from "./store/store.js";
/** The data that every back end starts with. */
export function seededStore(origin) {
    const store = new Store(origin);
    store.users = seedUsers();
    seedLeads(store);
    for (const area of AREAS)
        area.seed?.(store);
    return store;
}
