import { siteUser } from '@services/admin/notifications/sms-details';
import { visit } from '@services/admin/planner/visit-plan-record';
import { site, siteHistory } from '@services/admin/sites/site-reader';
import { foundPayments } from '@services/records/book-kitchen/payment-details';
import { carpenter } from '@services/records/carpenters/carpenter';
import { bomItem } from '@services/records/design/bom';
import {
  needMapping,
  projectList,
  projectMedia,
  techCheckReply,
} from '@services/records/design/design-project';
import { deskSite } from '@services/records/desks/desk-site';
import { comment } from '@services/records/documents/comment';
import { qcFormList } from '@services/records/installation/qc-form';
import { readinessForm } from '@services/records/installation/site-readiness';
import { workItems } from '@services/records/installation/site-work';
import { lead } from '@services/records/leads/lead-reader';
import { miscOrder } from '@services/records/misc-orders/misc-order';
import { plannedVisit } from '@services/records/planner/visit-plan';
import { answerOf } from '@services/requests/answers';
import { masterRow } from '@services/requests/master-data';
import { type Kind, list } from '@services/requests/reader';
import { describe, expect, it } from 'vitest';

const NO_ANSWER = 'no answer';

/** Kinds of payload, each with one that has come or may come, and what the screens get of it. */
// prettier-ignore
const TABLE: [name: string, payload: Kind<unknown>, came: unknown, read: unknown][] = [
  ['options', list(masterRow), [{ VALUE: 12 }, { VALUE: null }, null, { ID: 3 }], [{ VALUE: '12' }]],
  ['options', list(masterRow), ['Price', { ID: 2, LOST_REASON: 'Budget' }, { CATEGORY_NAME: 'Sizes', VALUE: 'L' }],
    [{ VALUE: 'Price' }, { VALUE: 'Budget' }, { VALUE: 'L' }]],
  ['options', list(masterRow), null, NO_ANSWER],
  ['comments', list(comment), [null, {}, { COMMENT_DETAILS: null }, { COMMENT_DETAILS: { KEYS: [null, { ID: 7 }], COMMENT_BODY: 5 } }],
    [{ COMMENT_DETAILS: { KEYS: [{ ID: '', TYPE: '' }, { ID: '7', TYPE: '' }], COMMENT_BODY: '5', ATTACHMENT_URL: [] } }]],
  ['comments', list(comment), [{ COMMENT_DETAILS: { ATTACHMENT_URL: 's/a' } }, { COMMENT_DETAILS: { ATTACHMENT_URL: ['undefined', null] } }],
    [{ COMMENT_DETAILS: { ATTACHMENT_URL: ['s/a'] } }, { COMMENT_DETAILS: { ATTACHMENT_URL: [] } }]],
  ['a lead', lead, { SITE_ID: 7, CREATION_DATE: 20240305140709, SQ_NAME: 'null', OWNER: 'null', ADVANCE_AMOUNT_RECEIVED: 'null', TOTAL_SITE_VALUE: '12.50', SENT_TO_PLANNING_TEAM: '0' },
    { SITE_ID: '7', CREATION_DATE: '20240305140709', SQ_NAME: '', OWNER: undefined, ADVANCE_AMOUNT_RECEIVED: undefined, TOTAL_SITE_VALUE: '12.50', SENT_TO_PLANNING_TEAM: false }],
  ['a lead', lead, { SITE_ID: 7, SENT_TO_PLANNING_TEAM: 'YES', LOG_ZOREZ_ORDER_FLAG: 'No' }, { SENT_TO_PLANNING_TEAM: true, LOG_ZOREZ_ORDER_FLAG: 0 }],
  ['a site', site, { SITE_ID: 7, OWNER: 'null', LAST_UPDATE_ACTIVITY: 5, CRM_LEAD_NUMBER: 0 },
    { SITE_ID: '7', OWNER: undefined, LAST_UPDATE_ACTIVITY: '5', CRM_LEAD_NUMBER: '' }],
  ["a desk's sites", list(deskSite), [{ SQ_NAME: 'Nobody-Kitchen' }, { SITE_ID: 7 }], [{ SITE_ID: '7' }]],
  ['a history', siteHistory, [null, { DESIGN: [null, { SITE_ID: 7 }] }, { DISPATCH: null }], [{}, { DESIGN: [{ SITE_ID: '7' }] }, {}]],
  ['a history', siteHistory, [], NO_ANSWER],
  ['payments', foundPayments, [], []],
  ['payments', foundPayments, [{}], []],
  ['payments', foundPayments, [{ PAYMENT_DETAILS: [null, { ID: '4', AMOUNT: 'null' }] }], [{ ID: 4, AMOUNT: '', TYPE_OF_PAYMENT: '' }]],
  ['payments', foundPayments, [{ PAYMENT_DETAILS: null }], []],
  ['carpenters', carpenter, { CARPENTER_NAME: 5, HELPER_ASSIGNED: null }, { CARPENTER_NAME: '5', HELPER_ASSIGNED: [], CARPENTER_VISIT_DONE: [] }],
  ['a visit', plannedVisit, { SUPERVISIOR_VISIT_DONE: [null, { NAME: 12 }] }, { SUPERVISIOR_VISIT_DONE: [{ NAME: '12', VISIT_DATE: '' }], VISIT_DATE_FROM: '' }],
  ['a visit of the older build', visit, { VISIT_DATE_FROM: '2026/12/28 00:00:00', SUPERVISIOR_VISIT_DONE: [{ VISIT_DATE: '28-Dec-2026' }] },
    { VISIT_DATE_FROM: '2026-12-28', VISIT_DATE_TO: '', SUPERVISIOR_VISIT_DONE: [{ VISIT_DATE: '2026-12-28' }] }],
  ['site work', workItems, [null, { POSITION_OF_WORK: 1 }, { WORK_DONE: 'Chimney', WORK_DATE: 'soon' }], [{ WORK_DONE: 'Chimney', WORK_DATE: undefined }]],
  ['a readiness form', readinessForm, { FORM_OPTIONS: [null, { formQuestions: [null, { name: 'Dry?', isAssigned: null }] }] },
    { REMARKS: '', FORM_OPTIONS: [{ formQuestions: [{ name: 'Dry?', isAssigned: '' }] }] }],
  ['QC questions', qcFormList, [null, { Doors: [{ Hinges: [null, { QUESTIONS: 'Tight?' }] }] }], [{ Doors: [{ Hinges: [{ QUESTIONS: 'Tight?', SELECTED_VALUE: '' }] }] }]],
  ['a bill of materials', list(bomItem), [null, { name: 7, children: [null, { name: 'Shelf' }] }], [{ name: '7', children: [{ name: 'Shelf' }] }]],
  ['a tech check', techCheckReply, { techCheckResponse: [null, { status: 0, cabinetType: [null] }] }, { techCheckResponse: [{ status: false, cabinetType: [] }] }],
  ['designs', projectList, { projects: [null, { id: 5, isFinalized: 1, isLocked: null }] }, { projects: [{ id: '5', isFinalized: true, isLocked: undefined }] }],
  ['renders', projectMedia, { media: [null, { name: 'HQ rendering' }, { url: 's/a' }] }, { media: [{ url: 's/a', name: '' }] }],
  ['a questionnaire', needMapping, { questions: [null, { id: 1 }], answers: [{ id: 1 }], questionAnswerDependencies: [] }, NO_ANSWER],
  ['a misc order', miscOrder, { MISC_ORDER_ID: '9', PRODUCT: [null, { PRODUCT_NAME: 3 }] }, { MISC_ORDER_ID: 9, PRODUCT: [{ PRODUCT_NAME: '3' }] }],
  ["a site's people", list(siteUser), undefined, NO_ANSWER],
];

describe('an odd reply', () => {
  it.each(TABLE)('with %s', (_, payload, USER_DATA, expected) => {
    const read = () => answerOf(payload)({ SUCCESS: 1, USER_DATA });
    if (expected === NO_ANSWER) expect(read).toThrow();
    else expect(read()).toMatchObject(expected as object);
  });
});
