import { AsyncLocalStorage } from 'node:async_hooks';
import type { Intent } from './intent';

/** On whose behalf something happens. It follows the work through every promise and timer. */
export interface Scope {
  device: string;
  isOffline: () => boolean;
  intent?: Intent;
  /** The name of the tap. */
  tap?: string;
}

export const scope = new AsyncLocalStorage<Scope>();
