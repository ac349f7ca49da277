import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { SiteAddressCardComponent } from '@components/leads/lead-view/site-address-card.component';
import { LoadedLead } from '@components/leads/loaded-lead';
import { AddNoteContentComponent } from '@components/leads/notes/add-note-content.component';
import { CommonSiteHistoryComponent } from '@components/leads/site-history/common-site-history.component';
import { ListedFactComponent } from '@components/ui/cards/fact.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { tabsOf } from '@components/ui/segments/segments';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { detailFor, StageRouter } from '@services/openers/stage-router';
import { stageBadge } from '@services/records/leads/stage-names';
import { UserService } from '@services/session/user.service';

const SEGMENTS = ['addNote', 'viewDetail', 'siteHistory'] as const;

/**
 * Shows a lead that can't be changed here: its stage has no screen of its own, as for a closed lead, or none
 * for the list that has opened it.
 */
@Component({
  selector: 'page-lead-default-detail',
  imports: [
    AddNoteContentComponent,
    CommonSiteHistoryComponent,
    ListedFactComponent,
    LoadFailedComponent,
    IonContent,
    PageHeaderComponent,
    SiteAddressCardComponent,
    TabBarComponent,
  ],
  templateUrl: './lead-default-detail.page.html',
  styleUrl: './lead-default-detail.page.css',
})
export class LeadDefaultDetailPage implements OnInit {
  readonly leadId = input.required<string>();
  readonly dealerCode = input.required<string>();

  private readonly loader = inject(Loader);
  private readonly router = inject(StageRouter);

  protected readonly user = inject(UserService);
  protected readonly tabs = tabsOf(SEGMENTS);
  protected readonly selectedSegment = signal<(typeof SEGMENTS)[number]>('addNote');
  protected readonly leadInfo = new LoadedLead(this.leadId, this.dealerCode);

  /** The name of the lead's stage, if the dashboard's search would open a screen of that stage. */
  protected readonly ownView = computed(() => {
    const lead = this.leadInfo.lead();
    const screen = lead && detailFor('dashboard', lead, this.user.DESIGNATION());
    return screen === 'LeadDefaultDetailPage' ? undefined : lead && stageBadge(lead);
  });

  /** Reads the lead only once, since no screen that opens from here can change it. */
  ngOnInit(): void {
    this.getLeadByID();
  }

  protected openOwnView(): void {
    const lead = this.leadInfo.lead();
    if (lead) this.router.moveToSingleLead('dashboard', lead);
  }

  protected getLeadByID(): void {
    void this.loader.during(this.leadInfo.load());
  }
}
