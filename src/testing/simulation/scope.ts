import { AsyncLocalStorage } from 'node:async_hooks';
import type { Intent } from './intent';

/** For whom some work is done. This stays known through every promise and timer. */
export interface Scope {
  device: string;
  isOffline: () => boolean;
  intent?: Intent;
  tap?: string;
}

export const scope = new AsyncLocalStorage<Scope>();
