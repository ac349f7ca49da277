import { roster } from '../../backend/areas/carpenters/roster.ts';
import { day } from '../../backend/dates.ts';
import type { CommentDetails } from '../../src/services/records/documents/comment.ts';
import type { App } from '../support/app.ts';
import { withoutReply } from '../support/lost-reply.ts';
import { expect, inBothForms, test } from '../support/test.ts';
import { WRITES } from '../whole-app/writes.ts';
import { addProof, CARPENTER_SAVED, fillCarpenter, fillHelper, proofs, RAMESH } from './carpenter.ts';

async function openRoster(app: App): Promise<void> {
  await app.signIn('SUPERVISOR');
  await app.openFromMenu('My Carpenter');
  await app.expectScreen('MyCarpentersPage');
}

inBothForms(() => {
  test('a carpenter is found by his helper and read, whatever his proofs are', async ({
    app,
    backend,
    list,
  }) => {
    roster(backend.store)[2]!.CARPENTER_IMAGE_UPLOAD = '[{broken';
    await openRoster(app);
    await list.searchBox.fill('sonu');
    await expect(app.screen.getByText('Ramesh Suthar')).toHaveCount(0);
    await app.screen.getByText('Raju Kamble,Sonu Prajapati').click();
    await expect(app.screen.getByText('dinesh.vishwakarma@example.com')).toBeVisible();
    await expect(proofs(app)).toHaveCount(0);
    await app.tab('Helper Details').click();
    await expect(proofs(app)).toHaveText([/Raju/, /Sonu/, /Raju/, /Sonu/]);
  });

  test('a carpenter is registered with his helper and the proofs of both', async ({ app, backend }) => {
    await openRoster(app);
    await app.button('New Carpenter').click();
    await expect(app.tab('Helper Details')).toBeDisabled();
    await app.field('Phone Number').fill('98765');
    await expect(app.screen.getByText('Please Enter Valid Mobile Number')).toBeVisible();
    await fillCarpenter(app, '9876501234');
    await expect(app.button('Next')).toBeDisabled();
    await addProof(app, 'first.pdf');
    await app.expectToast('Document Added Successfully.');
    await app.button('Next').click();

    await fillHelper(app);
    await addProof(app, 'pan.pdf');
    await app.tab('Carpenter Details').click();
    await expect(app.field('Email ID')).toBeVisible();
    await app.field('Name').fill(' ');
    await proofs(app).getByRole('button').click();
    await app.tab('Helper Details').click();
    await app.button('Submit').click();
    await expect(app.screen.getByText('Please Enter Name')).toBeVisible();
    await expect(app.screen.getByText('Please Upload Id Proof')).toBeVisible();

    await app.field('Name').fill(' Babu Mistry ');
    await addProof(app, 'aadhar.pdf');
    backend.refuseNext('add_carpenter', 'The roster is locked');
    await app.button('Submit').click();
    await app.expectToast('The roster is locked');
    backend.failNext('ADD_COMMENT2');
    await app.button('Submit').click();
    await app.answer(CARPENTER_SAVED, 'OK');
    await app.expectScreen('MyCarpentersPage');
    await expect(app.screen.getByText('Babu Mistry')).toBeVisible();
    const link = (name: string) => ({ ASSET_URL: expect.stringContaining(`P1002/${day()}/${name}`) });
    expect((await backend.lastSent('add_carpenter')).body).toMatchObject({
      CARPENTER_NAME: 'Babu Mistry',
      CARPENTER_JOINING_DATE: `${day(-2)} 00:00:00`,
      CARPENTER_IMAGES: [link('aadhar')],
      HELPER_ASSIGNED: [{ HELPER_NAME: 'Chotu', HELPER_IDTYPE: 'PAN Card', HELPER_IMAGE: [link('pan')] }],
    });
    const comments = backend.sent('ADD_COMMENT2').map(({ body }) => body.COMMENT_DETAILS as CommentDetails);
    expect(comments).toHaveLength(2);
    expect(comments[0]?.LOCATION).not.toContain(',');
  });
});

