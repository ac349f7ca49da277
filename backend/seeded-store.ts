import { AREAS } from './areas.ts';
import { seedLeads } from './seed/leads.ts';
import { seedUsers } from './seed/users.ts';
import { Store } from './store/store.ts';

/** The data that every back end starts with. */
export function seededStore(origin: string): Store {
  const store = new Store(origin);
  store.users = seedUsers();
  seedLeads(store);
  for (const area of AREAS) area.seed?.(store);
  return store;
}
