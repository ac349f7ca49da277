import { WritePath } from './write-path';

declare const open: unique symbol;

/** The path of an operation that needs no turn of `Writes`. */
export type OpenPath = string & { readonly [open]: true };

/** An operation that stores nothing. */
export const reads = (path: string) => path as OpenPath;

/**
 * An operation that may be sent past `Writes`, though it leaves something behind: a log, a read mark, a notification,
 * a push, an SMS or one-time password, a sign-out. Nobody's work is lost or doubled by it. Uploads are alike: only the
 * record that names the file counts.
 */
export const tells = (path: string) => path as OpenPath;

/** An operation that stores something a person has asked for. Only `Writes` can call it. */
export const stores = (path: string) => new WritePath(path);

export const pathOf = (path: OpenPath | WritePath): string => (path instanceof WritePath ? path.path : path);
