import type { LeadInfo } from '@services/records/leads/lead';
import { missingOf } from '@services/values/needs';
import { describe, expect, it } from 'vitest';
import { getLastUpdateActivity, needsForDesign, type SiteVisit, SITE_VISIT } from './site-visit';
import { ageAndOccupationUpdate, siteVisitUpdate } from './site-visit-requests';

const complete = {
  SITE_ID: '240001',
  AGENT_CODE: 'DL001',
  CUST_ID: '9820000000',
  CURRENT_STAGE: 'SITE_VISIT',
  LAST_UPDATE_ACTIVITY: 'SITE_VISIT_DATE_UPDATE',
  CUSTOMER_NAME: 'Priya Shah',
  SQ_NAME: 'Sea view',
  CUSTOMER_AGE: 41,
  CUSTOMER_OCCUPATION: 'Doctor',
  PROJECT_TYPE: 'Wardrobe',
  TYPE_OF_CONSTRUCTION: 'Renovation',
  TYPE_OF_SITE: 'Bungalow',
  ISM_DATE_FORMATED: '2024-03-05 10:30:00',
  LAYOUT_RECEIVED: false,
  MONEY_COLLECTED_YN: 'NO',
  COMPLETE_SITE_ADDRESS_YN: 'YES',
} as LeadInfo;

const edited = (edits: Partial<SiteVisit>, lead = complete) => ({ ...SITE_VISIT.read(lead), ...edits });

describe('a site visit', () => {
  it.each<[Partial<SiteVisit>, string | undefined]>([
    [{ followUpDate: '2024-04-01', ismDate: '' }, 'FOLLOWUP_DATE_UPDATE'],
    [{ ismDate: '', projectType: 'Vanity' }, 'ISM_DATE_UPDATE'],
    [{ projectType: 'Vanity', constructionType: 'New Construction' }, 'PROJECT_TYPE_SUBMITTED'],
    [{ constructionType: 'New Construction', sitesType: 'Apartment' }, 'CONSTRUCTION_TYPE_SUBMITTED'],
    [{ sitesType: 'Apartment' }, 'SITES_TYPE_SUBMITTED'],
    [{ ismDate: '2024-03-05' }, undefined],
    [{ custStoreVisitDate: '2024-03-01', selectedLayout: 'true', customerAgeTodo: '9' }, undefined],
  ])('changed by %j is saved as %s', (edits, activity) => {
    expect(getLastUpdateActivity(edited(edits), complete)).toBe(activity ?? 'SITE_VISIT_DATE_UPDATE');
  });

  const small = {
    PROJECT_TYPE: 'SMALL order',
    MONEY_COLLECTED_YN: '',
    LAYOUT_RECEIVED: '',
    CUSTOMER_AGE: '',
  };

  it.each<[Partial<LeadInfo>, Partial<SiteVisit>, hasFiles: boolean, isReady: boolean]>([
    [{}, {}, true, true],
    [{ COMPLETE_SITE_ADDRESS_YN: undefined, LAYOUT_RECEIVED: 'false' }, {}, true, true],
    [{}, {}, false, false],
    [{ COMPLETE_SITE_ADDRESS_YN: 'NO' }, {}, true, false],
    [{ MONEY_COLLECTED_YN: undefined }, {}, true, false],
    [{ LAYOUT_RECEIVED: '' }, { selectedLayout: 'true' }, true, false],
    [{}, { ismDate: '' }, true, false],
    [{}, { constructionType: '' }, true, false],
    [{}, { customerAgeTodo: '' }, true, false],
    [{}, { customerOccupationTodo: '' }, true, false],
    [{}, { projectType: 'Small Order' }, false, false],
    [small, {}, false, true],
    [small, { sitesType: '' }, false, false],
    [{ ...small, COMPLETE_SITE_ADDRESS_YN: 'NO' }, {}, false, false],
  ])(
    'stored with %j and edited to %j, files %s: ready for design is %s',
    (stored, edits, hasFiles, isReady) => {
      const lead = { ...complete, ...stored };
      const needs = needsForDesign(edited(edits, lead), lead, { KRF: hasFiles });
      expect(missingOf(needs).length === 0).toBe(isReady);
    },
  );

  const step = { CURRENT_STAGE: 'SITE_VISIT', LAST_UPDATED_BY: 'P1001' } as const;

  it.each([
    [false, false],
    ['false', false],
    ['true', true],
    ['', null],
    [undefined, null],
  ])('sends the stored layout answer %j back as %j', (LAYOUT_RECEIVED, sent) => {
    const lead = { ...complete, LAYOUT_RECEIVED };
    expect(siteVisitUpdate(lead, SITE_VISIT.read(lead), step)).toMatchObject({ LAYOUT_RECEIVED: sent });
  });

  it.each([
    ['Wardrobe', 'Sea view'],
    ['Vanity', 'Priya Shah-Vanity'],
  ])('with the project type %s is named "%s" in both updates', (projectType, SQ_NAME) => {
    const visit = edited({ projectType });
    expect(siteVisitUpdate(complete, visit, step)).toMatchObject({ SQ_NAME });
    const renamed = { ...complete, SQ_NAME };
    expect(ageAndOccupationUpdate(renamed, visit, 'DL001')).toMatchObject({ SQ_NAME });
  });
});
