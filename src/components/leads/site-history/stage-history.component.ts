import { Component, computed, inject, input, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { Navigation, type ScreenTaking } from '@services/navigation/navigation';
import type { LeadInfo, LeadNavParams } from '@services/records/leads/lead';
import { type HistoryByStage, SiteHistory } from '@services/records/leads/site-history';
import { convertString } from '@services/values/texts';
import { IconComponent } from '../../ui/icon/icon.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { ToldLookup } from '../../ui/state/told-lookup';
import { MomentPipe } from '../../ui/values/value-pipes';

interface HistoryLink {
  text: string;
  screen: ScreenTaking<LeadNavParams>;
}

const ORDER: HistoryLink = { text: 'Order Details', screen: 'OrderDetailsViewPage' };
const DISPATCH: HistoryLink = { text: 'Dispatch Details', screen: 'DispatchDetailsViewPage' };
const MISC_ORDERS: HistoryLink = { text: 'Past Misc Orders', screen: 'MiscOrderListPage' };

const STAGES: { id: string; name: string; links?: HistoryLink[] }[] = [
  { id: 'LEAD_CREATION', name: '' },
  { id: 'SITE_VISIT', name: 'Site Visit' },
  { id: 'DESIGN', name: 'Design' },
  { id: 'BOOK_KITCHEN', name: 'Book Kitchen' },
  { id: 'D&O_APPROVAL', name: 'DNO' },
  { id: 'HO_TECH_CHECK', name: 'Ho Tech Check' },
  { id: 'ORDER_LOGGING', name: 'Order Logging' },
  { id: 'MANUFACTURE', name: 'Manufacturing' },
  { id: 'DISPATCH', name: 'Dispatch', links: [ORDER, DISPATCH, MISC_ORDERS] },
  { id: 'INSTALLATION', name: 'Installation', links: [MISC_ORDERS] },
  { id: 'SITE_CLOSURE', name: 'Site Closure', links: [MISC_ORDERS] },
];

/** Shows the steps of a lead by stage, as a time line. The host calls `getSiteHistory` to load them. */
@Component({
  selector: 'app-stage-history',
  imports: [EmptyStateComponent, IconComponent, LoadFailedComponent, MomentPipe],
  templateUrl: './stage-history.component.html',
  styleUrl: './stage-history.component.css',
})
export class StageHistoryComponent {
  readonly lead = input.required<LeadInfo>();

  private readonly history = inject(SiteHistory);
  private readonly navigation = inject(Navigation);
  private readonly loader = inject(Loader);

  protected readonly steps = new ToldLookup<HistoryByStage>();
  protected readonly historyList = computed(() =>
    STAGES.map((stage) => ({ ...stage, values: this.steps.shown()?.[stage.id] ?? [] })).filter(
      ({ values }) => values.length,
    ),
  );
  /** Whether a stage shows all its steps or only the first one, by the stage's id. */
  protected readonly viewMore = signal<Partial<Record<string, boolean>>>({});
  protected readonly convertString = convertString;

  getSiteHistory(): Promise<unknown> {
    return this.loader.during(this.steps.renew(() => this.history.getSiteHistory(this.lead())));
  }

  collapse(): void {
    this.viewMore.set({});
  }

  protected toggle(id: string): void {
    this.viewMore.update((stages) => ({ ...stages, [id]: !stages[id] }));
  }

  protected moveTo({ screen }: HistoryLink): void {
    void this.navigation.push(screen, { leadId: this.lead().SITE_ID, dealerCode: this.lead().AGENT_CODE });
  }
}
