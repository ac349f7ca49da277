import { describe, expect, it, vi } from 'vitest';
import { projects } from '../../../backend/areas/design/design-projects.ts';
import { TestApp } from '../../testing/test-app';
import type { TestDialog } from '../../testing/test-dialogs';
import type { LeadInfo } from '../records/leads/lead';
import { Changes } from '../writes/changes';
import { DESIGNS } from './platform-calls';
import { ProjectDialogs } from './project-dialogs';

const NAME = 'Enter design name';

/** Expects a toast about the failed attempt, and that the dialog keeps what was typed. Then closes it. */
async function leave(app: TestApp, dialog: TestDialog, toast: string, typed: string): Promise<void> {
  await expect.poll(() => app.toasts, { timeout: 10_000 }).toEqual([toast]);
  expect(dialog.field(NAME).value).toBe(typed);
  dialog.press('Cancel');
}

describe('design information', () => {
  async function open({ designation = 'DESIGNER', isFullHome = false } = {}) {
    const app = await TestApp.signedIn();
    const { project } = app.addDesign({ name: 'Galley', notes: null });
    const reload = vi.fn();
    app.get(Changes).followers.add({ about: () => DESIGNS, readAgain: reload });
    const ended = app
      .get(ProjectDialogs)
      .displayDesignInfo(project, designation, isFullHome, { siteId: '7', sqName: '<i>Rao</i>' });
    return { app, project, reload, ended, dialog: await app.overlays.dialog('Design Information') };
  }

  it('renames the design and tells the lists', async () => {
    const { app, project, reload, ended, dialog } = await open();
    expect(dialog.lines[1]).toBe('Site ID : 7\nSQ Name : <i>Rao</i>\nDesign Name and Notes are :');
    expect(dialog.options.backdropDismiss).toBe(false);
    dialog.press('Update', { [NAME]: 'Island', 'Add Notes': 'Oak' });
    await ended;
    expect(project).toMatchObject({ name: 'Island', notes: 'Oak' });
    expect(app.loaders).toEqual(['Updating notes...']);
    expect(app.toasts).toEqual(['Notes updated successfully.']);
    await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
  });

  it.each([
    ['Island', true, 'Full Home Deisgns cannot be updated from Zivav app.Please use KALTO app.!!'],
    ['Galley', false, 'Please modify either name or notes to get it updated.!'],
    [' ', false, 'Please enter a valid name for the design.!'],
  ])('does not send "%s" (full home: %s)', async (name, isFullHome, toast) => {
    const { app, project, ended, dialog } = await open({ isFullHome });
    dialog.press('Update', { [NAME]: name });
    await leave(app, dialog, toast, name);
    await ended;
    expect(app.traffic.sent(project.id)).toEqual([]);
  });

  it.each([
    [200, undefined, 'Unable to update notes,Please try again later.!!'],
    [500, 'The name is taken', 'The name is taken'],
  ])('reports a refusal with status %i and the reason "%s"', async (status, message, toast) => {
    const { app, project, reload, ended, dialog } = await open();
    app.answerNext(project.id, { status: false, message }, status);
    dialog.press('Update', { [NAME]: 'Island' });
    await leave(app, dialog, toast, 'Island');
    await ended;
    expect(reload).not.toHaveBeenCalled();
  });

  it('is only shown to those who are no designers', async () => {
    const { app, ended, dialog } = await open({ designation: 'DC_DESIGNER' });
    expect(dialog.lines).toContain('You can read this, but not change it.');
    expect(() => dialog.button('Update')).toThrow('no button');
    dialog.press('Cancel');
    await ended;
    expect(app.toasts).toEqual([]);
  });
});

describe('copying a design', () => {
  async function open(fields: Partial<LeadInfo> = {}) {
    const app = await TestApp.signedIn();
    const { project } = app.addDesign({ name: 'Galley', notes: 'Oak' });
    const { lead } = app.addDesign({}, { CURRENT_STAGE: 'BOOK_KITCHEN', ...fields });
    const ended = app.get(ProjectDialogs).copyProjectAlertController(project);
    const dialog = await app.overlays.dialog('Copy Design to a Lead');
    const submit = (siteId = lead.SITE_ID) =>
      dialog.press('Submit', { 'Enter site ID': ` ${siteId}`, 'Enter dealer/agent code': 'DL001 ' });
    return { app, lead, ended, dialog, submit };
  }

  it('asks for the lead, shows it, and copies', async () => {
    const { app, lead, ended, submit } = await open({
      CUSTOMER_NAME: 'Rao & <Sons>',
      PROJECT_TYPE: 'Vanity',
    });
    submit();
    const confirmation = await app.overlays.dialog('Copying');
    expect(confirmation.lines.slice(2, 5)).toEqual([
      `Site ID: ${lead.SITE_ID}, Dealer Code: DL001`,
      `Customer Name: Rao & <Sons>, Mob No: ${lead.CUST_ID}`,
      'SQ Name: Rao & <Sons>-Vanity, Project Type: Vanity',
    ]);
    confirmation.press('Copy', { [NAME]: 'Galley 2' });
    (await app.overlays.dialog('Design copied successfully')).press('OK');
    await ended;

    expect(app.loaders).toContain(`Copying project into site id ${lead.SITE_ID}...`);
    expect(app.lastSent('copy')?.body).toMatchObject({
      dealerCode: 'DL001',
      customerInfo: { email: lead.EMAIL },
    });
    expect(projects(app.store)[0]).toMatchObject({
      name: 'Galley 2',
      notes: 'Oak',
      customerId: lead.SITE_ID,
    });
  });

  it.each([
    { siteId: '24 1', toast: 'Please enter a valid Site ID.!!' },
    { siteId: '1', toast: 'No such zivav site id exists for given dealer/agent,Please verify again.!!' },
    { stage: 'D&O_APPROVAL' as const, toast: 'Cannot copy design to a already converted lead.!!' },
    { status: 400, toast: 'Unknown dealer' },
    { status: 500, toast: 'Unexpected error occured while fetching given Site ID details.!!' },
  ])('stops at the lead: $toast', async ({ siteId, stage, status, toast }) => {
    const { app, ended, dialog, submit } = await open(stage && { CURRENT_STAGE: stage });
    if (status) app.answerNext('get_site', { USER_DATA: 'Unknown dealer' }, status);
    submit(siteId);
    await expect.poll(() => app.toasts, { timeout: 10_000 }).toEqual([toast]);
    dialog.press('Cancel');
    await ended;
  });

  it.each([
    ['', 200, 'Invalid design name entered.!!'],
    ['Galley', 200, 'Unable to copy design to given site Id,Please try again later.!!'],
    ['Galley', 500, 'Unable to copy design to given site Id,Please try again later.!!'],
  ])('makes no copy of "%s" when refused with %i', async (name, status, toast) => {
    const { app, ended, submit } = await open();
    app.answerNext('copy', { status: false }, status);
    submit();
    const confirmation = await app.overlays.dialog('Copying');
    confirmation.press('Copy', { [NAME]: name });
    await leave(app, confirmation, toast, name);
    await ended;
  });
});
