import {
  BRAND,
  type DesignProject,
  type ProjectCopyRequest,
} from '../../../src/services/records/design/design-project.ts';
import type { LeadInfo, Stage } from '../../../src/services/records/leads/lead.ts';
import type { Unread } from '../../../src/services/requests/reader.ts';
import { type Area, type Call, type Handler, ok } from '../../area.ts';
import { designPicture, RENDERS } from '../../seed/design-contents.ts';
import { changeLead, findLead } from '../../store/leads.ts';
import { type Store, table } from '../../store/store.ts';
import { platformFailure, withBearer } from './platform-tokens.ts';

/** All designs, newest first. */
export const projects = table(() => [] as DesignProject[]);
const counter = table(() => ({ lastId: 81000 }));

const LAYOUTS = ['L-shaped kitchen', 'U-shaped kitchen', 'Parallel kitchen', 'Island kitchen'];
const NOTES = ['Tall unit beside the fridge', '', 'Glossy shutters, chimney on the window wall'];

/** Adds a design of the lead's designer: neither finalized nor locked, unless told otherwise. */
export function addProject(store: Store, lead: LeadInfo, given: Unread<DesignProject> = {}): DesignProject {
  const number = ++counter(store).lastId;
  const project = {
    id: `PRJ${number}`,
    name: LAYOUTS[number % LAYOUTS.length] ?? '',
    notes: NOTES[number % NOTES.length],
    imageUrl: designPicture(store, RENDERS[number % RENDERS.length] ?? 'green-kitchen'),
    isFinalized: false,
    isLocked: false,
    createdOn: new Date().toISOString(),
    pCode: lead.LAST_UPDATED_BY_DESIGNER ?? '',
    appDistribution: 'Nestil',
    customerId: lead.SITE_ID,
    dealerCode: lead.AGENT_CODE,
    lob: lead.SOURCE_OF_LEAD === BRAND ? BRAND : 'ZIVAV',
    ...given,
  } as DesignProject;
  projects(store).unshift(project);
  if (project.isFinalized) (findLead(store, lead.SITE_ID) ?? lead).PROJECT_ID = project.id;
  return project;
}

/** An operation on the design that the path's ":id" names. */
export function withProject(handler: (project: DesignProject, call: Call) => unknown): Handler {
  return withBearer((call) => {
    const project = projects(call.store).find(({ id }) => id === call.params.id);
    return project ? handler(project, call) : platformFailure('Project not found', 404);
  });
}

const change = (changes: (call: Call) => Partial<DesignProject>) =>
  withProject((project, call) => {
    Object.assign(project, changes(call));
    return { status: true };
  });

const list: Handler = ({ store, user, query }) => {
  const { customerId, isFinalized, isZorezLead, searchInput = '' } = query;
  const text = searchInput.toLowerCase();
  const matches = ({ name, customerId }: DesignProject) =>
    `${name} ${customerId} ${findLead(store, customerId)?.CUSTOMER_NAME}`.toLowerCase().includes(text);
  const found = projects(store)
    .filter((project) => (customerId ? project.customerId === customerId : project.pCode === user.USERNAME))
    .filter((project) => !isFinalized || project.isFinalized)
    .filter((project) => !isZorezLead || project.lob === BRAND)
    .filter((project) => !text || matches(project));
  const limit = Number(query.limit);
  const start = Number(query.pageNumber) * limit;
  return {
    status: true,
    projects: found.slice(start, start + limit),
    pagination: { totalCount: found.length },
  };
};

const EDITABLE_STAGES: Stage[] = ['LEAD_CREATION', 'SITE_VISIT', 'DESIGN', 'BOOK_KITCHEN'];
/** Designers who quote at the first contact, so their leads have designs from the start. */
const EARLY_DESIGNERS = ['ZOREZ_DESIGNER', 'OLD_ZAZA_DESIGNER', 'RM'];

/** Gives the leads their designs. Up to the design stage, every third lead has no finalized one yet. */
function seedProjects(store: Store): void {
  const leadsSoFar = new Map<string, number>();
  for (const lead of store.leads) {
    const { CURRENT_STAGE: stage, LAST_UPDATED_BY_DESIGNER_DESIGNATION: designation = '' } = lead;
    const isEarly = stage === 'LEAD_CREATION' || stage === 'SITE_VISIT';
    if (isEarly && !EARLY_DESIGNERS.includes(designation)) continue;

    const rank = (leadsSoFar.get(stage + designation) ?? 0) + 1;
    leadsSoFar.set(stage + designation, rank);
    const createdOn = new Date(lead.CREATION_DATE ?? Date.now()).toISOString();
    addProject(store, lead, { createdOn });
    if ((isEarly || stage === 'DESIGN') && rank % 3 === 0) continue;
    addProject(store, lead, { createdOn, isFinalized: true, isLocked: !EDITABLE_STAGES.includes(stage) });
  }
}

export const designProjects: Area = {
  operations: {
    'GET /api/platform/api/projects': withBearer(list),
    'PUT /api/platform/api/projects/:id': change(({ body }) => body as Pick<DesignProject, 'name' | 'notes'>),
    'PUT /api/platform/api/projects/:id/lock': change(() => ({ isLocked: true })),
    'PUT /api/platform/api/projects/:id/unlock': change(() => ({ isLocked: false })),

    'PUT /api/platform/api/projects/:leadId/:id/finalize': withProject((project, { store, params }) => {
      for (const other of projects(store)) {
        if (other.customerId === params.leadId) other.isFinalized = other === project;
      }
      return { status: true };
    }),

    'PUT /api/platform/api/projects/:id/copy': withProject(({ appDistribution }, { store, user, body }) => {
      const { name, notes, customerInfo } = body as ProjectCopyRequest;
      const lead = findLead(store, customerInfo.leadID);
      if (!lead) return platformFailure('Lead not found', 404);
      addProject(store, lead, { name, notes, appDistribution, pCode: user.USERNAME });
      return { status: true };
    }),

    'DELETE /api/platform/api/projects/:id': withProject((project, { store }) => {
      if (project.isFinalized) return platformFailure('A finalized design cannot be deleted');
      projects(store).splice(projects(store).indexOf(project), 1);
      return { status: true };
    }),
  },

  leadServices: {
    UPDATE_FINALIZED_PROJECT_DETAILS: ({ store, user, body }) => {
      const { SITE_ID, PROJECT_ID, PROJECT_APP_DISTRIBUTION } = body as Record<string, string>;
      changeLead(store, user, SITE_ID, { PROJECT_ID, PROJECT_APP_DISTRIBUTION });
      return ok('Finalized project updated');
    },
  },

  seed: seedProjects,
};
