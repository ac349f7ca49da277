import { Component, inject, input } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import type { LeadInfo } from '@services/records/leads/lead';
import { parseSiteLocation } from '@services/values/site-location';
import { IconComponent } from '../../ui/icon/icon.component';

/** The site's complete address, once one is recorded, with the link that opens the route to it. */
@Component({
  selector: 'app-site-address-card',
  imports: [IconComponent],
  template: `
    @if (lead().COMPLETE_SITE_ADDRESS_YN === 'YES') {
      <section class="card">
        <h2>{{ heading() }}</h2>
        <p>{{ lead().COMPLETE_SITE_ADDRESS }}</p>
        <button type="button" class="link" (click)="moveDestinationRoute()">
          <app-icon name="location" />{{ lead().COMPLETE_SITE_ADDRESS_LOCATION_URL }}
        </button>
      </section>
    }
  `,
  styles: `
    :host {
      display: contents;
      user-select: text;
    }

    .link {
      justify-self: start;
    }
  `,
})
export class SiteAddressCardComponent {
  readonly lead = input.required<LeadInfo>();
  readonly heading = input.required<string>();

  private readonly navigation = inject(Navigation);
  private readonly toasts = inject(Toasts);

  protected moveDestinationRoute(): void {
    const destination = parseSiteLocation(this.lead().COMPLETE_SITE_ADDRESS_LOCATION_URL);
    if (destination) void this.navigation.push('SiteDirectionPage', destination);
    else this.toasts.showToast('No location has been recorded for this site.');
  }
}
