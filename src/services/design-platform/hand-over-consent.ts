import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { Overlays } from '../feedback/overlays';
import { Toasts } from '../feedback/toasts';
import type { DesignProject } from '../records/design/design-project';
import { TechCheck } from './reports/tech-check';

export const NO_FINALIZED_PROJECT = 'No finalized project attached.Please try again later.!!';

interface ConsentTexts {
  /** Ends the sentence that begins "By Clicking "YES" you are giving your consent…": " and site will be…". */
  consequence: string;
  question: string;
  loading?: string;
  notFound?: string;
  lookupFailed?: string;
}

/** The consequence of a hand-over that locks the design. */
export const lockedWith = (team: string) =>
  ` and the site's control will be transferred to ${team} and the design will be locked to prevent any additional changes until you regain control`;

/** Whoever hands a lead on first accepts the errors of its finalized design. */
@Injectable({ providedIn: 'root' })
export class HandOverConsent {
  static readonly isOfEachView = true;

  private readonly techCheck = inject(TechCheck);
  private readonly dialogs = inject(Dialogs);
  private readonly overlays = inject(Overlays);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  /**
   * Gives the design after YES, and nothing after NO or when it has said why there is no design.
   * A question that is left never resolves, so ask before the step's `submitter()`, not inside it.
   */
  async ask(finding: Promise<DesignProject | null>, texts: ConsentTexts): Promise<DesignProject | undefined> {
    const {
      loading = 'Fetching errors in design if any...',
      notFound = NO_FINALIZED_PROJECT,
      lookupFailed = 'Unable to fetch errors in finalized design.Please try again later.!!',
    } = texts;
    // Asked over another step, the question would seem to be about that.
    const askedFrom = this.overlays.opened.at(-1);
    const isStillWanted = () => this.overlays.opened.at(-1) === askedFrom;
    const project = await this.loader.during(finding, loading).catch(() => undefined);
    if (!isStillWanted() || !this.dialogs.mayGoOn(texts.question)) return undefined;
    if (!project?.id) {
      this.toasts.showToast(project === undefined ? lookupFailed : notFound);
      return undefined;
    }
    this.loader.showLoader(loading);
    const consents = await this.techCheck.errorsConfirmationAlert(
      'Status of issues in finalized design',
      `By Clicking "YES" you are giving your consent to the above errors in design(if any)${texts.consequence}.!`,
      texts.question,
      project.id,
      false,
      isStillWanted,
    );
    return consents ? project : undefined;
  }
}
