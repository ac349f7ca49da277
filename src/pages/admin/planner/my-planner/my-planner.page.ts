import { Component, inject } from '@angular/core';
import type { CardLine } from '@components/admin/planner/visit-lines';
import { StepRowComponent } from '@components/leads/detail-frame/step-row.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { IonContent } from '@ionic/angular/ion-content';
import { BackRules } from '@services/admin/back-rules';
import { LOADING_VISITS, PlannedVisits, VISITS } from '@services/admin/planner/planned-visits';
import type { VisitKind, VisitPlanRow } from '@services/admin/planner/visit-plan-record';
import { wasTurnedDown } from '@services/admin/requests/older-request';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { OutsideApps } from '@services/device/outside-apps';
import { Dialogs } from '@services/feedback/dialogs';
import { onBack } from '@services/navigation/back-button';
import { followWrites } from '@services/navigation/follow-writes';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { shownDay, today } from '@services/values/dates';
import { textOf } from '@services/values/held';
import { type OngoingCarpenter, ongoingCarpenter, type OngoingSite, ongoingSites } from './planner-lines';
import { PlannerTableComponent } from './planner-table.component';

const CARPENTER_COLUMNS: CardLine<OngoingCarpenter>[] = [
  ['Carpenter Name', (line) => line.CARPENTER_ASSIGNED],
  ['SQ Name', (line) => line.SQ_NAME],
  ['Start Date', (line) => shownDay(line.VISIT_DATE_FROM)],
  ['End Date', (line) => shownDay(line.VISIT_DATE_TO)],
  ['Last Activity Done', (line) => line.activity?.NAME],
  ['Last Activity Done Date', (line) => shownDay(line.activity?.VISIT_DATE)],
];

const VISIT_COLUMNS: CardLine<OngoingSite>[] = [
  ['SQ Name', (line) => line.SQ_NAME],
  ['Stage', (line) => line.CURRENT_STAGE],
  ['Last Visit Date', (line) => shownDay(line.last?.VISIT_DATE)],
  ['Last Visit Reason', (line) => line.last?.NAME],
  ['Next Visit Date', (line) => shownDay(line.next?.VISIT_DATE)],
  ['Next Visit Reason', (line) => line.next?.NAME],
];

const DISPATCH_COLUMNS: CardLine<SiteRecord>[] = [
  ['Site Id', (site) => textOf(site.SITE_ID)],
  ['SQ Name', (site) => textOf(site.SQ_NAME)],
  ['Designer Name', (site) => textOf(site.DESIGNER_NAME)],
  ['Carpenter Assigned', (site) => textOf(site.CARPENTER_NAME)],
];

function noRowsIfRefused(failure: unknown): never[] {
  if (wasTurnedDown(failure)) return [];
  throw failure;
}

@Component({
  selector: 'page-myplanner',
  imports: [IonContent, PageHeaderComponent, PlannerTableComponent, StepRowComponent],
  templateUrl: './my-planner.page.html',
})
export class MyPlannerPage {
  private readonly planned = inject(PlannedVisits);
  private readonly dialogs = inject(Dialogs);
  private readonly outside = inject(OutsideApps);
  private siteVisits: VisitPlanRow[] = [];

  protected readonly navigation = inject(Navigation);
  protected readonly columns = {
    carpenters: CARPENTER_COLUMNS,
    visits: VISIT_COLUMNS,
    sites: DISPATCH_COLUMNS,
  };
  protected readonly ongoingSites = new Lookup<OngoingSite[]>();
  protected readonly ongoingCarpenter = new Lookup<OngoingCarpenter[]>();
  protected readonly upcomingSites = new Lookup<SiteRecord[]>();

  constructor() {
    const rules = inject(BackRules);
    onBack(() => rules.askForHome('DispatchPage'));
    followWrites(VISITS, () => this.getNow());
    onScreenEnter(() => this.getNow());
  }

  protected makeCall({ CARPENTER_MOBILE: mobile }: OngoingCarpenter): void {
    if (mobile) this.outside.call(mobile);
    else
      void this.dialogs.notice(
        'Not Valid !',
        'Cannot make call. Mobile Number does not exist of this Customer.',
      );
  }

  protected planVisit(site: SiteRecord): void {
    void this.navigation.push('CreatecarpentervisitPage', {
      fromPage: 'MyPlannerPage',
      passDateArray: [],
      siteVisitPlan: this.siteVisits,
      siteId: Number(site.SITE_ID),
    });
  }

  private getNow(): void {
    this.siteVisits = [];
    void this.ongoingSites.load(async () =>
      ongoingSites((this.siteVisits = await this.visits('SITE_VISIT'))),
    );
    void this.ongoingCarpenter.load(async () =>
      ongoingCarpenter(await this.visits('CARPENTER_VISIT'), today()),
    );
    void this.upcomingSites.load(() => this.planned.getSiteForVisits('DISPATCH').catch(noRowsIfRefused));
  }

  private visits(kind: VisitKind): Promise<VisitPlanRow[]> {
    return this.planned.ofUser(kind, { loader: LOADING_VISITS[kind] }).catch(noRowsIfRefused);
  }
}
