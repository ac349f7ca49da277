import { expect, it } from 'vitest';
import { emptyLead, leadCreateRequest, NO_ARCHITECT, NO_REFERRAL } from './new-lead';

it.each([
  ['Modular (2)', 'Modular', '2'],
  ['Small Order (3)', 'Small Order', '3'],
  ['Small Order', 'Small Order', '2'],
])('sends "%s" as %s, %s pieces', (projectType, PROJECT_TYPE, SITE_QUANTITY) => {
  const lead = emptyLead('DL001');
  Object.assign(lead.project, { projectType, quantity: '2' });
  const request = leadCreateRequest(lead, { ...NO_REFERRAL, ...NO_ARCHITECT }, 'P1001');
  expect(request).toMatchObject({ PROJECT_TYPE, SITE_QUANTITY });
});