test('a known number shows the stored carpenter, but only while it is in the field', async ({
  app,
  backend,
}) => {
  await openRoster(app);
  await expect(app.screen.getByText('Ramesh Suthar')).toBeVisible();
  await app.button('New Carpenter').click();
  const release = backend.holdNext('select_carpenter');
  await app.field('Phone Number').fill(RAMESH);
  await backend.lastSent('select_carpenter', 2);
  await app.field('Phone Number').fill('98220');
  release();
  await app.settle();
  await expect(app.field('Name')).toHaveValue('');

  await app.field('Phone Number').fill(RAMESH);
  await app.expectToast('Carpenter Detail Already Exist.');
  await expect(app.field('Name')).toHaveValue('Ramesh Suthar');
  await expect(app.field('Name')).not.toBeEditable();
  await expect(app.button('Next')).toHaveCount(0);
  await app.tab('Helper Details').click();
  await expect(app.field('Name')).toHaveValue('Mukesh Jangid');
  await expect(proofs(app).getByRole('button')).toHaveCount(0);
});

test('the roster stays sorted while a carpenter is read', async ({ app, backend }) => {
  await openRoster(app);
  const names = app.screen.locator('tbody td:nth-child(2)');
  await expect(names.first()).toBeVisible();
  const asStored = await names.allTextContents();
  await app.button('Carpenter Name').click();
  await app.button('Carpenter Name').click();
  await app.idle();
  const sorted = await names.allTextContents();
  expect(sorted).not.toEqual(asStored);
  await names.first().click();
  await app.expectScreen('CarpenterViewPage');
  await app.button('Back').click();
  await backend.lastSent('select_carpenter', 3);
  await app.idle();
  await expect(names).toHaveText(sorted);
});

test('Back asks before it drops a proof, and not once all is empty again', async ({ app }) => {
  await openRoster(app);
  await app.button('New Carpenter').click();
  await addProof(app, 'first.pdf');
  await app.button('Back').click();
  await app.answer('Do you want to discard the changes?', 'NO');
  await app.screen.getByRole('button', { name: /^Remove / }).click();
  await app.fill({ Name: 'B' });
  await app.fill({ Name: '' });
  await app.button('Back').click();
  await app.expectScreen('MyCarpentersPage');
});

test('another number brings back what had been entered', async ({ app }) => {
  await openRoster(app);
  await app.button('New Carpenter').click();
  await fillCarpenter(app, '9876501234');
  await addProof(app, 'first.pdf');
  await app.field('Phone Number').fill(RAMESH);
  await expect(app.field('Name')).toHaveValue('Ramesh Suthar');
  await app.tab('Helper Details').click();

  await app.tab('Carpenter Details').click();
  await app.field('Phone Number').fill('9876501235');
  await expect(app.field('Name')).toHaveValue(' Babu Mistry ');
  await expect(proofs(app)).toContainText(['first']);
  await expect(app.button('Next')).toBeEnabled();
});

test('a carpenter who is saved without an id gets his proofs all the same, and no twin', async ({
  app,
  backend,
}) => {
  await openRoster(app);
  await app.button('New Carpenter').click();
  await fillCarpenter(app, '9876501234');
  await addProof(app, 'first.pdf');
  await app.button('Next').click();
  await fillHelper(app);
  await addProof(app, 'pan.pdf');
  backend.traffic.interceptNext('add_carpenter', async (proceed) => {
    await proceed();
    return Response.json({ SUCCESS: 1, RESPONSE_MESSAGE: 'OK' });
  });
  await app.button('Submit').click();
  await app.answer(CARPENTER_SAVED, 'OK');
  const { CARPENTER_ID } = roster(backend.store).find((row) => row.CARPENTER_MOBILE === '9876501234')!;
  expect((await backend.lastSent('ADD_COMMENT2', 2)).body).toMatchObject({
    COMMENT_DETAILS: { BLOCK_ID: String(CARPENTER_ID) },
  });
  expect(backend.sent('add_carpenter')).toHaveLength(1);
});

test('nobody can change a carpenter who may be stored, so that his proofs follow with the next try', async ({
  app,
  backend,
}) => {
  const { tap } = await WRITES['a carpenter']!.make(app, backend);
  await withoutReply(app, backend, 'add_carpenter', async () => {
    await tap();
    await app.expectToast('It may have been saved');
  });
  await expect(app.field('Phone Number')).toBeDisabled();
  await tap();
  await app.answer(CARPENTER_SAVED, 'OK');
  await backend.lastSent('ADD_COMMENT2', 2);
  expect(backend.sent('add_carpenter')).toHaveLength(1);
});
