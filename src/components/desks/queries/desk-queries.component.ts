import { afterRenderEffect, Component, computed, ElementRef, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { Toasts } from '@services/feedback/toasts';
import { onBack } from '@services/navigation/back-button';
import { leaveQuestion } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { PopoverService } from '@services/openers/popover.service';
import type { LeadInfo } from '@services/records/leads/lead';
import { Queries } from '@services/records/queries/queries';
import { isOneOf } from '@services/session/designations';
import { DesignerDesignation } from '../../leads/designer-designation';
import { MessageInputComponent } from '../../leads/notes/message-input.component';
import { QueryRaiser } from '../../queries/query-raiser';
import { QueryThreadComponent } from '../../queries/query-thread.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { TooLateComponent } from '../../ui/state/too-late.component';
import { DeskDialogs } from '../detail/desk-steps';

const STILL_LOCKED = 'Unexpected errror occured while unlocking design.Please try again later.!!';

export interface DeskQuerySettings {
  /** Gives the site back to its designer. */
  handOver: () => Promise<unknown>;
  unlocksDesign: boolean;
  /**
   * The id of the lead's last designer. Queries are addressed to that designer's designation, or to
   * "DESIGNER" until it is known.
   */
  lastDesigner?: () => Promise<string | undefined> | string | undefined;
  LAST_ACTION_PERFORMED: string;
  /** The designations that desks write to. A query to one of them is shown as sent, any other as received. */
  sentTo: readonly string[];
}

/** Shows a site's queries in place of the detail's tabs. "Back" only hides it, so an unsent query stays. */
@Component({
  selector: 'app-desk-queries',
  imports: [IconComponent, IonContent, MessageInputComponent, QueryThreadComponent, TooLateComponent],
  templateUrl: './desk-queries.component.html',
  styles: ':host { display: contents; }',
})
export class DeskQueriesComponent {
  readonly site = input.required<LeadInfo>();
  readonly settings = input.required<DeskQuerySettings>();
  readonly hasMoved = input.required<boolean>();

  readonly showQueryPage = signal(false);
  /** Whether a query can be written. After the site has left the desk, only an unfinished one can. */
  readonly isOffered = computed(() => !this.hasMoved() || this.raiser.isUnfinished());
  readonly tooLate = computed(() => {
    const text = this.isOffered() ? '' : this.raiser.draft.text();
    return text ? [{ label: 'Query', text }] : [];
  });

  private readonly queries = inject(Queries);
  private readonly designs = inject(FinalizedProjects);
  private readonly dialogs = inject(DeskDialogs);
  private readonly closeScreen = screenCloser();
  private readonly designer = new DesignerDesignation();
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private opener?: HTMLElement;

  protected readonly raiser = new QueryRaiser();
  protected readonly toasts = inject(Toasts);
  protected readonly popovers = inject(PopoverService);
  protected readonly isSent = (addressee: string | undefined) => isOneOf(addressee, this.settings().sentTo);

  constructor() {
    const mayLeave = leaveQuestion({ closes: true });
    onBack(async () => {
      if (this.showQueryPage()) this.showQueryPage.set(false);
      else if (await mayLeave()) await this.closeScreen();
    });
    // Puts the keyboard focus into the new query, and returns it to where it was when the queries close.
    afterRenderEffect(() =>
      (this.showQueryPage() ? this.host.querySelector('textarea') : this.opener)?.focus(),
    );
  }

  async open(): Promise<void> {
    this.opener = document.activeElement as HTMLElement;
    this.showQueryPage.set(true);
    if (!(await this.queries.updateQueryStatus(this.site().SITE_ID))) return;
    await this.designer.fetchSendToDesignation(await this.settings().lastDesigner?.());
  }

  protected confirmQueryArert(): void {
    const { handOver, unlocksDesign, LAST_ACTION_PERFORMED } = this.settings();
    void this.raiser.raise({
      lead: this.site(),
      confirm: () => this.dialogs.confirm('You are transfering control to designer. Do you want to do that?'),
      handOver: unlocksDesign ? () => this.designs.giveBack(this.site(), handOver, STILL_LOCKED) : handOver,
      addressee: this.designer.sendToDesignation,
      notification: { LAST_ACTION_PERFORMED },
      done: async () => {
        await this.dialogs.sucessAlert('Query Sent Successfully !');
        await this.closeScreen();
      },
    });
  }
}
