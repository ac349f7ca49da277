import { inject } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { type Step, submitter } from '../../writes/submitter';
import { ErrorPanel } from './error-panel';

export interface OlderStep<Reply> extends Omit<Step<Reply>, 'withoutLoader' | 'failureText'> {
  /** The title of the alert that tells a failing check, or a failure that no request has told. */
  errorTitle?: string;
}

/** `submitter()` for the administrator build: each request shows its own loader, and problems come as alerts. */
export function olderSubmitter() {
  const submit = submitter();
  const dialogs = inject(Dialogs);
  const errorPanel = inject(ErrorPanel);

  const send = <Reply>({ errorTitle, ...step }: OlderStep<Reply>) =>
    submit<Reply>({
      withoutLoader: true,
      successButton: 'Ok',
      refuse: (message) => dialogs.notice(errorTitle, message),
      failed: (failure) => errorPanel.show(failure, errorTitle),
      ...step,
    });
  return Object.assign(send, { resume: () => submit.resume() });
}
