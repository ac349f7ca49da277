import {
  READINESS_EVIDENCE,
  type ReadinessForm,
  type ReadinessGroup,
  type SiteReadinessRecord,
} from '../../../src/services/records/installation/site-readiness.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, filterOf, type Handler, ok } from '../../area.ts';
import { seedComment } from '../../seed/comments.ts';
import { PROJECT_TYPES } from '../../seed/master-lists.ts';
import { seedFile } from '../../seed/pictures.ts';
import { type Store, table } from '../../store/store.ts';

const QUESTIONS = {
  MANDATORY_YES: [
    'Is the flooring complete?',
    'Are the plumbing and electrical points as in the drawing?',
    'Is there a dry, lockable place for the material?',
  ],
  MANDATORY: ['Is the painting complete?', 'Can the lift be used for the material?'],
};

const groups = (isAssigned: string): ReadinessGroup[] =>
  (['MANDATORY_YES', 'MANDATORY'] as const).map((type) => ({
    type,
    formQuestions: QUESTIONS[type].map((name) => ({ name, isAssigned })),
  }));

export const formBySite = table(() => new Map<string, ReadinessForm>());

/** Gives a lead a readiness form with an answer to each question, and by default a picture as evidence. */
export function seedReadiness(store: Store, lead: LeadInfo, { answer = 'Yes', evidence = true } = {}): void {
  formBySite(store).set(lead.SITE_ID, {
    FORM_OPTIONS: groups(answer),
    REMARKS: 'The site is clean and dry.',
  });
  if (!evidence) return;
  seedComment(store, lead, {
    COMMENT_TITLE: READINESS_EVIDENCE.title,
    PAGE_TITLE: READINESS_EVIDENCE.page,
    COMMENT_BODY: lead.PROJECT_TYPE,
    ATTACHMENT_URL: [seedFile(store, lead, 'green-kitchen')],
  });
}

export const readinessMaster = () =>
  [...PROJECT_TYPES, 'Modular', 'Civil'].map((PROJECT_TYPE) => ({ PROJECT_TYPE, FORM_OPTIONS: groups('') }));

export const readReadinessForm: Handler = ({ store, body }) => {
  const form = formBySite(store).get(filterOf(body as object).SITE_ID ?? '');
  return ok(form ? [form] : []);
};

export const replaceReadinessForm: Handler = ({ store, body }) => {
  const record = body as SiteReadinessRecord;
  const siteId = String(record.SITE_ID);
  // Only the field app sends remarks. A member that isn't sent keeps its value, so a save in the
  // administrator build doesn't remove them.
  formBySite(store).set(siteId, { ...formBySite(store).get(siteId), ...record });
  return ok('Form saved');
};

export const readiness: Area = {
  operations: {
    'POST /api/main/getsitereadinessmaster': () => ok(readinessMaster()),
    'POST /api/main/getsitereadinessform': readReadinessForm,
    'POST /api/main/add_sitereadinessform': replaceReadinessForm,
  },
};
