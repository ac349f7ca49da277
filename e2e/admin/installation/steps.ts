import { day } from '../../../backend/dates.ts';
import type { App } from '../../support/app.ts';

export async function recordWork(app: App, ...works: string[]): Promise<void> {
  for (const work of works) await app.field(work).check();
  await app.pickDate('Select Date:', day(-1));
  await app.button('Submit').click();
}

export async function initiateClosure(app: App): Promise<void> {
  await app.button('Initiate Site Closure').click();
  await app.answer('Are you sure to want to move site to Site Closure stage ?', 'Yes');
}
