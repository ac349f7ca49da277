import type { LeadInfo, Stage } from '@services/records/leads/lead';
import { groupOf } from '@services/session/designations';
import type { UserService } from '@services/session/user.service';

const EARLY_STAGES: Stage[] = ['LEAD_CREATION', 'SITE_VISIT', 'DESIGN'];
const AFTER_ORDER = /^(ORDER_LOG|DISPATCH|INSTALLATION.*|SITE_CLOSURE|IN_SERVICE)$/;

/** Which of the customer's details this user sees, and which have a pencil to edit them. */
export function editRights(
  { CURRENT_STAGE: stage, OWNER_GROUP }: Pick<LeadInfo, 'CURRENT_STAGE' | 'OWNER_GROUP'>,
  user: UserService,
) {
  const isEarly = EARLY_STAGES.includes(stage);
  const isOwner = groupOf(user.DESIGNATION()) === OWNER_GROUP;
  const disableField = isEarly && !isOwner && !user.ISADMIN();
  const disableAlternateEmailID = isEarly ? disableField : !isOwner || AFTER_ORDER.test(stage);
  return {
    showsPersonalDetails: stage === 'LEAD_CREATION' || stage === 'SITE_VISIT',
    canEditPriority: isEarly,
    canEditPhoneNo: isEarly,
    hasPencils: !user.ISDNO() && !disableField,
    hasAlternateEmailPencil: !user.ISDNO() && !disableAlternateEmailID,
  };
}
