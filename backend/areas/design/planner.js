import { findLead } from "../../store/leads.js";
import { addProject, projects } from "./design-projects.js";
import { platformFailure, withBearer } from "./platform-tokens.js";
import { plannerPage } from "./planner-page.js";
export const planner = {
    operations: {
        'GET /api/platform/planner': ({ store, query }) => new Response(plannerPage(projects(store).find(({ id }) => id === query.projectId)), {
            headers: { 'Content-Type': 'text/html; charset=utf-8' },
        }),
        'POST /api/platform/api/projects': withBearer(({ store, user, body }) => {
            const { id, name, notes, appDistribution, customerInfo } = body;
            const lead = findLead(store, customerInfo.leadID);
            if (!lead)
                return platformFailure('Lead not found', 404);
            if (projects(store).some((project) => project.id === id))
                return platformFailure('The project exists already');
            // Full-home designs are made in another app.
            addProject(store, lead, { id, name, notes, appDistribution, pCode: user.USERNAME, lob: 'ZIVAV' });
            return { status: true, projectId: id };
        }),
    },
};
