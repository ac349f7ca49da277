import { Component, computed, inject, input } from '@angular/core';
import { PageHeaderComponent } from '@components/page-header/page-header.component';
import { EmptyStateComponent } from '@components/state/empty-state.component';
import { OverlayRef } from '@services/feedback/overlays';
import { environment } from '@services/settings/environment';

/** Stands in for a screen or a popover that isn't built yet, and names it. */
@Component({
  selector: 'page-placeholder',
  imports: [EmptyStateComponent, PageHeaderComponent],
  host: { '[attr.data-params]': 'paramsForTests()' },
  styles: ':host { justify-content: start; background: var(--ion-background-color); }',
  template: `
    @if (!overlay) {
      <app-page-header [start]="kind() === 'area' ? 'menu' : 'back'" [heading]="heading()" />
    }
    <app-empty-state icon="unbuilt" [text]="heading() + ' is not available yet.'">
      @if (overlay) {
        <button type="button" class="button" (click)="overlay.close()">Close</button>
      }
    </app-empty-state>
  `,
})
export class PlaceholderPage {
  readonly kind = input.required<string>();
  readonly heading = input.required<string>();
  readonly params = input.required<object>();

  protected readonly overlay = inject(OverlayRef, { optional: true });
  protected readonly paramsForTests = computed(() =>
    environment.automation ? JSON.stringify(this.params()) : null,
  );
}
