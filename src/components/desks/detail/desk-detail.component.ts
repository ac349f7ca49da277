import { Component, computed, contentChild, DestroyRef, inject, input, model, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { BackButton } from '@services/navigation/back-button';
import type { LeadInfo } from '@services/records/leads/lead';
import { GatewayKey } from '@services/session/gateway-key';
import { AddNoteContentComponent } from '../../leads/notes/add-note-content.component';
import { ListedFactComponent } from '../../ui/cards/fact.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { type Tab, TabBarComponent } from '../../ui/segments/tab-bar.component';
import { TooLateComponent } from '../../ui/state/too-late.component';
import { CommonHeaderPage } from '../header/common-header.component';
import { DeskQueriesComponent } from '../queries/desk-queries.component';
import type { DeskFact } from './desk-facts';

/**
 * The frame of a desk's detail screen, with its notes. Its content is the body of any other tab, which the host builds anew
 * at each change so that it loads again, and the queries view, which takes the place of all else while it is open.
 * The screen works on its list's row. So it closes after a hand-over, and `whenMoved` bars any further step.
 */
@Component({
  selector: 'app-desk-detail',
  imports: [
    AddNoteContentComponent,
    CommonHeaderPage,
    IconComponent,
    IonContent,
    ListedFactComponent,
    TabBarComponent,
    TooLateComponent,
  ],
  templateUrl: './desk-detail.component.html',
  styleUrl: './desk-detail.component.css',
})
export class DeskDetailComponent<Segment extends string> {
  /** In blocks, with a line between them. */
  readonly facts = input.required<readonly (readonly DeskFact[])[]>();
  readonly tabs = input.required<readonly Tab<Segment>[]>();
  readonly selectedSegment = model.required<Segment>();

  readonly site = input.required<LeadInfo>();

  protected readonly queries = contentChild(DeskQueriesComponent);

  protected readonly showQueryPage = computed(() => !!this.queries()?.showQueryPage());
  protected readonly backButton = inject(BackButton);
  /** On a phone the facts fold away, or an opened tab would show nothing of its content. */
  protected readonly isWide = signal(true);

  constructor() {
    // Desk users get no key at their sign-in, and a download that has to wait for it may be blocked.
    void inject(GatewayKey).fetch();

    const wide = matchMedia('(width >= 768px)');
    const follow = () => this.isWide.set(wide.matches);
    follow();
    wide.addEventListener('change', follow);
    inject(DestroyRef).onDestroy(() => wide.removeEventListener('change', follow));
  }
}
