import { inject } from '@angular/core';
import type { SiteDetail } from '@components/admin/detail/site-detail';
import { projectTypeStep } from '@services/admin/book-kitchen/booking-steps';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import { PROJECT_TYPES, sqNameFor } from '@services/admin/sites/project-types';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { Sites } from '@services/admin/sites/sites';
import { Dialogs } from '@services/feedback/dialogs';
import { textOf } from '@services/values/held';

/** Gives the function that asks for the site's project type, and stores it as confirmed. */
export function projectTypeChoice(detail: SiteDetail): () => Promise<void> {
  const sites = inject(Sites);
  const dialogs = inject(Dialogs);
  const submit = olderSubmitter();

  return async () => {
    if (submit.resume()) return;
    const type = await dialogs.choose({
      title: 'Edit / Confirm the Project Type',
      options: PROJECT_TYPES,
      chosen: textOf(detail.site().PROJECT_TYPE),
      required: true,
      submit: 'Confirm',
    });
    if (!type) return;
    const step = ({ SQ_NAME }: SiteRecord) => projectTypeStep(type, sqNameFor(textOf(SQ_NAME), type));
    await submit({
      send: () => sites.update(detail.site(), step, { failure: 'Project Type updation failed !' }),
      done: () => dialogs.notice('Project type has been confirmed successfully !'),
    });
  };
}
