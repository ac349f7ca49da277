import { roster } from '../../../backend/areas/carpenters/roster.ts';
import { day } from '../../../backend/dates.ts';
import type { App } from '../../support/app.ts';
import { chooseFiles, pictureFile } from '../../support/files.ts';
import { expect, inAdminBuild, inBothForms, test } from '../../support/test.ts';
import { VisitPlanner } from '../../support/visit-planner.ts';
import { SAVED, startCarpenter } from './steps.ts';

inAdminBuild();

async function startForm(app: App, name: string): Promise<void> {
  await app.signInAsAdmin({}, 'SUPERVISOR');
  await startCarpenter(app, name);
}

inBothForms((isPhone) => {
  test('a carpenter is registered with a proof and a helper, found and viewed', async ({ app, backend }) => {
    const addPicture = async (button: string) => {
      if (isPhone) await app.button(button).click();
      await chooseFiles(
        isPhone ? app.button('Use Camera', app.dialog) : app.button(button),
        pictureFile('id.png'),
      );
      await expect(app.screen.getByText('Uploaded', { exact: true })).toBeVisible();
    };
    const planner = new VisitPlanner(app);
    await startForm(app, 'Babu/Rao');
    await planner.pick('Select Type of Carpenter', 'Vendor');
    await app.pickDate('Working Since (Joining Date)', day(-3));
    await addPicture('Add ID Proof');
    await planner.pick('ID Proof Type', 'PAN Card');
    await app.field('Email ID').fill('work@example');
    await app.tab('Helper Detail').click();
    await app.answer('Specify a proper Email Id', 'Ok');
    await app.field('Email ID').fill('work@example.com');
    await app.button('Next').click();
    await expect(app.screen).toContainText('No Helper Assigned');
    await addPicture('Add Helper');
    await app.field('Name').fill('Chotu');
    await app.button('Submit').click();
    await app.answer('Please Specify Mobile Number', 'Ok');
    await app.field('Phone Number').fill('9770011223');
    await app.button('Submit').click();
    await app.answer(SAVED, 'Ok');

    expect((await backend.lastSent('ADD_CARPENTER')).body).toEqual({
      CARPENTER_NAME: 'Babu/Rao',
      CARPENTER_MOBILE: '9812345670',
      CARPENTER_EMAIL: 'work@example.com',
      CARPENTER_TYPE: 'Vendor',
      CARPENTER_JOINING_DATE: `${day(-3)} 00:00:00`,
      CREATED_BY: 'P1002',
      HELPER_ASSIGNED: [{ HELPER_NAME: 'Chotu', HELPER_MOBILE: '9770011223' }],
    });
    const id = roster(backend.store).at(-1)?.CARPENTER_ID;
    const filed = backend.store.comments
      .map(({ COMMENT_DETAILS }) => COMMENT_DETAILS)
      .filter(({ BLOCK_ID }) => BLOCK_ID === String(id))
      .map(({ COMMENT_TAG, ATTACHMENT_URL }) => `${COMMENT_TAG[1]} ${String(ATTACHMENT_URL)}`);
    expect(filed.sort()).toEqual([
      expect.stringMatching(
        /^#Carpenter_Babu\/Rao_9812345670_PAN Card .*carpenter\/\d{8}\/Babu_Rao\/CarpenterDetail\//,
      ),
      expect.stringMatching(/^#Helper_Chotu_9770011223_ .*\/Babu_Rao\/HelperDetail\//),
    ]);

    await app.expectScreen('ManagecarpenterPage');
    await expect(app.page.locator('[data-screen=IdProofUploadPage]')).toHaveCount(0);
    Object.assign(roster(backend.store).at(-1)!, { CARPENTER_EMAIL: '' });
    await app.open('ManagecarpenterPage');
    await expect(app.screen.getByRole('button', { name: /Salim Ansari/ })).toContainText('Helper : NA');
    await app.button('Search bar').click();
    await app.screen.getByRole('searchbox').fill('BABU');
    await expect(app.screen.locator('.card')).toHaveText([/Babu\/Rao\s*Helper : Chotu/]);
    await app.screen.locator('.card').click();
    await expect(app.screen).toContainText(day(-3));
    await app.tab('Helper Detail').click();
    await app.screen.getByText('Helper Details').click();
    await expect(app.screen).toContainText('Chotu');
    await expect(app.button('Submit')).toHaveCount(0);
  });
});

test('only stored proofs are filed, each once, under the one new carpenter', async ({ app, backend }) => {
  await startForm(app, 'Babu Rao');
  await chooseFiles(app.button('Add ID Proof'), pictureFile('deleted.png'), pictureFile('kept.png'));
  await expect(app.screen.getByText('Uploaded', { exact: true })).toHaveCount(2);
  await app.button('Delete').first().click();
  await app.button('Next').click();
  await chooseFiles(app.button('Add Helper'), pictureFile('crossed.png'));
  await app.field('Phone Number').fill('9770011221');
  await app.button('Remove crossed.png').click();

  const storeLateFile = backend.holdNext('files');
  await chooseFiles(app.button('Add Helper'), pictureFile('late.png'));
  await expect(app.loader).toBeVisible();
  await app.pressBack();
  await app.field('Phone Number').last().fill('9770011222');
  await app.button('Submit').click();
  await expect(app.loader).toBeVisible();
  expect(backend.sent('ADD_CARPENTER')).toEqual([]);
  backend.refuseNext('ADD_COMMENT2', 'Not now');
  storeLateFile();
  await app.answer(SAVED, 'Ok');
  await app.answer('Comments sending failed !', 'OK');
  await app.button('Try again to send').click();
  await app.idle();
  expect(backend.sent('ADD_CARPENTER').map(({ body }) => body.HELPER_ASSIGNED)).toEqual([
    ['9770011221', '9770011222'].map((HELPER_MOBILE) => ({ HELPER_NAME: '', HELPER_MOBILE })),
  ]);
  const links = backend.store.comments
    .filter((comment) => comment.COMMENT_DETAILS.PAGE_TITLE === 'IdProofUploadPage')
    .map(
      ({ COMMENT_DETAILS }) => /kept|late|crossed|deleted/.exec(String(COMMENT_DETAILS.ATTACHMENT_URL))?.[0],
    );
  expect(links.sort()).toEqual(['kept', 'late']);
});
