import { readFile } from 'node:fs/promises';
import { day } from '../../backend/dates.ts';
import { seedComment } from '../../backend/seed/comments.ts';
import type { CommentDetails } from '../../src/services/records/documents/comment.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { chooseFiles, documentFile, pictureFile, type TestFile } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';

async function openNotes(app: App, lead: LeadInfo): Promise<void> {
  await app.openLead('LeadCaptureDetailPage', lead);
  await app.tab('Add Note').click();
}

async function startNote(app: App, lead: LeadInfo): Promise<void> {
  await app.signIn('DESIGNER');
  await openNotes(app, lead);
  await app.button('Write a note').click();
}

async function attach(app: App, source: 'Gallery' | 'Camera', ...files: TestFile[]): Promise<void> {
  await app.button('Attach pictures').click();
  await chooseFiles(app.button(source, app.overlay), ...files);
  await expect(app.overlay).toHaveCount(0);
}

const attachments = (app: App) => app.screen.locator('add-note-footer app-document-tile');
const notes = (app: App) => app.screen.getByRole('article');
const lastNote = async (backend: Backend) =>
  (await backend.lastSent('ADD_COMMENT2')).body.COMMENT_DETAILS as CommentDetails;

inBothForms(() => {
  test('a note is sent with its pictures, also those that arrive late', async ({ app, backend }) => {
    const lead = backend.addLead();
    await startNote(app, lead);
    await expect(app.field('Note')).toBeFocused();

    const release = backend.holdNext('files');
    await attach(
      app,
      'Gallery',
      pictureFile('hob.png'),
      pictureFile('sink.png'),
      documentFile('no.png', 'image/png'),
    );
    await expect(attachments(app)).toHaveCount(1);
    release();
    await expect(attachments(app)).toHaveCount(2);
    await app.button('Give up the files').click();
    await app.answer('Do you want to give up the files that were not sent?', 'YES');

    await app.field('Note').fill('  Wants a bigger sink \n');
    await app.button('Send').click();
    await expect(notes(app)).toHaveText(
      /^Wants a bigger sink\s*Ananya Deshpande\s*[\d-]{10} \| \d+:\d\d[AP]M$/,
    );
    await expect(app.button('Write a note')).toBeFocused();
    expect(await lastNote(backend)).toMatchObject({
      COMMENT_BODY: 'Wants a bigger sink',
      COMMENT_TITLE: 'TEST',
      COMMNENTED_BY: lead.AGENT_CODE,
      ATTACHMENT_URL: [expect.stringContaining('/store/'), expect.stringContaining('/store/')],
    });
    expect(backend.sent('GET_COMMENT2')).toHaveLength(2);

    await notes(app).getByRole('button').last().click();
    await expect(app.overlay.getByRole('heading', { name: '2 / 2' })).toBeVisible();
    await expect(app.overlay.getByRole('img')).toHaveAttribute('src', /zivav_blob_url/);
    await expect(app.button('Delete', app.overlay)).toHaveCount(0);
    await app.button('Close', app.overlay).click();

    await app.button('Write a note').click();
    await expect(app.field('Note')).toHaveValue('');
    await expect(attachments(app)).toHaveCount(0);
  });
});

test('a picture that was not sent can be tried again beside the note', async ({ app, backend }) => {
  await startNote(app, backend.addLead());
  await app.button('Attach pictures').click();
  backend.failNext('files');
  await chooseFiles(
    app.button('Gallery', app.overlay),
    pictureFile('a view of the kitchen from the door.png'),
  );
  await expect(app.overlay.getByText('was not sent')).toBeInViewport({ ratio: 1 });
  await app.button('Try again to send', app.overlay).click();
  await expect(attachments(app)).toHaveCount(1);
});

test('an empty or refused note keeps its text and pictures', async ({ app, backend }) => {
  await startNote(app, backend.addLead());
  await attach(app, 'Camera', pictureFile('any.png'));
  await app.field('Note').fill('  ');
  await app.button('Send').click();
  await app.expectToast('Please Enter Your Note.');
  expect(backend.sent('ADD_COMMENT2')).toEqual([]);

  await app.field('Note').fill('Call on Monday');
  backend.refuseNext('ADD_COMMENT2', 'Comments are closed');
  await app.button('Send').click();
  await app.expectToast('Comments are closed');
  await expect(app.field('Note')).toHaveValue('Call on Monday');

  await app.button('Send').click();
  await expect(notes(app)).toHaveCount(1);
  expect((await lastNote(backend)).ATTACHMENT_URL).toEqual([expect.stringContaining(`/P1001/${day()}/`)]);
});

test('a half-written note outlasts a look at another tab, and Back asks before it drops it', async ({
  app,
  backend,
}) => {
  await startNote(app, backend.addLead());
  await app.field('Note').fill('Call on');
  await app.tab('View Details').click();
  await app.tab('Add Note').click();
  await expect(app.field('Note')).toHaveValue('Call on');
  await app.button('Back').click();
  await app.answer('Do you want to discard your note?', 'YES');
  await expect(app.screen).not.toHaveAttribute('data-screen', 'LeadCaptureDetailPage');
});

