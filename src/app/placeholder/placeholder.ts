import type { StandIn } from '@services/navigation/views';

/** For a screen that isn't built yet. The type argument holds its callers to the parameters that it will take. */
export function plannedScreen<Params extends object = object>(heading: string) {
  return async (): Promise<StandIn<Params>> => ({
    component: (await import('./placeholder.page')).PlaceholderPage,
    inputs: (params) => ({ heading, params }),
  });
}
