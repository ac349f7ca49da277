import { describe, expect, it } from 'vitest';
import { addProject } from '../../../backend/areas/design/design-projects.ts';
import { expireTokens } from '../../../backend/areas/design/platform-tokens.ts';
import { TestApp } from '../../testing/test-app';
import { failureText } from '../requests/replies';
import { FinalizedProjects } from './finalized-projects';

describe('the finalized design', () => {
  it('is recorded on the lead, and replaces the one before', async () => {
    const app = await TestApp.signedIn();
    const { lead, project: earlier } = app.addDesign({ isFinalized: true });
    const project = addProject(app.store, lead);
    const finalized = app.get(FinalizedProjects);

    await finalized.updateFinalizedProjectDetailsInZivav(lead, project);
    await finalized.finalizeProject(project, lead.SITE_ID);
    expect(lead).toMatchObject({ PROJECT_ID: project.id, PROJECT_APP_DISTRIBUTION: 'Nestil' });
    expect(earlier.isFinalized).toBe(false);
    expect(await finalized.getFinalizedProjectInfo(lead.SITE_ID)).toEqual({
      project,
      isFullHomeDesign: false,
    });

    app.answerNext('update_zivav_lead', { SUCCESS: '0', USER_DATA: 'Already logged' });
    const recording = finalized.updateFinalizedProjectDetailsInZivav(lead, earlier);
    expect(await recording.catch(failureText)).toBe('Already logged');
    app.answerNext('finalize', { status: false, message: 'Not validated' });
    expect(await finalized.finalizeProject(earlier, lead.SITE_ID).catch(failureText)).toBe('Not validated');
  });

  it.each([
    { lob: 'ZOREZ', isFullHomeDesign: true, queries: ['&isZorezLead=true'] },
    { lob: 'ZIVAV', isFullHomeDesign: false, queries: ['&isZorezLead=true', ''] },
  ])("of a brand's lead is first looked for among the full homes: $lob", async (given) => {
    const app = await TestApp.signedIn();
    const { lead, project } = app.addDesign({ isFinalized: true, lob: given.lob });
    const found = await app.get(FinalizedProjects).getFinalizedProjectInfo(lead.SITE_ID, 'ZOREZ');
    expect(found).toEqual({ project, isFullHomeDesign: given.isFullHomeDesign });
    expect(app.traffic.sent('api/projects').map(({ url }) => url.split('?')[1])).toEqual(
      given.queries.map((rest) => `pageNumber=0&limit=10&customerId=${lead.SITE_ID}&isFinalized=1${rest}`),
    );
  });
});

describe('a lead that changes hands', () => {
  it.each([
    { mode: 'LOCK', before: false, after: true, lob: 'ZIVAV' },
    { mode: 'unlock', before: 1, after: false, lob: 'ZIVAV' },
    { mode: 'LOCK', before: 1, after: 1, lob: 'ZIVAV' },
    { mode: 'UNLOCK', before: 0, after: 0, lob: 'ZIVAV' },
    { mode: 'LOCK', before: false, after: true, lob: 'ZOREZ' },
    { mode: 'UNLOCK', before: 1, after: 1, lob: 'ZOREZ' },
  ] as const)('$mode turns $before into $after for $lob, despite an expired token', async (given) => {
    const app = await TestApp.signedIn();
    const { lead, project } = app.addDesign({ isFinalized: true, isLocked: given.before, lob: given.lob });
    expireTokens(app.store, 'access');
    expect(await app.get(FinalizedProjects).updateProjectEditingAccess(given.mode, lead.SITE_ID)).toBe(true);
    expect(project.isLocked).toBe(given.after);
    expect(app.toasts).toEqual([]);
  });

  it('stays when it has no finalized design, or the platform does not lock it', async () => {
    const app = await TestApp.signedIn();
    const { lead, project } = app.addDesign();
    const lock = () => app.get(FinalizedProjects).updateProjectEditingAccess('LOCK', lead.SITE_ID);
    expect(await lock()).toBe(false);
    project.isFinalized = true;
    app.failNext('lock');
    expect(await lock()).toBe(false);
    for (const reply of [{ status: false }, null]) {
      app.answerNext('lock', reply);
      expect(await lock()).toBe(false);
    }
    expect(app.toasts).toEqual([
      'No finalized design found to lock.Please finalize a dezign and try again later.!!',
      'Out of order',
      ...Array<string>(2).fill('Unexpected errror occured while locking design .!!'),
    ]);
  });

  it.each([
    { type: 'ServerError', status: 500, lookups: 1 },
    { type: 'Refusal', status: 200, lookups: 1 },
    { type: 'TokenExpirationError', status: 401, lookups: 2 },
  ])('gives up on a $type after $lookups lookups', async ({ type, status, lookups }) => {
    const app = await TestApp.signedIn();
    const { lead } = app.addDesign({ isFinalized: true });
    app.answerNext('api/projects', { status: false, type }, status);
    app.answerNext('api/projects', { status: false, type }, status);
    const locking = app.get(FinalizedProjects).updateProjectEditingAccess('LOCK', lead.SITE_ID);
    await expect(locking).rejects.toMatchObject({ name: 'AlreadyTold', cause: { status } });
    expect(app.traffic.sent('api/projects')).toHaveLength(lookups);
    expect(app.toasts).toEqual(['Unable to fetch finalized design.Please try again later.!!']);
  });
});
