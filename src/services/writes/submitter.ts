import { inject, Injector, runInInjectionContext } from '@angular/core';
import type { Message } from '../feedback/dialog';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import { accepted, refusal } from '../requests/replies';
import { textOf } from '../values/held';
import { OpenView } from '../views/open-view';
import { OpenViews } from '../views/open-views';
import { OverlaySteps } from '../views/overlays';
import { StepUnderWay } from '../views/step-under-way';
import { UnsavedEntries } from '../views/unsaved-entries';
import { UnsentFiles } from '../views/unsent-files';
import { HalfDone, Progress, UNNOTICED } from './half-done';
import { Queues } from './queues';

/** It may be the same step, from a screen that was left. */
const MOVED_ALREADY = 'Your last step has just moved this lead on. Nothing more was sent.';
const TYPE_ON = 'Still saving what you had entered. What you type now needs another save.';

/** Names the step by what it says when it is done, or else by its screen. That a `part` is stored isn't that yet. */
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

/** In place of `entries`: `once(name, write, EACH_TRY)` makes the write again with each try, and still knows it for a part. */
export const EACH_TRY = Symbol('each try');

/**
 * Makes one of a step's several writes, other than the last, unless it went through on an earlier try: then it gives that
 * reply. Put into the name whatever makes it another write, such as a file's link or a note's text. A record that takes the
 * place of the last one goes again once its `entries` have changed.
 */
export type Once = <Reply>(
  name: string,
  write: () => Promise<Reply>,
  entries?: string | typeof EACH_TRY,
) => Promise<Reply>;

/** One step that writes. Its parts run in the order in which they stand here. */
export interface Step<Reply> {
  /** A signal form. While it is invalid its messages show and nothing is sent. */
  form?: () => { valid(): boolean; markAsTouched(): void };
  checks?: readonly Check[];
  /** Tells the first failing check in place of the toast. */
  refuse?: (message: string) => unknown;
  /** A NO/YES question, or a function that asks another and resolves with true for yes. */
  confirm?: Message | (() => Promise<boolean | undefined>);
  /**
   * For a step after which nothing more can be saved on its screen: the drafts that it sends. Whatever else is typed
   * there is asked about before.
   */
  takesAlong?: readonly object[];
  loaderText?: string;
  /**
   * What it sends is fixed with the tap, as `LeadDetail.step` does, and its screen stays. So people can type on once they
   * have closed the loader.
   */
  letsTypeOn?: boolean;
  /** For a step whose requests each show a loader of their own. */
  withoutLoader?: boolean;
  /**
   * Tells a step of several writes from the site's others. Whoever has left its form halfway, and fills it in again, then
   * goes on where it stopped, and a second one waits for the first.
   */
  kind?: string;
  /**
   * Its reply is tested for a refusal, and so is that of each write that goes through `once`. An earlier try can have
   * stopped halfway.
   */
  send: (once: Once, isHalfDone: boolean) => Promise<Reply>;
  /** What the toast says of a failure for which the service gives no reason. */
  failureText?: string;
  /** Tells the failure in place of the toast, with `describeFailure`. */
  failed?: (failure: unknown) => unknown;
  /** Says that it worked, in passing. */
  toast?: string;
  /** Says that it worked, and waits for OK. */
  success?: Message;
  /** The text of that button, if not "OK". */
  successButton?: string;
  /** Moves on. The record is saved by now, whatever happens here. */
  done?(reply: Reply): unknown;
}

export interface Submit {
  <Reply>(step: Step<Reply>): Promise<boolean>;
  /**
   * For a step that asks questions of its own first: whether one is under way. Its loader then shows again, and a
   * second tap asks nothing: `if (this.submit.resume()) return;`
   */
  resume(): boolean;
}

/**
 * The way every form is sent: check, confirm, send, say what happened, move on.
 * The function resolves with whether the step was saved. A tap while one is under way sends nothing.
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
  /** Of steps that are known on this screen alone. */
  const ownProgress = new Progress();
  const underWay = inject(StepUnderWay, { optional: true }) ?? new StepUnderWay();

  const siteId = () => textOf(view.site()?.SITE_ID);
  const nameOf = ({ kind }: Step<unknown>) => kind && `${kind} ${siteId()}`;

  /** A question must not rest on what another step about the same lead is just changing. */
  async function othersEnd(step: Step<unknown>): Promise<void> {
    const others = [siteId(), nameOf(step)].flatMap((about) => (about && queues.end(about)) || []);
    if (!others.length) return;
    await loader.during(Promise.all(others));
    // Another step may have more to send, which goes first.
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
    const [screen = ''] = document.title.split(' – ');
    /** Of the writes that go through `once`, how many are on their way. */
    let parts = 0;
    const attempt = async () => {
      const progress = name ? halfDone.progressOf(name, tapped) : ownProgress;
      const { replies } = progress;
      view.sends(progress);
      // The screen's other steps can have stopped halfway too, and keep what they know.
      let usesOnce = false;
      const once: Once = async (part, write, entries) => {
        usesOnce = true;
        const known = replies.get(part);
        if (known && known.entries === entries) return known.reply as ReturnType<typeof write>;
        // "Monday" is stored, and "Tuesday" gets no answer: whoever goes back to "Monday" must send that again.
        delete known?.entries;
        parts++;
        const reply = accepted(await write().finally(() => parts--));
        if (entries !== EACH_TRY) replies.set(part, { entries, reply });
        return reply;
      };
      const reply = accepted(await step.send(once, replies.size > 0));
      // A tap before that, in its form filled in anew, has meant the same step.
      if (name) progress.until = Date.now() + UNNOTICED;
      else if (usesOnce) replies.clear();
      return reply;
    };
    const { letsTypeOn } = step;
    const late = () => storedLate(step, screen, parts > 0);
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

/** For a step that each row of a list has, such as its heart: one row's step neither holds up nor swallows another's. */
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
