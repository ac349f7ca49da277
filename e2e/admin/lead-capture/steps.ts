import type { App } from '../../support/app.ts';

export const CAPTURED = 'Lead has been captured successfully';

export async function openLeadForm(app: App, entry: string): Promise<void> {
  await app.button('Lead actions').click();
  await app.button(entry).click();
}

export async function fillLead(app: App, source: string, projectType = 'Wardrobe'): Promise<void> {
  await app.fill({
    'Customer Name': 'Asha Rao',
    'Phone Number': '9876543210',
    'Site Address': '4, "Shanti", MG Road ',
    'Email ID': 'asha@example.com',
    Pincode: '411045',
  });
  await app.field('Project Type').selectOption(projectType);
  await app.field('Priority').selectOption('HOT');
  await app.field('Source Of Lead').click();
  await app.field(source, app.dialog).check();
  await app.answer('Source Of Lead', 'Ok');
}

export async function submitLead(app: App): Promise<void> {
  await app.button('Submit').click();
  await app.answer('Do you want submit this lead ?', 'Yes');
}

/** Picks a day and submits it, on any screen that asks only for a day. */
export async function submitDate(app: App, day: string): Promise<void> {
  await app.pickDate('Date', day);
  await app.button('Submit').click();
}
