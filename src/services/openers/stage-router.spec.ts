import { describe, expect, it } from 'vitest';
import { detailFor, type RouterProfile } from './stage-router';

const PROFILES: RouterProfile[] = ['dashboard', 'categoryList', 'notifications', 'push', 'favourites'];

/** What each of the profiles opens, without the "DetailPage" that all the names end in. */
function opened(CURRENT_STAGE: string | undefined, designation: string, lastDesigner?: string): string {
  const lead = {
    CURRENT_STAGE,
    SITE_ID: '1',
    AGENT_CODE: 'D',
    LAST_UPDATED_BY_DESIGNER_DESIGNATION: lastDesigner,
  };
  return PROFILES.map(
    (profile) => detailFor(profile, lead, designation)?.replace('DetailPage', '') ?? '-',
  ).join(' ');
}

const everywhere = (screen: string) => `${screen} `.repeat(4) + screen;
const exceptFavourites = (screen: string) => `${screen} `.repeat(4) + '-';

describe('the screen of a lead, from dashboard, category list, notifications, push and favourites', () => {
  it.each([
    ['SITE_VISIT', exceptFavourites('SiteVisit')],
    ['DESIGN', exceptFavourites('Design')],
    ['BOOK_KITCHEN', everywhere('KitchenBooking')],
    ['D&O_APPROVAL', exceptFavourites('DnoApproval')],
    ['HO_TECH_CHECK', 'HoTechCheck LeadDefault LeadDefault HoTechCheck -'],
    ['ORDER_LOGGING', exceptFavourites('OrderLogging')],
    ['ORDER_LOG', everywhere('Manufacturing')],
    ['DISPATCH', everywhere('Dispatch')],
    ['INSTALLATION', everywhere('InstallationStage')],
    ['INSTALLATION_PHASE_1', 'InstallationStage LeadDefault InstallationStage InstallationStage -'],
    ['INSTALLATION_PHASE_2', 'InstallationStage LeadDefault InstallationStage InstallationStage -'],
    ['SITE_CLOSURE', everywhere('SiteClosure')],
    ['IN_SERVICE', 'Service LeadDefault LeadDefault LeadDefault -'],
    ['CLOSED', 'LeadDefault LeadDefault LeadDefault LeadDefault Service'],
    ['CLOSED_SERVICE', exceptFavourites('LeadDefault')],
    ['design', exceptFavourites('LeadDefault')],
    ['constructor', exceptFavourites('LeadDefault')],
    ['', exceptFavourites('LeadDefault')],
    [undefined, exceptFavourites('LeadDefault')],
  ])('in the stage %j', (stage, screens) => {
    expect(opened(stage, 'ZOREZ_DESIGNER')).toBe(screens);
  });

  it.each([
    ['DESIGNER', 'ZOREZ_DESIGNER', exceptFavourites('LeadCapture')],
    ['ZOREZ_DESIGNER', undefined, 'LeadQuotation LeadCapture LeadQuotation LeadQuotation -'],
    ['OLD_ZAZA_DESIGNER', undefined, 'LeadQuotation LeadCapture LeadQuotation LeadQuotation -'],
    ['ZOREZ_DESIGNER', 'DESIGNER', 'LeadCapture LeadCapture LeadQuotation LeadQuotation -'],
    ['SUPERVISOR', 'ZOREZ_DESIGNER', 'LeadQuotation LeadCapture LeadCapture LeadCapture -'],
    ['SUPERVISOR', 'RM', exceptFavourites('LeadCapture')],
    ['RM', undefined, 'LeadCapture LeadCapture LeadCapture LeadQuotation -'],
  ])('a new lead opened by %s, last worked on by %s', (designation, lastDesigner, screens) => {
    expect(opened('LEAD_CREATION', designation, lastDesigner)).toBe(screens);
  });
});
