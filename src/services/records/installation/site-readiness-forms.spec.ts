import { expect, it } from 'vitest';
import { formBySite, seedReadiness } from '../../../../backend/areas/installation/readiness.ts';
import { seedLead } from '../../../../backend/seed/leads.ts';
import { TestApp } from '../../../testing/test-app';
import { mergeAnswers, type ReadinessForm, type SiteReadinessRecord } from './site-readiness';
import { SiteReadinessForms } from './site-readiness-forms';

it("finds a form whose reply was lost, under a colleague's answer", async () => {
  const app = await TestApp.signedIn('SUPERVISOR');
  const lead = seedLead(app.store, { CURRENT_STAGE: 'ORDER_LOG' });
  seedReadiness(app.store, lead);
  const forms = app.get(SiteReadinessForms);
  const read = (await forms.checkSiteReadiness(lead.SITE_ID, lead.AGENT_CODE))!;
  const answer = (form: ReadinessForm, nth: number) => {
    const copy = structuredClone(form);
    copy.FORM_OPTIONS[0]!.formQuestions[nth]!.isAssigned = 'No';
    return copy;
  };
  const stored = formBySite(app.store);
  app.traffic.interceptNext('add_sitereadinessform', async (proceed) => {
    await proceed();
    stored.set(lead.SITE_ID, answer(stored.get(lead.SITE_ID)!, 1));
    return new Response('<h1>Gateway Timeout</h1>', { status: 504 });
  });

  const typed = { ...answer(read, 0), SITE_ID: lead.SITE_ID } as SiteReadinessRecord;
  const saved = await forms.save(lead, (now) =>
    now ? { ...typed, ...mergeAnswers(typed, read, now) } : typed,
  );
  expect(saved.FORM_OPTIONS[0]!.formQuestions.slice(0, 2).map(({ isAssigned }) => isAssigned)).toEqual([
    'No',
    'No',
  ]);
  expect(app.traffic.sent('add_sitereadinessform')).toHaveLength(1);
});
