import { inject, Injector, runInInjectionContext } from '@angular/core';
import type { Message } from '../feedback/dialog';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import { refusal } from '../requests/replies';
import { textOf } from '../values/held';
import { OpenView } from '../views/open-view';
import { OpenViews } from '../views/open-views';
import { OverlaySteps } from '../views/overlays';
import { shownScreenName } from '../views/screen-name';
import { StepUnderWay } from '../views/step-under-way';
import { UnsavedEntries } from '../views/unsaved-entries';
import { UnsentFiles } from '../views/unsent-files';
import { HalfDone, type Once, Progress } from './half-done';
import { Queues } from './queues';

/** For a step that had to wait while another one moved the lead on. Both can be the same step, sent twice. */
const MOVED_ALREADY = 'Your last step has just moved this lead on. Nothing more was sent.';
const TYPE_ON = 'Still saving what you had entered. What you type now needs another save.';

/**
 * The message for a write that turns out to be stored after its step has failed. It names the step by its
 * success message, or else by its screen. With `isPart`, other writes of the step are still missing.
 */
function storedLate({ success, toast }: Step<unknown>, screen: string, isPart: boolean): string {
  if (isPart)
    return `A part of your step on "${screen}" has been saved after all. Please take it again, to send the rest.`;
  const [text = toast] = [success].flat();
  return typeof text === 'string'
    ? `What got no answer has been saved after all: "${text}"`
    : `What got no answer on "${screen}" has been saved after all.`;
}

/** A condition that must hold, and the toast that says so when it doesn't. */
export type Check = readonly [holds: boolean, message: string];

export function firstFailure(checks: readonly Check[]): string | undefined {
  return checks.find(([holds]) => !holds)?.[1];
}

/** A step that stores something. Its members take effect in the order in which they stand here. */
export interface Step<Reply> {
  /** A signal form. While it is invalid its messages show and nothing is sent. */
  form?: () => { valid(): boolean; markAsTouched(): void };
  checks?: readonly Check[];
  /** Shows the message of the first failing check, in place of the toast. */
  refuse?: (message: string) => unknown;
  /** A NO/YES question, or a function that asks another and resolves with true for yes. */
  confirm?: Message | (() => Promise<boolean | undefined>);
  /**
   * For a step after which nothing more can be saved on its screen: the drafts that it sends. Before that, the
   * user is asked about all other unsaved entries for this lead, on any screen.
   */
  takesAlong?: readonly object[];
  loaderText?: string;
  /**
   * Lets people type on once they have closed the loader. For a step whose screen stays open, and that sends
   * only what was typed before the tap, as `LeadDetail.step` does.
   */
  letsTypeOn?: boolean;
  /** For a step whose requests each show a loader of their own. */
  withoutLoader?: boolean;
  /**
   * Names a step of several writes among those of its site. Whoever leaves its form halfway and fills it in
   * again then goes on where the step stopped, and a second step of this kind waits for the first.
   */
  kind?: string;
  /**
   * Sends the writes. A refusal as its reply, or as that of a write in `once`, makes the step fail.
   * `isHalfDone` says that an earlier try has stored a part.
   */
  send: (once: Once, isHalfDone: boolean) => Promise<Reply>;
  /** What the toast says of a failure for which the service gives no reason. */
  failureText?: string;
  /** Says why the step has failed, in place of the toast. `describeFailure` gives the text. */
  failed?: (failure: unknown) => unknown;
  /** A toast that says that the step has worked. */
  toast?: string;
  /** A dialog that says that the step has worked, and waits for OK. */
  success?: Message;
  /** The text of the dialog's button, if not "OK". */
  successButton?: string;
  /** Does what follows, such as opening the next screen. The record is saved, whatever happens here. */
  done?(reply: Reply): unknown;
}

export interface Submit {
  <Reply>(step: Step<Reply>): Promise<boolean>;
  /**
   * Whether a step is under way. If so, its loader shows again. Call it before a step that first asks
   * questions of its own, so that a second tap doesn't ask them again: `if (this.submit.resume()) return;`
   */
  resume(): boolean;
}

/**
 * Gives the function that sends a step: it checks, confirms, sends, says what happened, and moves on. It
 * resolves with whether the step was saved. A tap while a step is under way sends nothing.
 */
