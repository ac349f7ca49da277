import { WritePath } from './write-path';

declare const open: unique symbol;

/** The path of an operation that can be called without a `Turn` of `Writes`. */
export type OpenPath = string & { readonly [open]: true };

/** An operation that stores nothing. */
export const reads = (path: string) => path as OpenPath;

/**
 * An operation that leaves something behind, but needs no `Writes`, since no work is lost or doubled if it
 * fails or is repeated: a log, a read mark, a notification, a push, an SMS or one-time password, a sign-out.
 * Uploads are the same, since only the record that names the file counts.
 */
export const tells = (path: string) => path as OpenPath;

/** An operation that stores something that the user has asked for. Only `Writes` can call it. */
export const stores = (path: string) => new WritePath(path);

export const pathOf = (path: OpenPath | WritePath): string => (path instanceof WritePath ? path.path : path);
