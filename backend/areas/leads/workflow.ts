import type { WorkflowRecord } from '../../../src/services/records/leads/workflow-record.ts';
import { type Area, ok } from '../../area.ts';
import { moment } from '../../dates.ts';
import { changeLead } from '../../store/leads.ts';

// prettier-ignore
const ALWAYS_TAKEN = [
  'CURRENT_STAGE', 'OWNER', 'OWNER_GROUP', 'LAST_UPDATE_ACTIVITY', 'LAST_UPDATED_BY', 'DC_REFERBACK_REMARKS',
  'HO_TECH_REJECTED_REASON',
];
const TAKEN_FOR_VALIDATION = [...ALWAYS_TAKEN, 'SUBMISSION_TYPE', 'REMARKS', 'KITCHEN_READY_DATE'];

export const workflow: Area = {
  operations: {
    // The other members are a copy of the lead in which some are emptied, so they must not be stored.
    'POST /api/main/create_workflow': ({ store, user, body }) => {
      const record = body as WorkflowRecord;
      const isValidation = record.LAST_UPDATE_ACTIVITY === 'DC_VALIDATION';
      const taken = isValidation ? TAKEN_FOR_VALIDATION : ALWAYS_TAKEN;
      changeLead(store, user, record.SITE_ID, {
        ...Object.fromEntries(Object.entries(record).filter(([field]) => taken.includes(field))),
        ...(isValidation && { RECEIVED_DATE_TIME: moment() }),
      });
      return ok('Workflow created successfully');
    },
  },
};
