import { Component, computed, input } from '@angular/core';
import { PageHeaderComponent } from '@components/page-header/page-header.component';
import { EmptyStateComponent } from '@components/state/empty-state.component';
import { environment } from '@services/settings/environment';

/** Stands in for a screen that isn't built yet, and names it. */
@Component({
  selector: 'page-placeholder',
  imports: [EmptyStateComponent, PageHeaderComponent],
  host: { '[attr.data-params]': 'paramsForTests()' },
  styles: ':host { justify-content: start; background: var(--ion-background-color); }',
  template: `
    <app-page-header [heading]="heading()" />
    <app-empty-state icon="unbuilt" [text]="heading() + ' is not available yet.'" />
  `,
})
export class PlaceholderPage {
  readonly heading = input.required<string>();
  readonly params = input.required<object>();

  protected readonly paramsForTests = computed(() =>
    environment.automation ? JSON.stringify(this.params()) : null,
  );
}
