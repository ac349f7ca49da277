import type { ProjectCreateRequest } from '../../../src/services/records/design/planner-frame.ts';
import type { Area } from '../../area.ts';
import { findLead } from '../../store/leads.ts';
import { addProject, projects } from './design-projects.ts';
import { plannerPage } from './planner-page.ts';
import { platformFailure, withBearer } from './platform-tokens.ts';

export const planner: Area = {
  operations: {
    'GET /api/platform/planner': ({ store, query }) =>
      new Response(plannerPage(projects(store).find(({ id }) => id === query.projectId)), {
        headers: { 'Content-Type': 'text/html; charset=utf-8' },
      }),

    'POST /api/platform/api/projects': withBearer(({ store, user, body }) => {
      const { id, name, notes, appDistribution, customerInfo } = body as ProjectCreateRequest;
      const lead = findLead(store, customerInfo.leadID);
      if (!lead) return platformFailure('Lead not found', 404);
      if (projects(store).some((project) => project.id === id))
        return platformFailure('The project exists already');
      // The `lob` is always "ZIVAV", since full-home designs are made in another app.
      addProject(store, lead, { id, name, notes, appDistribution, pCode: user.USERNAME, lob: 'ZIVAV' });
      return { status: true, projectId: id };
    }),
  },
};
