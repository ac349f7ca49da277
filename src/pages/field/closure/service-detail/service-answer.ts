import { installationUpdate } from '@services/records/installation/installation-update';
import type { LeadInfo } from '@services/records/leads/lead';
import type { PictureKind } from '@components/documents/pictures/lead-pictures';
import type { LeadUpdateRequest } from '@services/records/leads/lead-update';
import { asItCame } from '@services/requests/reader';

export interface ServiceAnswer {
  /** Whether the client takes the first service: "Yes" or "No". */
  selectedOption: string;
  serviceRemarksEntered: string;
  reasonEntered: string;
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

export const takesService = (answer: ServiceAnswer) => answer.selectedOption === 'Yes';

export function serviceUpdate(lead: LeadInfo, userId: string, answer: ServiceAnswer): LeadUpdateRequest {
  const remarks = takesService(answer) ? answer.serviceRemarksEntered.trim() || 'N/A' : answer.reasonEntered;
  const { OWNER_GROUP, EXPECTED_CLOSURE_DATE } = asItCame(lead);
  return {
    ...installationUpdate(lead, userId, {
      CURRENT_STAGE: 'CLOSED_SERVICE',
      LAST_UPDATE_ACTIVITY: 'CLOSED_SERVICE',
      OWNER_GROUP,
    }),
    EXPECTED_CLOSURE_DATE,
    IS_CLIENT_WILLING_TO_TAKE_SERVICE: answer.selectedOption,
    SERVICE_CLOSED_REMARKS: remarks.replaceAll('\n', ' '),
  };
}
