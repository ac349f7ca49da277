import {
  afterNextRender,
  Component,
  computed,
  ElementRef,
  inject,
  Injector,
  input,
  viewChild,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { isPlatformNative } from '@services/device/platform';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { lowWindow } from '@services/navigation/low-window';
import { isLost } from '@services/records/leads/lead-changes';
import { cutName } from '@services/values/texts';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { CommonSegmentComponent } from '../../ui/segments/common-segment.component';
import { commonSegmentsList, type DetailSegment, leadCaptureSegmentsList } from '../../ui/segments/segments';
import { SwipeTabsDirective } from '../../ui/segments/swipe-tabs.directive';
import { LoadFailedComponent } from '../../ui/state/load-failed.component';
import { TooLateComponent } from '../../ui/state/too-late.component';
import { ViewDetailContentComponent } from '../lead-view/view-detail-content.component';
import { AddNoteContentComponent } from '../notes/add-note-content.component';
import { AddNoteFooterComponent } from '../notes/add-note-footer.component';
import { MessageDraft } from '../notes/message-draft';
import { CommonSiteHistoryComponent } from '../site-history/common-site-history.component';
import type { LeadDetail } from './lead-detail';
import { TargetSlaComponent } from './target-sla.component';

/**
 * What every stage detail screen has around its own form. The content is the "TO DO" segment; the part of
 * it marked `actions` goes to the footer, and shows only while a lead is loaded and the user may edit it.
 */
@Component({
  selector: 'app-detail-frame',
  imports: [
    AddNoteContentComponent,
    AddNoteFooterComponent,
    CommonSegmentComponent,
    CommonSiteHistoryComponent,
    LoadFailedComponent,
    IonContent,
    PageHeaderComponent,
    SwipeTabsDirective,
    TargetSlaComponent,
    TooLateComponent,
    ViewDetailContentComponent,
  ],
  templateUrl: './detail-frame.component.html',
  styles: `
    :host {
      display: contents;
    }

    /* Room for the floating buttons. */
    add-note-content {
      padding-bottom: 56px;
    }
  `,
})
export class DetailFrameComponent {
  readonly detail = input.required<LeadDetail>();
  /** Set by the lead-capture screens, which have no site history. */
  readonly stage = input<'leadCapture'>();
  readonly showsTargetSla = input(true);
  /** Whether a tap on the target SLA opens it for this user. */
  readonly opensTargetSla = input(true);
  /** Whether a long customer name is cut: by default on a phone, and on some screens in a browser too. */
  readonly cutsName = input(isPlatformNative);
  /** Whether notes can be written. Some stages allow none while a desk holds the lead. */
  readonly takesNotes = input(true);
  /** Why this user can take none of the steps now. The text stands in place of their buttons. */
  readonly barred = input<string>();
  /** For a lead that is read-only here: a button to the screen where this user can work on it. */
  readonly elsewhere = input<{ text: string; button: string; open: () => unknown }>();

  private readonly injector = inject(Injector);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly content = viewChild.required(IonContent);
  private readonly places = new Map<DetailSegment, number>();

  protected readonly isLost = isLost;
  /** The note that the user is writing. It stays when the tab changes. */
  protected readonly note = new MessageDraft();
  protected readonly notes = viewChild(AddNoteContentComponent);
  protected readonly segments = computed((): readonly DetailSegment[] =>
    this.stage() ? leadCaptureSegmentsList : commonSegmentsList,
  );
  protected readonly writesNotes = computed(() => this.takesNotes() && !this.detail().isReadOnly());
  protected readonly tooLate = computed(() => {
    const note = this.writesNotes() ? '' : this.note.text();
    return [...this.detail().dropped(), ...(note ? [{ label: 'Note', text: note }] : [])];
  });
  protected readonly leadName = computed(() => {
    const name = this.detail().lead()?.CUSTOMER_NAME ?? '';
    return this.cutsName() ? cutName(name) : name;
  });

  constructor() {
    askBeforeLeaving(() => this.note.isUnsent(), {
      name: 'your note',
      question: () => 'Do you want to discard your note?',
    });
  }

  /**
   * Shows a tab. All tabs scroll in the same area, so it remembers the position of each: the first time a tab
   * starts at its top, later where the user left it.
   */
  protected async show(segment: DetailSegment): Promise<void> {
    const lowScreen = lowWindow().matches && this.host.closest('[data-screen]');
    const scroller = lowScreen || (await this.content().getScrollElement());
    this.places.set(this.detail().selectedSegment(), scroller.scrollTop);
    this.detail().segmentChanged(segment);
    afterNextRender(() => (scroller.scrollTop = this.places.get(segment) ?? 0), { injector: this.injector });
  }
}
