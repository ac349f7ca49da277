/** A count or a size is the number 0 until somebody types into its box. */
export type Answer = string | number;
export type Answers = Readonly<Record<string, Answer>>;

export const isAnswer = (value: unknown): value is Answer =>
  typeof value === 'string' || typeof value === 'number';

export type SectionKey = 'KITCHEN_INFO' | 'COOKING_ZONE' | 'WET_ZONE' | 'DRY_ZONE' | 'OTHER';

/** Each section travels as a list of one object. */
export type KrfSections = Record<SectionKey, Answers[]>;

/** A site's kitchen requirement form. There is one for each site, and it is always saved whole. */
export interface KrfRecord extends KrfSections {
  APP_ID: string;
  APP_VERSION: string;
  CREATION_DATE: string;
  SITE_ID: string;
  CUST_ID: string;
  AGENT_CODE: string;
  PCODE: string;
}
