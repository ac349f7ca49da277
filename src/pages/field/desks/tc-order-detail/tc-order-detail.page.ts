import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { DeskDetailComponent } from '@components/desks/detail/desk-detail.component';
import { dashIfEmpty, DESK_TABS, type DeskSegment } from '@components/desks/detail/desk-facts';
import { DeskDialogs, whenHandedOver } from '@components/desks/detail/desk-steps';
import { type ArchiveSource, DeskArchiveComponent } from '@components/desks/documents/desk-archive.component';
import { OTHER_DOCUMENTS } from '@components/desks/documents/desk-files';
import { FinalizedDesign } from '@components/desks/documents/finalized-design';
import {
  DeskQueriesComponent,
  type DeskQuerySettings,
} from '@components/desks/queries/desk-queries.component';
import { AddNoteContentComponent } from '@components/notes/add-note-content.component';
import { TechCheck } from '@services/design-platform/tech-check';
import { Loader } from '@services/feedback/loader';
import { submitter } from '@services/feedback/submitter';
import { Toasts } from '@services/feedback/toasts';
import { PopoverService } from '@services/navigation/popover.service';
import { screenCloser } from '@services/navigation/screen-hooks';
import type { DeskSiteRow } from '@services/records/desks/desk-site';
import { Leads } from '@services/records/leads';
import { Workflows } from '@services/records/workflow/workflows';
import { DESIGNERS } from '@services/session/designations';
import { orderFacts, paymentFacts } from './order-facts';

/** One order at the tech check. Each of its steps gives the order back to the designer, and closes the screen. */
@Component({
  selector: 'app-tc-order-detail',
  imports: [AddNoteContentComponent, DeskArchiveComponent, DeskDetailComponent, DeskQueriesComponent],
  templateUrl: './tc-order-detail.page.html',
})
export class TcOrderDetailPage implements OnInit {
  readonly data = input.required<DeskSiteRow>();

  private readonly workflows = inject(Workflows);
  private readonly leads = inject(Leads);
  private readonly techCheck = inject(TechCheck);
  private readonly dialogs = inject(DeskDialogs);
  private readonly popovers = inject(PopoverService);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private readonly submit = submitter();
  private readonly back = screenCloser();

  protected readonly design = new FinalizedDesign(this.data);
  protected readonly isHandedOver = whenHandedOver(this.data);
  protected readonly tabs = DESK_TABS;
  protected readonly selectedSegment = signal<DeskSegment>('pInfo');
  protected readonly facts = computed(() => orderFacts(this.data()));
  protected readonly payment = computed(() => paymentFacts(this.data()));
  protected readonly catalog = computed(() => dashIfEmpty(this.data().TYPE_OF_CATALOUGE));

  protected readonly archiveSources: ArchiveSource[] = [
    { pictures: 'SITE_VISIT_KRF' },
    { pictures: 'SITE_VISIT_KITCHEN_MEASUREMENT' },
    { pictures: 'SITE_VISIT_SITE_CONDITION' },
    { documents: OTHER_DOCUMENTS },
    { mediaOf: this.design },
  ];

  protected readonly querySettings: DeskQuerySettings = {
    handOver: () => this.workflows.handOver(this.data(), { activity: 'QUERIES' }),
    unlocksDesign: true,
    lastDesigner: () => this.lastDesigner(),
    LAST_ACTION_PERFORMED: 'Raised a Query',
    sentTo: DESIGNERS,
  };

  ngOnInit(): void {
    void this.design.getFinalizedProject();
  }

  protected async approveOrder(): Promise<void> {
    if (!(await this.consent()) || this.isHandedOver()) return;
    await this.submit({
      send: () => this.workflows.handOver(this.data(), { activity: 'HO_TECHCHECK_REQUEST_APPROVED' }),
      done: this.back,
    });
  }

  protected async rejectOrder(): Promise<void> {
    if (!(await this.dialogs.confirm('Are you sure you want to reject the order?'))) return;
    const data = { list: this.data(), from: 'reject' } as const;
    if ((await this.popovers.openDeskModal('TcAssignModalPage', { data }, 'referback')) === 'submit')
      await this.back();
  }

  private async consent(): Promise<boolean> {
    const project = await this.loader
      .during(this.design.find(), 'Fetching errors in design if any...')
      .catch(() => undefined);
    if (!project) {
      this.toasts.showToast(
        project === null
          ? 'No finalized project attached.Please try again later.!!'
          : 'Unable to fetch errors in finalized design.Please try again later.!!',
      );
      return false;
    }
    return this.techCheck.errorsConfirmationAlert(
      'Status of issues in finalized design',
      'By Clicking "YES" you are giving your consent to the above errors in design(if any) and site will be transferred to Designer for logging the order.!',
      'Are you sure you want to Approve the order ?',
      project.id,
      true,
    );
  }

  private async lastDesigner(): Promise<string | undefined> {
    const { SITE_ID, AGENT_CODE } = this.data();
    const lead = await this.loader
      .during(this.leads.loadLead(SITE_ID, AGENT_CODE))
      .catch((failure: unknown) => this.toasts.showFailure(failure));
    return lead?.LAST_UPDATED_BY_DESIGNER;
  }
}
