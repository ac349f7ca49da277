import type { PictureKind } from '@components/documents/pictures/lead-pictures';
import { installationUpdate } from '@services/records/installation/installation-update';
import type { LeadInfo } from '@services/records/leads/lead';
import { type EntriesOf, field, leadForm } from '@services/records/leads/lead-form';
import type { LeadUpdateRequest } from '@services/records/leads/lead-update';
import { asItCame } from '@services/requests/reader';

const remark = field({ read: () => '', send: () => ({}) });
/** The remarks for the two answers. The update sends only those for the given answer. */
export const SERVICE_REMARKS = leadForm({ serviceRemarksEntered: remark, reasonEntered: remark });

interface ServiceAnswer extends EntriesOf<typeof SERVICE_REMARKS> {
  /** Whether the client takes the first service: "Yes" or "No". */
  selectedOption: string;
}

const filedAs = (eventType: string): PictureKind => ({
  eventType,
  takes: 'documents',
  inUserFolder: true,
  deletion: {
    question: 'Are you sure you want to delete the image?',
    toast: 'Document Deleted Successfully.',
  },
});

/** Each answer has its own list of files. */
export const SERVICE_FILES = {
  feedback: filedAs('SERVICE_FEEDBACK'),
  approval: filedAs('NON_SERVICE_APPROVAL_DOCUMENT'),
};

export function serviceUpdate(lead: LeadInfo, userId: string, answer: ServiceAnswer): LeadUpdateRequest {
  const { selectedOption, serviceRemarksEntered, reasonEntered } = answer;
  const remarks = selectedOption === 'Yes' ? serviceRemarksEntered.trim() || 'N/A' : reasonEntered;
  const { OWNER_GROUP, EXPECTED_CLOSURE_DATE } = asItCame(lead);
  return {
    ...installationUpdate(lead, userId, {
      CURRENT_STAGE: 'CLOSED_SERVICE',
      LAST_UPDATE_ACTIVITY: 'CLOSED_SERVICE',
      OWNER_GROUP,
    }),
    EXPECTED_CLOSURE_DATE,
    IS_CLIENT_WILLING_TO_TAKE_SERVICE: selectedOption,
    SERVICE_CLOSED_REMARKS: remarks.replaceAll('\n', ' '),
  };
}
