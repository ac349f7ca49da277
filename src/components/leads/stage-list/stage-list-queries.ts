import { ApiEndpoints } from '@services/requests/api-endpoints';
import type { HttpHelper } from '@services/requests/http-helper';
import { paramValueLists } from '@services/requests/param-value';
import type { ListSegment } from '../../ui/segments/segments';
import { PAGE_SIZE } from '../lead-list/paged-leads';
import type { StageListSettings } from './stage-list-settings';

export interface StageQuery {
  settings: StageListSettings;
  userId: string;
  dealerCode: string;
  tab: ListSegment;
  myLeads: boolean;
}

const TARGET_LEAD: Partial<Record<ListSegment, string>> = { overDue: 'OVERDUE', days: 'NEXT_3_DAYS' };

export function fetchPage(http: HttpHelper, query: StageQuery, offset: number) {
  const { settings, userId, dealerCode, tab, myLeads } = query;
  const { stage, endpoint = 'getAllSite' } = settings;
  const takesLists = endpoint === 'getAllSite' || (endpoint === 'getAllLeads' && tab === 'all');
  return http.postMethod(ApiEndpoints[endpoint], {
    AGENT_CODE: dealerCode,
    CURRENT_STAGE: stage,
    TARGET_LEAD: TARGET_LEAD[tab],
    USER_ID: userId,
    ...(endpoint !== 'getAllCVTLeads' && { MY_LEADS: myLeads ? 'ON' : 'OFF' }),
    LIMIT: PAGE_SIZE,
    OFFSET: offset,
    ...(takesLists && paramValueLists({ AGENT_CODE: dealerCode, CURRENT_STAGE: stage, USER_ID: userId })),
  });
}

export function search(
  http: HttpHelper,
  { settings, userId, dealerCode, tab }: StageQuery,
  searchValue: string,
) {
  const installationPhase = settings.stage.startsWith('INSTALLATION_') ? settings.stage : undefined;
  return http.getMethod(
    ApiEndpoints.leadSearch({
      agentCode: dealerCode,
      userId,
      searchValue,
      currentStage: installationPhase ? 'INSTALLATION' : settings.stage,
      targetLead: TARGET_LEAD[tab]?.toLowerCase() ?? '',
      installationPhase,
    }),
  );
}
