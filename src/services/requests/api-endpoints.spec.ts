import { describe, expect, it } from 'vitest';
import { ApiEndpoints as paths } from './api-endpoints';

describe('joining a path', () => {
  const search = {
    targetLead: '',
    currentStage: 'D&O_APPROVAL',
    searchValue: 'a b#',
    userId: 'P1',
    agentCode: 'D1',
  };
  const searchPath =
    'search?agentCode=D1&userId=P1&searchValue=a%20b%23&currentStage=D%26O_APPROVAL&targetLead=';

  // prettier-ignore
  it.each([
    // A "&" or "#" in a free text doesn't end its value.
    [paths.getRoleAccess('D&O'), 'zivav_dropdown?categoryType=AccessByRole&value=D%26O'],
    [paths.get2DReportBomPdf(7, false, 42, 'Rao & Co #1'), 'api/projects/7/bom/zivav/pdf?isZOREZLead=false&customerId=42&designerName=Rao%20%26%20Co%20%231'],
    [paths.deleteProject('../sap').path, 'api/projects/..%2Fsap'],
    // Values go out in the service's order, empty ones too.
    [paths.leadSearch(search), searchPath],
    [paths.miscReadUpdate({ attemptedBy: '', miscId: 9 }), 'read_reverted_misc?miscId=9&attemptedBy='],
    [paths.finalizeProject(42, 7).path, 'api/projects/42/7/finalize'],
    // An optional value that is missing is left out together with its name.
    [paths.leadSearch({ ...search, installationPhase: 'P2' }), `${searchPath}&installationPhase=P2`],
    [paths.getDropDown('SCHEME'), 'zivav_dropdown?categoryType=SCHEME'],
    [paths.getDropDown('TYPE_OF_FINISH', { subCategoryType: 'Full Home', value: undefined }), 'zivav_dropdown?categoryType=TYPE_OF_FINISH&subCategoryType=Full%20Home'],
    [paths.DispatchAddOne(42), 'disaptchInsOne?siteID=42'],
    [paths.getPlannerToken(42, 7), 'api/planner/token?leadId=42&projectId=7'],
    [paths.getPlannerToken(42, ''), 'api/planner/token?leadId=42'],
    [paths.viewProjects(0, 10, { customerId: 42, isDovrstoreUser: false }), 'api/projects?pageNumber=0&limit=10&customerId=42&isDovrstoreUser=false'],
    [paths.get2DReportBom(7), 'api/projects/7/bom/zivav'],
    [paths.get2DReportBom(7, 42), 'api/projects/7/bom/zivav?isZOREZLead=true&customerId=42'],
    [paths.getZivavQuotation(7), 'api/projects/7/quotation/zivav'],
    [paths.getZivavQuotation(7, { pdf: true, fullHome: true }), 'api/projects/7/quotation/zivav/pdf?isZorezLead=true'],
  ])('gives %s', (joined, path) => expect(joined).toBe(path));
});
