import { randomInt } from 'node:crypto';
import {
  mapQuestions,
  QC_CHOICES,
  type QcFormList,
  type QcFormRecord,
  type QcHeaderGroup,
} from '../../../src/services/records/installation/qc-form.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import { type Area, ok } from '../../area.ts';
import { moment } from '../../dates.ts';
import { type Store, table } from '../../store/store.ts';

const asks = (QUESTIONS: string, QUESTION_AWNS: string) => ({ QUESTIONS, QUESTION_AWNS, SELECTED_VALUE: '' });

const QC_MASTER: QcHeaderGroup[] = [
  {
    header: 'Cabinets',
    values: [
      {
        subHeader: 'Base units',
        questions: [asks('Level and alignment', 'GB'), asks('Gap between the shutters', 'ML')],
      },
      {
        subHeader: 'Wall units',
        questions: [asks('Fixed firmly to the wall', 'YN'), asks('Working of the hinges', 'GA')],
      },
    ],
  },
  { header: 'Handover', values: [{ subHeader: '', questions: [asks('Cleaning of the site', 'DN')] }] },
];

const asRead = (groups: QcHeaderGroup[]): QcFormList =>
  groups.map(({ header, values }) => ({
    [header]: values.map(({ subHeader, questions }) => ({ [subHeader]: questions })),
  }));

// The stored forms, by site.
export const qcForms = table(() => new Map<string, Pick<QcFormRecord, 'QC_FORM_QUESTIONS' | 'QC_REMARKS'>>());
export const jobCards = table(() => new Map<string, object>());
/** The one-time passwords that were sent for each site. Only the last one is valid. */
export const jobOtps = table(() => new Map<string, string[]>());

const siteOf = (body: unknown) => String((body as LeadInfo).SITE_ID);

/** Gives a site its job card and its quality check. */
export function seedJobForms(store: Store, { SITE_ID }: LeadInfo): void {
  const QC_FORM_QUESTIONS = mapQuestions(QC_MASTER, (question) => ({
    ...question,
    SELECTED_VALUE: QC_CHOICES[question.QUESTION_AWNS]?.[0] ?? '',
  }));
  qcForms(store).set(SITE_ID, { QC_FORM_QUESTIONS, QC_REMARKS: 'One hinge was adjusted.' });
  jobCards(store).set(SITE_ID, {
    INSTALLER_CODE: 'INS-014',
    COUNTER_TOP: 'Dealer',
    COUNTER_TOP_VENDOR_CODE: 'CT-220',
    WARRANTY_PROVIDED: 'Yes',
    INSTALLATION_START_DATE: moment(-20),
    INSTALLATION_CHECK_DATE: moment(-14),
    USABLE_DATE: moment(-13),
    JOB_COMPLETION_DATE: moment(-12),
    JCF_DATE: moment(-11),
    COMMENTS: 'Handed over to the customer.',
  });
}

export const jobForms: Area = {
  operations: {
    // The form isn't stored, since no screen reads it back.
    'POST /api/main/create_jc_form': () => ok('Form saved'),

    'POST /api/main/create_ijcform': ({ store, body }) => {
      jobCards(store).set(siteOf(body), body as object);
      return ok('Form saved');
    },

    'GET /api/main/getInstallationJobCard': ({ store, query }) =>
      ok([jobCards(store).get(query.siteId ?? '') ?? []].flat()),

    'GET /api/main/qc_form': ({ store, query: { siteId } }) => {
      if (!siteId) return ok([{ QC_FORM_LIST: asRead(QC_MASTER) }]);
      const form = qcForms(store).get(siteId);
      return ok(
        form ? [{ QC_FORM_LIST: asRead(form.QC_FORM_QUESTIONS) }, { QC_REMARKS: form.QC_REMARKS }] : [],
      );
    },

    'POST /api/main/qc_form': ({ store, body }) => {
      qcForms(store).set(siteOf(body), body as QcFormRecord);
      return ok('Form saved');
    },

    'POST /api/front-line/GENERATE_OTP': ({ store, body }) => {
      const otp = String(randomInt(1000, 10_000));
      jobOtps(store).set(siteOf(body), [...(jobOtps(store).get(siteOf(body)) ?? []), otp]);
      console.log(`SMS to ${(body as { MOBILE: string }).MOBILE}: ${otp} gives the customer's approval.`);
      return ok('OTP SENT');
    },

    'POST /api/front-line/VERIFY_OTP': ({ store, body }) => {
      const { OTP } = body as { OTP: string };
      const sent = jobOtps(store).get(siteOf(body)) ?? [];
      if (OTP === sent.at(-1)) return ok('OTP VERIFIED SUCCESSFULY');
      return ok(sent.includes(OTP) ? 'OTP EXPIRED' : 'OTP INCORRECT');
    },
  },
};
