import { inject } from '@angular/core';
import { type Step, submitter } from '../../writes/submitter';
import { ErrorPanel } from './error-panel';
import { formRefuser } from './form-refuser';

export interface OlderStep<Reply> extends Omit<Step<Reply>, 'withoutLoader' | 'failureText'> {
  /** The title of the alert for a check that fails, or for a failure that no request has shown yet. */
  errorTitle?: string;
}

/** `submitter()` for the administrator build: requests show their own loaders, and problems show alerts. */
export function olderSubmitter() {
  const submit = submitter();
  const refuse = formRefuser();
  const errorPanel = inject(ErrorPanel);

  const send = <Reply>({ errorTitle, ...step }: OlderStep<Reply>) =>
    submit<Reply>({
      withoutLoader: true,
      successButton: 'Ok',
      refuse: (message) => refuse(errorTitle, message),
      failed: (failure) => errorPanel.show(failure, errorTitle),
      ...step,
    });
  return Object.assign(send, { resume: () => submit.resume() });
}
