import { signal } from '@angular/core';
import { Draft } from '@components/leads/draft';
import { JobForms } from '@services/records/installation/job-forms';
import { type ReadinessForm, readinessForm } from '@services/records/installation/site-readiness';
import { READINESS, SiteReadinessForms } from '@services/records/installation/site-readiness-forms';
import { SiteWorks } from '@services/records/installation/site-works';
import { jobCards } from '../../../../backend/areas/installation/job-forms.ts';
import { formBySite, readinessMaster } from '../../../../backend/areas/installation/readiness.ts';
import { doneBySite } from '../../../../backend/areas/installation/site-work.ts';
import { day } from '../../../../backend/dates.ts';
import {
  DATES,
  jobCardRecord,
  newJobCard,
} from '../../../pages/field/installation/installation-job-card/job-card';
import type { Deed } from '../intent';
import { isSame } from '../witness';
import type { Occasion, Situation } from './situation';

/** Changes the remarks of a readiness form, or one of its answers. */
function readiness(at: Situation): Deed {
  const stored = () => formBySite(at.store).get(at.siteId);
  const read: ReadinessForm = readinessForm.read(
    structuredClone(stored() ?? { ...readinessMaster()[0], REMARKS: '' }),
  )!;
  const typed = structuredClone(read);
  const question = (form: ReadinessForm) => form.FORM_OPTIONS[0]!.formQuestions[nth]!;
  const nth = at.luck.below(3);
  const hasRemarks = at.luck.isLikely(0.5);
  const [remarks, answer] = [at.text('remarks'), at.luck.pick(['Yes', 'No'])];
  if (hasRemarks) typed.REMARKS = remarks;
  else question(typed).isAssigned = answer;
  const record = {
    AGENT_CODE: 'DL001',
    APP_ID: 'ZIVAV',
    APP_VERSION: '1',
    CREATION_DATE: '',
    CUST_ID: at.lead.CUST_ID,
    PCODE: at.userId,
    PROJECT_TYPE: at.lead.PROJECT_TYPE ?? '',
    SITE_ID: at.siteId,
  };
  const draft = new Draft(READINESS, signal(read));
  draft.entries.set(typed);
  return {
    kind: 'a readiness form',
    isThere: () => {
      const now = stored();
      return !!now && (hasRemarks ? now.REMARKS === remarks : question(now).isAssigned === answer);
    },
    record: hasRemarks ? 'the remarks on the readiness' : `answer ${nth} on the readiness`,
    step: () => ({
      send: () =>
        at.get(SiteReadinessForms).save(at.now(), (now) => ({ ...record, ...draft.mergedWith(now) })),
    }),
    isCorrected: true,
  };
}

function siteWork(at: Situation): Deed {
  const works = ['Base Unit Installation', 'Wall Unit Installation', 'Counter Top Fixing'];
  const nth = at.luck.below(works.length);
  const WORK_DONE = works[nth]!;
  const WORK_DATE = day(-at.luck.below(5));
  const rows = () => (doneBySite(at.store).get(at.siteId) ?? []).filter((row) => row.WORK_DONE === WORK_DONE);
  const item = { POSITION_OF_WORK: nth + 2, WORK_DONE, WORK_DATE };
  return {
    kind: `site work, ${WORK_DONE}`,
    count: () => rows().length,
    isThere: () => rows().some((row) => row.WORK_DATE?.startsWith(WORK_DATE)),
    step: () => ({ send: () => at.get(SiteWorks).save(at.now(), [item]) }),
    isCorrected: true,
  };
}

function jobCard(at: Situation): Deed {
  const days = Object.fromEntries(DATES.map(({ name }) => [name, day()]));
  const card = { ...newJobCard(at.lead), ...days, installerCode: 'INS-014', comments: at.text('comments') };
  const record = jobCardRecord(at.lead, card, { id: at.userId, name: 'Rohit' });
  const stored = () => jobCards(at.store).get(at.siteId);
  return {
    kind: 'a job card',
    count: () => at.written('a job card', 'POST create_ijcform'),
    isThere: () => isSame(Reflect.get(stored() ?? {}, 'COMMENTS'), card.comments),
    step: () => ({ send: () => at.get(JobForms).addJobCard(at.now(), record) }),
    isCorrected: true,
  };
}

const BY = { by: ['SUPERVISOR'] };

export const INSTALLATION: Occasion[] = [
  { deed: readiness, stages: ['ORDER_LOG'], ...BY, often: 3 },
  { deed: siteWork, stages: ['INSTALLATION'], ...BY, often: 3 },
  { deed: jobCard, stages: ['INSTALLATION'], ...BY },
];
