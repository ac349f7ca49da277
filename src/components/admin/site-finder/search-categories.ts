import type { SearchedMember } from '@services/admin/sites/site-query';
import { digitsPattern, phonePattern, plainMobile, TEN_DIGITS } from '@services/values/patterns';
import type { Check } from '@services/writes/submitter';

export interface SearchCategory {
  VALUE: string;
  member: SearchedMember;
  inputmode: 'tel' | 'text';
  maxlength?: number;
  /** Makes the text to search for from what the user has typed. */
  read?: (text: string) => string;
  checks?: (text: string) => Check[];
}

/** A search that has passed its checks. */
export interface SiteSearch {
  category: SearchCategory;
  text: string;
  /** Searches again, for the text that the box has at that moment. */
  again: () => unknown;
}

export const SEARCH_CATEGORIES: readonly SearchCategory[] = [
  {
    VALUE: 'Site Id',
    member: 'SITE_ID',
    inputmode: 'tel',
    checks: (text) => [[digitsPattern.test(text), 'Site Id number cannot accept character as input']],
  },
  { VALUE: 'Customer Name', member: 'CUSTOMER_NAME', inputmode: 'text' },
  {
    VALUE: 'Customer Mobile Number',
    member: 'MOBILE_NUMBER_PRIMARY',
    inputmode: 'tel',
    read: plainMobile,
    checks: (text) => [
      [digitsPattern.test(text), 'Mobile number cannot accept character or space as input'],
      [phonePattern.test(text), TEN_DIGITS],
    ],
  },
  { VALUE: 'SQ Name', member: 'SQ_NAME', inputmode: 'text', maxlength: 10 },
];

/** The checks before a search. Blanks can be searched for like any other text. */
export const searchChecks = ({ category, text }: Pick<SiteSearch, 'category' | 'text'>): Check[] => [
  [text !== '', 'Search Value field cannot be empty. Please provide a value to search.'],
  ...(category.checks?.(text) ?? []),
];
