import type { CommentDetails } from '@services/records/documents/comment';
import type { LeadInfo } from '@services/records/leads/lead';
import { expect, it } from 'vitest';
import { createNativeHTMLContentForPDF } from './discussion-notes';

it('prints markup in notes and names literally, and no author where there is none', () => {
  const lead = { SITE_ID: '7', CUST_ID: '98', CUSTOMER_NAME: '<b>A & B</b>' } as LeadInfo;
  const note = { COMMENT_BODY: '<img src=x>', CREATE_TIMESTAMP: '20240305000709' };
  const html = createNativeHTMLContentForPDF(lead, [{ COMMENT_DETAILS: note as CommentDetails }]);

  const printed = new DOMParser().parseFromString(html, 'text/html').querySelectorAll('p, h3, span');
  expect(Array.from(printed, (element) => element.textContent)).toEqual([
    'Site ID : 7 ',
    'Customer Details : <b>A & B</b>  98',
    'Project Type : ',
    '<img src=x>',
    '',
    '',
    '05-03-2024 | 12:07AM',
  ]);
});
