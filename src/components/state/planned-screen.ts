import { Component, input } from '@angular/core';
import type { StandIn } from '@services/navigation/views';
import { PageHeaderComponent } from '../page-header/page-header.component';
import { EmptyStateComponent } from './empty-state.component';

@Component({
  selector: 'page-placeholder',
  imports: [EmptyStateComponent, PageHeaderComponent],
  styles: ':host { justify-content: start; background: var(--ion-background-color); }',
  template: `
    <app-page-header [heading]="heading()" />
    <app-empty-state icon="unbuilt" [text]="heading() + ' is not available yet.'" />
  `,
})
class PlaceholderPage {
  readonly heading = input.required<string>();
}

/** Stands in for a screen that isn't built yet, and takes any parameters. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- any record, also one that an interface names
export function plannedScreen(heading: string): StandIn<Record<string, any>> {
  return { component: PlaceholderPage, inputs: () => ({ heading }) };
}
