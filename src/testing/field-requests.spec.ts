import { lostUpdate } from '@components/leads/popovers/lost-update';
import { amountsUpdate } from '@components/design/quotation/amounts-update';
import { AMOUNTS } from '@components/design/quotation/amounts';
import type { LeadInfo } from '@services/records/leads/lead';
import { lead, leadFields } from '@services/records/leads/lead-reader';
import { expect, it, vi, onTestFinished } from 'vitest';
import {
  FIRST_CONTACT,
  firstContactUpdate,
} from '../pages/field/lead-capture/lead-capture-detail/first-contact';
import { SITE_VISIT } from '../pages/field/site-visit/site-visit-detail/site-visit';
import { siteVisitUpdate } from '../pages/field/site-visit/site-visit-detail/site-visit-requests';
import { sentFrom } from './sent';

const ME = 'P1001';
const stage = ({ CURRENT_STAGE }: LeadInfo) => ({
  CURRENT_STAGE,
  LAST_UPDATE_ACTIVITY: 'STEP',
  LAST_UPDATED_BY: ME,
});

it('the members of each update', async () => {
  vi.setSystemTime(new Date(2025, 2, 5, 10, 30));
  onTestFinished(() => void vi.useRealTimers());
  const updates = {
    'first contact': (lead: LeadInfo) => firstContactUpdate(lead, FIRST_CONTACT.read(lead), stage(lead)),
    'site visit': (lead: LeadInfo) => siteVisitUpdate(lead, SITE_VISIT.read(lead), stage(lead)),
    lost: (lead: LeadInfo) =>
      lostUpdate(lead, { LOST_REASON: 'a', REMARKS: 'b', LAST_UPDATED_BY: ME }, 'post'),
    amounts: (lead: LeadInfo) => amountsUpdate(lead, AMOUNTS.read(lead), ME),
  };
  await expect(sentFrom(lead, Object.keys(leadFields), updates)).toMatchFileSnapshot('field-requests.txt');
});
