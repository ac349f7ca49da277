import { type OrderStep, seedOrder } from '../../backend/areas/dispatch/seed.ts';
import { day } from '../../backend/dates.ts';
import type { LeadInfo } from '../../src/services/records/leads/lead.ts';
import type { App } from '../support/app.ts';
import type { Backend } from '../support/backend.ts';
import { chooseFiles, pictureFile } from '../support/files.ts';

export const DISPATCHED = { CURRENT_STAGE: 'DISPATCH' } as const;

/** Signs in and opens the detail of a new lead for which these steps are done. */
export async function openOrder(
  { app, backend }: { app: App; backend: Backend },
  designation: string,
  steps: OrderStep[] = [],
  fields: Partial<LeadInfo> = {},
): Promise<LeadInfo> {
  const lead = { ...seedOrder(backend.store, steps, fields) };
  await app.signIn(designation);
  await app.openLead(
    lead.CURRENT_STAGE === 'DISPATCH' ? 'DispatchDetailPage' : 'ManufacturingDetailPage',
    lead,
  );
  return lead;
}

export const ADDRESS = '3;12 Lake View;MG Road;Near Metro;Pune;Maharashtra;411045';

export const ENTRIES = {
  'Floor No': '3',
  'Address Line 1': ' 12 Lake View ',
  'Address Line 2': 'MG Road',
  Landmark: 'Near Metro',
  City: 'Pune',
  Pincode: '411045',
  'Alternate Mobile Number': '9876501234',
  Remarks: ' Call first ',
};

export async function fillInstruction(app: App): Promise<void> {
  await app.pickDate('Planned Dispatch Date', day(2));
  await app.fill(ENTRIES);
  await app.field('State').selectOption('Maharashtra');
  await app.field('Private Vehicle').check();
  await app.field('No').check();
}

export async function submit(app: App): Promise<void> {
  await app.button('Submit').click();
  await app.answer('Are you sure', 'YES');
}

export async function addPictures(app: App, ...names: string[]): Promise<void> {
  await chooseFiles(app.button('Choose pictures'), ...names.map((name) => pictureFile(name)));
  await app.expectToast('Document Added Successfully.');
}

export const bodies = (backend: Backend, operation: string) =>
  backend.sent(operation).map(({ body }) => body);
