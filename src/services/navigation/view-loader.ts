import { inject, type InjectionToken, type InputSignalWithTransform, type Type } from '@angular/core';
import { NewVersion } from '../feedback/new-version';

export type ViewLoader = () => Promise<Type<unknown>>;

/* eslint-disable @typescript-eslint/no-explicit-any -- input signals are invariant: only `any` matches them all */
type Inputs<Class> = {
  [
    Key in keyof Class as Class[Key] extends InputSignalWithTransform<any, any> ? Key : never
  ]: Class[Key] extends InputSignalWithTransform<any, infer Value> ? Value : never;
};
/* eslint-enable @typescript-eslint/no-explicit-any */

type OptionalIfUndefined<T> = { [Key in keyof T as undefined extends T[Key] ? never : Key]: T[Key] } & {
  [Key in keyof T as undefined extends T[Key] ? Key : never]?: T[Key];
};

/** The parameters of a screen or popover: the signal inputs of its class. */
export type ParamsOf<Loader> = Loader extends () => Promise<Type<infer Class>>
  ? OptionalIfUndefined<Inputs<Class>>
  : never;

/**
 * Gives a function that downloads a screen or popover by its name. If that fails, it tells the user, and
 * gives nothing.
 */
export function viewLoader(token: InjectionToken<Record<string, ViewLoader>>) {
  const table = inject(token);
  const newVersion = inject(NewVersion);

  return async (name: string): Promise<Type<unknown> | undefined> => {
    const load = table[name];
    if (!load) throw new Error(`No screen or popover is called ${name}`);
    return load().catch(async (failure: unknown) => {
      console.warn(`${name} could not be loaded`, failure);
      await newVersion.tellOr('This screen could not be loaded. Please check your connection.', failure);
      return undefined;
    });
  };
}
