import { inject } from '@angular/core';
import { Dialogs } from '../../feedback/dialogs';
import { submitter } from '../../feedback/submitter';
import { ErrorPanel } from './error-panel';
/** `submitter()` for the administrator build: each request shows its own loader, and problems come as alerts. */
export function olderSubmitter() {
    const submit = submitter();
    const dialogs = inject(Dialogs);
    const errorPanel = inject(ErrorPanel);
    const send = ({ errorTitle, ...step }) => submit({
        withoutLoader: true,
        refuse: (message) => dialogs.notice(errorTitle, message),
        failed: (failure) => errorPanel.show(failure, errorTitle),
        ...step,
    });
    return Object.assign(send, { resume: () => submit.resume() });
}
