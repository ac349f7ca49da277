import type { StandIn } from '@services/navigation/views';

/** How a screen is left: by the side menu or by the back arrow. */
type PlaceholderKind = 'area' | 'screen' | 'popover';

function placeholder(kind: PlaceholderKind) {
  return <Params extends object = object>(heading: string) =>
    async (): Promise<StandIn<Params>> => ({
      component: (await import('./placeholder.page')).PlaceholderPage,
      inputs: (params) => ({ kind, heading, params }),
    });
}

// For what isn't built yet. The type argument holds its callers to the parameters that it will take.
export const plannedArea = placeholder('area');
export const plannedScreen = placeholder('screen');
export const plannedPopover = placeholder('popover');
