import {
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  type OnInit,
  signal,
  viewChild,
} from '@angular/core';
import { Draft, TYPED_SINCE } from '@components/leads/draft';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import {
  isComplete,
  KRF,
  isShown,
  readyToSave,
  recordSections,
  SECTIONS,
  sectionsOver,
  withAnswer,
} from '@services/admin/design/krf/krf-form';
import type { KrfRecord, KrfSections, SectionKey } from '@services/admin/design/krf/krf-record';
import { KrfRecords } from '@services/admin/design/krf/krf-records';
import { KrfSection } from '@services/admin/design/krf/krf-section';
import { formRefuser } from '@services/admin/requests/form-refuser';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { followWrites } from '@services/navigation/follow-writes';
import { askBeforeLeaving } from '@services/navigation/leave-question';
import { screenCloser } from '@services/navigation/screen-hooks';
import { Lookup } from '@services/requests/lookup';
import { KrfQuestionComponent } from './krf-question.component';

/** The section of each tab, and the section that must be complete before the tab opens. */
const TABS: Record<KrfSection, { key: SectionKey; after: KrfSection }> = {
  [KrfSection.kitchenInfo]: { key: 'KITCHEN_INFO', after: KrfSection.OtherOptions },
  [KrfSection.CookingZone]: { key: 'COOKING_ZONE', after: KrfSection.kitchenInfo },
  [KrfSection.WetZone]: { key: 'WET_ZONE', after: KrfSection.CookingZone },
  [KrfSection.DryStorage]: { key: 'DRY_ZONE', after: KrfSection.WetZone },
  [KrfSection.OtherOptions]: { key: 'OTHER', after: KrfSection.DryStorage },
};

/** The kitchen requirement form: what the customer wants, in five sections that are saved as one record. */
@Component({
  selector: 'page-kitchenrequirenmentform',
  imports: [
    IconComponent,
    EmptyStateComponent,
    IonContent,
    KrfQuestionComponent,
    LoadFailedComponent,
    PageHeaderComponent,
    TabBarComponent,
  ],
  templateUrl: './krf.page.html',
})
export class KrfPage implements OnInit {
  readonly param1 = input.required<SiteRecord>();
  /** The caller's name. If it is "TaskHistoryPage", the form can only be viewed. */
  readonly param3 = input<string>();

  private readonly records = inject(KrfRecords);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly life = inject(DestroyRef);
  private readonly submit = olderSubmitter();
  private readonly refuse = formRefuser();
  private readonly close = screenCloser();
  private readonly page = viewChild.required<ElementRef<HTMLElement>>('page');

  /** The form is shown only once this has answered: saving an empty one would replace the stored form. */
  protected readonly stored = new Lookup<void>();
  protected readonly record = signal<Partial<KrfSections> | undefined>(undefined);
  private readonly draft = new Draft(KRF, this.record);
  private readonly form = this.draft.entries;

  protected readonly tabs = Object.entries(TABS).map(([value, { key }]) => ({
    value: Number(value),
    label: SECTIONS[key].name,
  }));
  protected readonly shown = signal(KrfSection.kitchenInfo);
  /** The section that was last found incomplete. Its open questions are marked. */
  protected readonly refused = signal<KrfSection | undefined>(undefined);
  private readonly key = computed(() => TABS[this.shown()].key);
  protected readonly section = computed(() => SECTIONS[this.key()]);
  protected readonly answers = computed(() => this.form()[this.key()]);
  protected readonly isLast = computed(() => this.shown() === KrfSection.OtherOptions);
  protected readonly isReadOnly = computed(() => this.param3() === 'TaskHistoryPage');
  protected readonly isShown = isShown;

  constructor() {
    askBeforeLeaving(this.draft.hasChanged);
    followWrites(this.param1, () => this.readAgain());
  }

  ngOnInit(): void {
    void this.stored.load(async () => this.record.set(await this.records.KRFDetails(this.param1())));
  }

  protected take(question: string, answer: string): void {
    this.form.update((form) => withAnswer(form, this.key(), question, answer));
  }

  protected clickMenu(tapped: KrfSection): void {
    if (this.passes(TABS[tapped].after)) this.shown.set(tapped);
  }

  protected save(): void {
    this.pushKRF(() => this.dialogs.notice('KRF saved successfully'));
  }

  /** Saves the section even if it is incomplete, and opens the next tab without waiting for the reply. */
  protected next(): void {
    if (this.submit.resume()) return;
    this.pushKRF();
    this.clickMenu(this.shown() + 1);
  }

  protected KRFSUbmit(): void {
    if (this.passes(KrfSection.OtherOptions)) this.pushKRF(this.close, false);
    else this.keep();
  }

  private passes(section: KrfSection): boolean {
    this.page().nativeElement.scrollIntoView();
    const { key } = TABS[section];
    if (isComplete(this.form(), key)) return true;
    this.refused.set(section);
    const refusal = `All values are mandatory for ${SECTIONS[key].name} !!!`;
    // What is missing in another section can't be led to.
    void (section === this.shown() ? this.refuse(refusal) : this.dialogs.notice(refusal));
    return false;
  }

  /** Reads the stored form again. If that fails, the next save still merges with what is stored. */
  private async readAgain(): Promise<void> {
    const stored = await this.records.read(this.param1()).catch(() => undefined);
    if (stored && this.stored.state() === 'answered') this.record.set(stored);
  }

  private keep(): KrfRecord {
    this.form.update(readyToSave);
    return this.records.keep(this.param1(), recordSections(this.form()));
  }

  private pushKRF(done?: () => unknown, letsTypeOn = true): void {
    void this.submit({
      letsTypeOn,
      send: async () => {
        const [record, held] = [this.keep(), this.draft.held()];
        await this.records.pushKRFNow(this.param1(), record, (stored) =>
          sectionsOver(this.draft.mergedWith(stored, held), stored),
        );
        this.record.set(recordSections(held.typed));
        if (this.draft.hasChanged() && !this.life.destroyed) this.toasts.showToast(TYPED_SINCE);
      },
      done,
    });
  }
}