test('a second batch replaces the first, and a removed picture is not sent', async ({ app, backend }) => {
  await startNote(app, backend.addLead());
  await attach(app, 'Gallery', pictureFile('first.png'));
  await attach(app, 'Gallery', pictureFile('hob.png'), pictureFile('sink.png'));
  await app.screen.getByRole('button', { name: /^Remove.*hob/ }).click();
  await app.field('Note').fill('The sink');
  await app.button('Send').click();

  expect((await lastNote(backend)).ATTACHMENT_URL).toEqual([expect.stringContaining('-sink-')]);
});

test("the PDF is offered only for the lead's own notes", async ({ app, backend, page }) => {
  const [lead, other] = [backend.addLead(), backend.addLead()];
  seedComment(backend.store, lead, { COMMENT_BODY: 'Prefers walnut' });
  seedComment(backend.store, other, { COMMENT_BODY: "Another dealer's", COMMNENTED_BY: 'DL002' });
  await app.signIn('DESIGNER');
  await openNotes(app, lead);

  const [download] = await Promise.all([page.waitForEvent('download'), app.button('Download notes').click()]);
  expect(download.suggestedFilename()).toBe(`${lead.SITE_ID}_Discussion_Notes.pdf`);
  expect(await readFile(await download.path(), 'latin1')).toMatch(/^%PDF/);

  backend.failNext('GET_COMMENT2');
  await openNotes(app, other);
  await expect(app.screen).toContainText('The notes could not be loaded.');
  await expect(app.button('Download notes')).toBeDisabled();
  await app.button('Try again').click();
  await expect(app.screen).toContainText('No notes yet.');
});

test('no page of the PDF shows the edge of a note that stands on the next', async ({
  app,
  backend,
  page,
}) => {
  const lead = backend.addLead();
  for (let count = 0; count < 30; count++)
    seedComment(backend.store, lead, { COMMENT_BODY: 'Prefers walnut' });
  await app.signIn('DESIGNER');
  await openNotes(app, lead);
  const [download] = await Promise.all([
    page.waitForEvent('download', { timeout: 40_000 }),
    app.button('Download notes').click(),
  ]);
  const pdf = await readFile(await download.path(), 'latin1');
  const pages = [...pdf.matchAll(/DCTDecode[^]*?stream\r?\n([^]*?)endstream/g)].map(([, picture = '']) =>
    Buffer.from(picture, 'latin1').toString('base64'),
  );
  expect(pages.length).toBeGreaterThan(2);
  const darkest = await page.evaluate(
    (pictures) =>
      Promise.all(
        pictures.map(async (picture) => {
          const response = await fetch(`data:image/jpeg;base64,${picture}`);
          const bitmap = await createImageBitmap(await response.blob());
          const canvas = new OffscreenCanvas(bitmap.width, 12).getContext('2d')!;
          canvas.drawImage(bitmap, 0, 12 - bitmap.height);
          return Math.min(...canvas.getImageData(bitmap.width / 2, 0, 1, 12).data);
        }),
      ),
    pages.slice(0, -1),
  );
  expect(Math.min(...darkest)).toBeGreaterThan(240);
});

test('after a note that was stored late its author is asked once, and the same can be written twice', async ({
  app,
  backend,
}) => {
  const lead = backend.addLead();
  await startNote(app, lead);
  await app.page.clock.install();
  let store = () => Promise.resolve<unknown>(undefined);
  backend.traffic.interceptNext('ADD_COMMENT2', (proceed) => {
    store = proceed;
    return new Response('<h1>Bad Gateway</h1>', { status: 502 });
  });
  await app.field('Note').fill('Wants a bigger sink');
  await app.button('Send').click();
  await app.expectToast('Something went wrong');
  await store();
  await app.page.clock.fastForward(20_000);
  await app.expectToast('has been saved after all: "Notes Added Successfully"');
  await expect(notes(app)).toHaveCount(1);

  await app.field('Note').fill('Wants a bigger sink');
  await app.button('Send').click();
  await app.answer('Do you want to save this one too?', 'NO');
  for (const count of [2, 3]) {
    if (count > 2) await app.button('Write a note').click();
    await app.field('Note').fill('Called, no answer');
    await app.button('Send').click();
    await expect(notes(app)).toHaveCount(count);
    await app.page.clock.fastForward(2000);
  }
});

test('who may only read a lead sees its notes, and writes none', async ({ app, backend }) => {
  const lead = backend.addLead();
  seedComment(backend.store, lead, { COMMENT_BODY: 'Prefers walnut' });
  await app.signIn('SUPERVISOR');
  await openNotes(app, lead);

  await expect(notes(app)).toContainText('Prefers walnut');
  await expect(app.button('Write a note')).toHaveCount(0);
  await expect(app.screen).toContainText('You can look at');
});
