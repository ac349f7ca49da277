import type { InputSignalWithTransform, Type } from '@angular/core';

/** What stands in the tables for a screen or popover that isn't built yet. */
export interface StandIn<Params> {
  component: Type<unknown>;
  inputs(params: Params): object;
}

export type ViewLoader = () => Promise<Type<unknown> | StandIn<never>>;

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

/** The parameters of a table's entry: the signal inputs of its class. */
export type ParamsOf<Loader> = Loader extends () => Promise<infer View>
  ? View extends StandIn<infer Params>
    ? Params
    : View extends Type<infer Class>
      ? OptionalIfUndefined<Inputs<Class>>
      : never
  : never;

export async function loadView(
  loader: ViewLoader | undefined,
  params: object,
): Promise<{ component: Type<unknown>; inputs: object }> {
  if (!loader) throw new Error('No screen or popover has that name');
  const view = await loader();
  return typeof view === 'function'
    ? { component: view, inputs: params }
    : { component: view.component, inputs: view.inputs(params as never) };
}
