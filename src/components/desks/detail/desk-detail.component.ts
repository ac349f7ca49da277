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
 * The frame of a desk's detail screen, with the notes. The host adds the other tabs, created anew when chosen
 * so that they load again, and the queries, which cover all else while open. The screen works on its list's
 * row, which a move makes stale: so it closes after a hand-over, and `whenMoved` stops further steps.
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
  /** The facts about the order, in blocks with a line between them. */
  readonly facts = input.required<readonly (readonly DeskFact[])[]>();
  readonly tabs = input.required<readonly Tab<Segment>[]>();
  readonly selectedSegment = model.required<Segment>();

  readonly site = input.required<LeadInfo>();

  protected readonly queries = contentChild(DeskQueriesComponent);

  protected readonly showQueryPage = computed(() => !!this.queries()?.showQueryPage());
  protected readonly backButton = inject(BackButton);
  /** Whether the facts start unfolded. On a phone they would push the chosen tab's content out of sight. */
  protected readonly isWide = signal(true);

  constructor() {
    // Desk users don't get the key for stored files at their sign-in. It is fetched now, since a browser may
    // block a download that has to wait for it.
    void inject(GatewayKey).fetch();

    const wide = matchMedia('(width >= 768px)');
    const follow = () => this.isWide.set(wide.matches);
    follow();
    wide.addEventListener('change', follow);
    inject(DestroyRef).onDestroy(() => wide.removeEventListener('change', follow));
  }
}
