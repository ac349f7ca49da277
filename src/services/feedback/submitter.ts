import { inject } from '@angular/core';
import { accepted } from '../requests/replies';
import type { Message } from './dialog';
import { Dialogs } from './dialogs';
import { Loader } from './loader';
import { Toasts } from './toasts';

/** A condition that must hold, and the toast that says so when it doesn't. */
export type Check = readonly [holds: boolean, message: string];

export function firstFailure(checks: readonly Check[]): string | undefined {
  return checks.find(([holds]) => !holds)?.[1];
}

/** One step that writes. Its parts run in the order in which they stand here. */
export interface Step<Reply> {
  /** A signal form. While it is invalid its messages show and nothing is sent. */
  form?: () => { valid(): boolean; markAsTouched(): void };
  checks?: readonly Check[];
  /** A NO/YES question. */
  confirm?: Message;
  loaderText?: string;
  /** Its reply is tested for a refusal. Of several requests, pass the earlier ones through `accepted`. */
  send: () => Promise<Reply>;
  /** Replaces the toast with the service's reason. */
  failed?: (failure: unknown) => unknown;
  /** Says that it worked, in passing. */
  toast?: string;
  /** Says that it worked, and waits for OK. */
  success?: Message;
  /** Moves on. The record is saved by now, whatever happens here. */
  done?: (reply: Reply) => unknown;
}

/**
 * The way every form is sent: check, confirm, send, say what happened, move on.
 * The function resolves with whether the step was saved, and ignores a tap while one is under way.
 */
export function submitter(): <Reply>(step: Step<Reply>) => Promise<boolean> {
  const loader = inject(Loader);
  const toasts = inject(Toasts);
  const dialogs = inject(Dialogs);
  let underWay = false;

  async function mayBeSent({ form, checks = [], confirm }: Step<unknown>): Promise<boolean> {
    form?.().markAsTouched();
    if (form && !form().valid()) return false;
    const problem = firstFailure(checks);
    toasts.showToast(problem);
    return !problem && (!confirm || (await dialogs.ask(confirm)) === true);
  }

  return async <Reply>(step: Step<Reply>) => {
    if (underWay) return false;
    underWay = true;
    let reply: Reply;
    try {
      if (!(await mayBeSent(step as Step<unknown>))) return false;
      reply = accepted(await loader.during(step.send(), step.loaderText));
      toasts.showToast(step.toast);
      if (step.success) await dialogs.successAlert(step.success);
    } catch (failure) {
      if (step.failed) step.failed(failure);
      else toasts.showFailure(failure);
      return false;
    } finally {
      underWay = false;
    }
    await step.done?.(reply);
    return true;
  };
}
