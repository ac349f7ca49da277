import { describe, expect, it } from 'vitest';
import { expireTokens } from '../../../backend/areas/design/platform-tokens.ts';
import { TestApp } from '../../testing/test-app';
import { plannerCustomerInfo } from '../records/design/design-project';
import { Leads } from '../records/leads/leads';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { describeFailure, failureText } from '../requests/replies';
import { DesignProjects } from './design-projects';
import { Planner } from './planner';
import { PlatformCalls } from './platform-calls';

describe('a call that meets an expired token', () => {
  it.each([
    { expired: ['access'], logins: 1 },
    { expired: ['access', 'refresh'], logins: 2 },
  ] as const)('stores all the same after the renewal of $expired', async ({ expired, logins }) => {
    const app = await TestApp.signedIn();
    const { project } = app.addDesign();
    for (const kind of expired) expireTokens(app.store, kind);

    await app.get(DesignProjects).deleteProject(project);
    expect(app.traffic.sent(`DELETE ${project.id}`)).toHaveLength(2);
    expect(app.traffic.sent('platform/login')).toHaveLength(logins);
    expect(app.toasts).toEqual([]);
  });

  it('is answered all the same', async () => {
    const app = await TestApp.signedIn();
    expireTokens(app.store, 'access');
    expect(await app.get(Planner).getNeedMappingQuestionsList()).not.toBeNull();
    expect(app.toasts).toEqual([]);
  });

  it('fails when the renewal does not help, and is not tried for good', async () => {
    const app = await TestApp.signedIn();
    const { project } = app.addDesign();
    expireTokens(app.store, 'access');
    app.answerNext('token/refresh', { status: 0 });

    const deleting = app.get(DesignProjects).deleteProject(project);
    expect(await deleting.catch((failure) => describeFailure(failure, 'Not deleted'))).toBe('Not deleted');
    expect(app.traffic.sent(`DELETE ${project.id}`)).toHaveLength(2);
  });

  it("is reported with two toasts when it is a screen's own, unlike any other failure", async () => {
    const app = await TestApp.signedIn();
    const load = () => {
      const request = app.get(HttpHelper).getMethodVazeva(ApiEndpoints.needMapping);
      return request.catch((failure: unknown) => app.get(PlatformCalls).reportFailure(failure));
    };
    expireTokens(app.store, 'access');
    await load();
    app.failNext('api/needmapping');
    await load();
    expect(app.toasts).toEqual([
      'Access Token Expired,Please wait refreshing token!',
      'Access token refreshed,Please try again!',
      'Unexpected errror occured please try again later!',
    ]);
    expect(app.traffic.sent('token/refresh')).toHaveLength(1);
  });
});

it('holds up only what else is stored on the platform about a lead', async () => {
  const app = await TestApp.signedIn();
  const { lead, project } = app.addDesign();
  const designs = app.get(DesignProjects);
  const held = app.holdNext(`PUT ${project.id}`);
  const renaming = designs.updateProject(project, 'Walnut');
  const answer = await held;
  const again = designs.updateProject(project, 'Oak');
  await app.get(Leads).step(lead, ({ SITE_ID }) => ({ SITE_ID, REMARKS: 'Sunny' }));
  expect(app.traffic.sent(`PUT ${project.id}`)).toHaveLength(1);
  answer({ status: true });
  await Promise.all([renaming, again]);
  expect(project.name).toBe('Oak');
});

describe('the planner', () => {
  it('gets a token for a design, or for a new one', async () => {
    const app = await TestApp.signedIn();
    const { lead, project } = app.addDesign();
    const planner = app.get(Planner);

    expect(await planner.getiFramePlannerToken(lead.SITE_ID, project.id, plannerCustomerInfo(lead))).not.toBe(
      '',
    );
    expect(app.lastSent('planner/token')).toMatchObject({
      query: { leadId: lead.SITE_ID, projectId: project.id },
      body: { leadID: lead.SITE_ID, name: lead.CUSTOMER_NAME, phoneNumber: lead.CUST_ID },
    });

    app.answerNext('planner/token', { status: true });
    expect(await planner.getiFramePlannerToken(lead.SITE_ID, '')).toBe('');
    expect(app.lastSent('planner/token')?.query).toEqual({ leadId: lead.SITE_ID });
  });

  it.each([
    ['saveProjectBOM', 'quotation/bom'],
    ['saveProjectParameter', 'quotation/parameter'],
  ] as const)('%s passes its message on, and rejects unless it was saved', async (operation, path) => {
    const app = await TestApp.signedIn();
    const { project } = app.addDesign();
    const save = (event: string) => app.get(Planner)[operation](project, { event });
    await save('Saved');
    expect(app.lastSent(path)?.body).toEqual({ event: 'Saved' });
    app.answerNext(path, {});
    await expect(save('Changed')).rejects.toThrow();
    app.answerNext(path, { status: false, message: 'Too large' }, 413);
    expect(await save('Changed').catch(failureText)).toBe('Too large');
  });

  it('takes the questionnaire only when it is complete', async () => {
    const app = await TestApp.signedIn();
    const questionnaire = await app.get(Planner).getNeedMappingQuestionsList();
    expect(questionnaire?.questions[0]).toEqual({ id: 1, question: 'Layout' });
    for (const flaw of [{ status: false }, { questionAnswerDependencies: [] }]) {
      app.answerNext('needmapping', { ...questionnaire, ...flaw });
      expect(await app.get(Planner).getNeedMappingQuestionsList()).toBeNull();
    }
  });
});
