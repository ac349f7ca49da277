import { jobOtps } from '../../../backend/areas/installation/job-forms.ts';
import type { App } from '../../support/app.ts';
import type { Backend } from '../../support/backend.ts';
import { expect } from '../../support/test.ts';

export const OTP_PROMPT = 'Enter OTP for validation';

export async function enterOtp(app: App, otp: string): Promise<void> {
  await app.field('OTP', app.dialog).fill(otp);
  await app.button('Validate', app.dialog).click();
}

/** Asks for the customer's approval with a one-time password, and enters the one that was sent. */
export async function approveWithOtp(app: App, backend: Backend, siteId: string): Promise<void> {
  await app.answer(/approval/i, 'With OTP');
  await expect(app.dialog).toContainText(OTP_PROMPT);
  await app.field('OTP', app.dialog).fill(jobOtps(backend.store).get(siteId)!.at(-1)!);
  await app.answer(OTP_PROMPT, 'Validate');
}

export async function bypassDesignCentre(app: App, kitchenReadyDate: string): Promise<void> {
  await app.pickDate('Kitchen ready date', kitchenReadyDate);
  await app.button('Bypass DC').click();
  await app.answer('You have bypassed DC', 'Ok');
  await expect(app.step('Validation')).toContainText('BYPASS DC DONE');
}

/** Answers every question of the kitchen requirement form, section by section. */
export async function submitKrf(app: App): Promise<void> {
  const form = app.screen.locator('form');
  await expect(app.button('Next')).toBeVisible();
  for (const tab of await app.screen.getByRole('tab').all()) {
    await expect(tab).toHaveAttribute('aria-selected', 'true');
    for (const question of await form.getByRole('radiogroup').all())
      await question.getByRole('radio').last().check();
    // An answer can make further fields appear.
    await app.settle();
    for (const list of await form.getByRole('combobox').all()) await list.selectOption({ index: 1 });
    await app.settle();
    for (const group of await form.getByRole('group').all())
      if (await group.getByRole('checkbox').count()) await group.getByRole('checkbox').first().check();
    await app.settle();
    for (const box of await form
      .locator(':is(textarea, input:not([type=radio], [type=checkbox])):enabled')
      .all())
      await box.fill('2');
    await app.screen.getByRole('button', { name: /^(Next|Submit)$/ }).click();
    await app.idle();
  }
}
