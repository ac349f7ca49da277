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
  /** Ends the sentence "By Clicking "YES" you are giving your consent…", as in " and site will be…". */
  consequence: string;
  question: string;
  loading?: string;
  notFound?: string;
  lookupFailed?: string;
}

/** The consequence of a hand-over that locks the design. */
export const lockedWith = (team: string) =>
  ` and the site's control will be transferred to ${team} and the design will be locked to prevent any additional changes until you regain control`;

/** Asks for consent before a lead is handed over: the user accepts the errors of its finalized design. */
@Injectable({ providedIn: 'root' })
export class HandOverConsent {
  static readonly isOfEachView = true;

  private readonly projects = inject(FinalizedProjects);
  private readonly techCheck = inject(TechCheck);
  private readonly dialogs = inject(Dialogs);
  private readonly overlays = inject(Overlays);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  /** The id of the design that was found last. It is only a guess, as another one can be finalized by now. */
  private likely?: string;

  /** Finds the design in advance, so that its check can start right after the tap. */
  foresee(lead: LeadInfo): void {
    this.find(lead).catch(() => undefined);
  }

  /**
   * Gives the design after YES, and nothing after NO or without a design, which a toast says. An unanswered
   * question never resolves, so ask before the step's `submitter()`, as `nextTeamStep` does.
   */
  async ask(lead: LeadInfo, texts: ConsentTexts): Promise<DesignProject | undefined> {
    const {
      loading = 'Fetching errors in design if any...',
      notFound = NO_FINALIZED_PROJECT,
      lookupFailed = 'Unable to fetch errors in finalized design.Please try again later.!!',
    } = texts;
    // If an overlay has opened meanwhile, the question would seem to be about that. So it isn't asked.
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

  /** Checks the last known design while the finalized one is looked up, since mostly they are the same. */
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
 * Gives a function that hands a lead over to the next team: it asks for consent and locks the design. Pass it
 * the screen's own `submitter()`, and `hasMoved`, which tells whether the lead has moved meanwhile.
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
