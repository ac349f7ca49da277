import { roster } from '../../backend/areas/carpenters/roster.ts';
import { day } from '../../backend/dates.ts';
import type { App } from '../support/app.ts';
import { chooseFiles, documentFile } from '../support/files.ts';
import { expect, inBothForms, test } from '../support/test.ts';

const RAMESH = '9822041301';

const proofs = (app: App) => app.screen.getByRole('listitem');

async function addProof(app: App, name: string): Promise<void> {
  await chooseFiles(app.button('Choose files'), documentFile(name));
  await expect(proofs(app)).toHaveCount(1);
}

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
    await app.field('Phone Number').fill('9876501234');
    await app.field('Name').fill(' Babu Mistry ');
    await app.field('Site Address').fill('4, Market Yard');
    await app.field('Email ID').fill('babu@example.com');
    await app.pickDate('Working Since', day(-2));
    await app.field('Vendor').check();
    await expect(app.button('Next')).toBeDisabled();
    await addProof(app, 'first.pdf');
    await app.expectToast('Document Added Successfully.');
    await app.button('Next').click();

    await app.field('Id Proof Type').selectOption('PAN Card');
    await app.field('Name').fill('Chotu');
    await app.field('Phone Number').fill('9876505678');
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
    await app.answer('Carpenter Detail Saved Successfully!', 'OK');
    await app.expectScreen('MyCarpentersPage');
    await expect(app.screen.getByText('Babu Mistry')).toBeVisible();
    const link = (name: string) => ({ ASSET_URL: expect.stringContaining(`P1002/${day()}/${name}`) });
    expect((await backend.lastSent('add_carpenter')).body).toMatchObject({
      CARPENTER_NAME: 'Babu Mistry',
      CARPENTER_JOINING_DATE: `${day(-2)} 00:00:00`,
      CARPENTER_IMAGES: [link('aadhar')],
      HELPER_ASSIGNED: [{ HELPER_NAME: 'Chotu', HELPER_IDTYPE: 'PAN Card', HELPER_IMAGE: [link('pan')] }],
    });
    expect(backend.sent('ADD_COMMENT2')).toHaveLength(2);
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
