import type { RequestLook } from '../requests/older-request';

// The loaders and alerts of the usual requests of `Sites`. A screen spreads one and adds its differences.

export const UPDATING_SITES = {
  loader: 'Updating Sites...',
  failure: 'Site updation failed !',
} as const satisfies RequestLook;

export const FETCHING_SITE = { failure: 'Site details fetching failed !' } as const satisfies RequestLook;

export const FETCHING_HISTORY = {
  loader: 'Fetching site history...',
  failure: 'Site history fetching failed !',
} as const satisfies RequestLook;