export function submitter(): Submit {
  const loader = inject(Loader);
  const toasts = inject(Toasts);
  const dialogs = inject(Dialogs);
  const overlaySteps = inject(OverlaySteps, { optional: true });
  const views = inject(OpenViews);
  const view = inject(OpenView);
  const queues = inject(Queues);
  const halfDone = inject(HalfDone);
  const unsent = inject(UnsentFiles);
  const unsaved = inject(UnsavedEntries);
  /** How far the steps without a `kind` have come, which only this screen remembers. */
  const ownProgress = new Progress();
  const underWay = inject(StepUnderWay, { optional: true }) ?? new StepUnderWay();

  const siteId = () => textOf(view.site()?.SITE_ID);
  const nameOf = ({ kind }: Step<unknown>) => kind && `${kind} ${siteId()}`;

  /** Waits for other steps about the same lead, so that no question rests on what they are just changing. */
  async function othersEnd(step: Step<unknown>): Promise<void> {
    const others = [siteId(), nameOf(step)].flatMap((about) => (about && queues.end(about)) || []);
    if (!others.length) return;
    await loader.during(Promise.all(others));
    // Another step may still have a write to send, which goes first.
    await new Promise((resume) => setTimeout(resume));
    if (step.confirm && view.hasMoved()) throw refusal(MOVED_ALREADY);
  }

  async function mayBeSent(step: Step<unknown>): Promise<boolean> {
    const { form, checks = [], refuse, confirm, takesAlong } = step;
    form?.().markAsTouched();
    if (form && !form().valid()) return false;
    const problem = firstFailure(checks);
    if (problem && refuse) refuse(problem);
    else toasts.showToast(problem);
    if (problem) return false;
    if (confirm && (await (typeof confirm === 'function' ? confirm() : dialogs.ask(confirm))) !== true)
      return false;
    return !takesAlong || unsaved.mayLeave(view, dialogs, { closes: true, takesAlong });
  }

  async function send<Reply>(step: Step<Reply>, tapped: number): Promise<Reply> {
    const name = nameOf(step);
    const screen = shownScreenName();
    let progress: Progress | undefined;
    const attempt = () => {
      progress = name ? halfDone.progressOf(name, tapped) : ownProgress;
      view.setLastStep(progress);
      return progress.goOn(step.send);
    };
    const { letsTypeOn } = step;
    const late = () => storedLate(step, screen, !!progress?.isSendingPart());
    const sending = views.during({ view, letsTypeOn, tapped, storedLate: late }, () =>
      name ? queues.take(name, attempt) : attempt(),
    );
    unsent.during(sending).catch(() => undefined);
    const underLoader = () =>
      loader.during(sending, step.loaderText, undefined, letsTypeOn ? TYPE_ON : undefined);
    underWay.showLoader = () => underLoader().catch(() => undefined);
    const awaited = step.withoutLoader ? sending : underLoader();
    return awaited.finally(() => (underWay.showLoader = undefined));
  }

  async function run<Reply>(step: Step<Reply>): Promise<boolean> {
    underWay.exists = true;
    const tapped = Date.now();
    let reply: Reply;
    try {
      await othersEnd(step);
      if (!(await mayBeSent(step))) return false;
      reply = await send(step, tapped);
      toasts.showToast(step.toast);
      if (step.success) await dialogs.successAlert(step.success, step.successButton);
    } catch (failure) {
      if (step.failed) step.failed(failure);
      else toasts.showFailure(failure, step.failureText);
      return false;
    } finally {
      underWay.exists = false;
    }
    await step.done?.(reply);
    return true;
  }

  function resume(): boolean {
    underWay.showLoader?.();
    return underWay.exists;
  }

  function submit<Reply>(step: Step<Reply>): Promise<boolean> {
    if (resume()) return Promise.resolve(false);
    const running = run(step);
    overlaySteps?.add(running);
    return running;
  }

  return Object.assign(submit, { resume });
}

/**
 * Gives each row of a list a submitter of its own, for a step such as its heart. So the step of one row
 * neither delays nor prevents that of another.
 */
export function rowSubmitter(): (row: unknown) => Submit {
  const injector = inject(Injector);
  const views = inject(OpenViews);
  const list = inject(OpenView);
  const submits = new Map<unknown, Submit>();
  return (row) => {
    const viewOfRow = () => views.injectorOf(OpenView.of({ row }, list), injector);
    const submit = submits.get(row) ?? runInInjectionContext(viewOfRow(), submitter);
    submits.set(row, submit);
    return submit;
  };
}
