import { inject, Injectable } from '@angular/core';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import type { DesignProject } from '../records/design/design-project';
import type { LeadInfo } from '../records/leads/lead';
import { Overlays } from '../views/overlays';
import { firstFailure, type Step, type Submit } from '../writes/submitter';
import { FinalizedProjects } from './finalized-projects';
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

  private readonly projects = inject(FinalizedProjects);
  private readonly techCheck = inject(TechCheck);
  private readonly dialogs = inject(Dialogs);
  private readonly overlays = inject(Overlays);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  /** The id of the design that was found last. By now another one can be finalized. */
  private likely?: string;

  /** For a screen that is likely to ask: finds the design, so that its check needn't wait for that after the tap. */
  foresee(lead: LeadInfo): void {
    this.find(lead).catch(() => undefined);
  }

  /**
   * Gives the design after YES, and nothing after NO or when it has said why there is no design.
   * A question that is left never resolves, so ask before the step's `submitter()`, not inside it. `nextTeamStep` does.
   */
  async ask(lead: LeadInfo, texts: ConsentTexts): Promise<DesignProject | undefined> {
    const {
      loading = 'Fetching errors in design if any...',
      notFound = NO_FINALIZED_PROJECT,
      lookupFailed = 'Unable to fetch errors in finalized design.Please try again later.!!',
    } = texts;
    // Asked over another step, the question would seem to be about that.
    const openBefore = this.overlays.opened;
    const found = await this.loader.during(this.lookUp(lead), loading).catch(() => undefined);
    const isCovered = this.overlays.opened.some((overlay) => !openBefore.includes(overlay));
    if (isCovered || !this.dialogs.mayGoOn(texts.question)) return undefined;
    if (!found?.errors) {
      this.toasts.showToast(found ? notFound : lookupFailed);
      return undefined;
    }
    const consents = await this.techCheck.errorsConfirmationAlert(
      found.errors,
      `By Clicking "YES" you are giving your consent to the above errors in design(if any)${texts.consequence}.!`,
      texts.question,
    );
    return consents ? found.project : undefined;
  }

  private async find(lead: LeadInfo): Promise<DesignProject | null> {
    const project = await this.projects.findProject(lead);
    this.likely = project?.id;
    return project;
  }

  /** The likely design is checked while the finalized one is found. Mostly they are the same. */
  private async lookUp(lead: LeadInfo) {
    const { likely } = this;
    const checking = likely && this.techCheck.describeErrors(likely);
    const project = await this.find(lead);
    if (!project?.id) return {};
    return {
      project,
      errors: await (project.id === likely ? checking : this.techCheck.describeErrors(project.id)),
    };
  }
}

interface NextTeamStep<Reply> extends Pick<Step<Reply>, 'checks' | 'takesAlong' | 'success' | 'done'> {
  lead: LeadInfo;
  consent: ConsentTexts;
  send: () => Promise<Reply>;
}

/**
 * Gives the function that hands a lead on to the next team: with consent, and with its design locked. It takes the screen's
 * own `submitter()`, and what says that the lead `hasMoved` meanwhile.
 */
export function nextTeamStep(submit: Submit, hasMoved: () => boolean) {
  const consents = inject(HandOverConsent);
  const projects = inject(FinalizedProjects);
  const toasts = inject(Toasts);
  return async <Reply>({ lead, consent, send, checks = [], ...step }: NextTeamStep<Reply>): Promise<void> => {
    if (submit.resume()) return;
    const problem = firstFailure(checks);
    if (problem) return toasts.showToast(problem);
    const design = await consents.ask(lead, consent);
    if (!design || hasMoved()) return;
    await submit({ ...step, send: () => projects.lockForNextTeam(lead, design, send) });
  };
}
