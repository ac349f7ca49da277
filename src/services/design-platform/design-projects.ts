import { inject, Injectable } from '@angular/core';
import { type DesignProject, type ProjectCopyRequest, projectList } from '../records/design/design-project';
import type { ProjectCreateRequest } from '../records/design/planner-frame';
import type { Stage } from '../records/leads/lead';
import { payloadOf } from '../requests/answers';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { record, text } from '../requests/reader';
import type { PlatformReply } from '../requests/replies';
import type { Write } from '../writes/writes';
import { PlatformCalls } from './platform-calls';
import { unlessRefused } from './platform-replies';

/** The stages of a lead that is not converted yet, in which its designs are worked on. */
export const projectStageList: readonly Stage[] = ['LEAD_CREATION', 'SITE_VISIT', 'DESIGN'];

/** More designs than a lead has. */
const MANY = 200;

/** The lead is named by its site id. */
export type DesignKey = Pick<DesignProject, 'id' | 'customerId'>;

/** What a change rests on, such as `leads.stillWhere(lead)`. It rejects to turn the change down. */
export type Precondition = () => Promise<unknown>;

type ProjectListRequest = Parameters<typeof ApiEndpoints.viewProjects>;

/** Lists of designs, and changes to one. A change that the platform doesn't make rejects with its reason. */
@Injectable({ providedIn: 'root' })
export class DesignProjects {
  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);

  /** Pages count from 0. End a failure with `PlatformCalls.reportFailure`, which renews an expired token. */
  async listProjects(...request: ProjectListRequest): Promise<{ rows: DesignProject[]; total: number }> {
    const reply = unlessRefused(await this.http.getMethodVazeva(ApiEndpoints.viewProjects(...request)));
    const { projects: rows, pagination } = payloadOf(reply, projectList);
    return { rows, total: rows.length && (pagination?.totalCount ?? rows.length) };
  }

  /** All designs of a lead, as they are stored. Rejects when that can't be told. */
  async designsOf(customerId: string): Promise<DesignProject[]> {
    return (await this.platform.call(() => this.listProjects(0, MANY, { customerId }))).rows;
  }

  /** The reply to a change that got none, if a design shows that it was made. */
  async shows(
    customerId: string,
    isChanged: (project: DesignProject) => boolean,
  ): Promise<PlatformReply | undefined> {
    return (await this.designsOf(customerId)).some(isChanged) ? { status: true } : undefined;
  }

  /** Gives the platform's id of the new project, which is ours unless the platform says another. */
  async createProject(project: ProjectCreateRequest): Promise<string> {
    const { id, customerInfo } = project;
    const write: Write<PlatformReply, void> = {
      kind: `design ${id}`,
      // A design that was drawn on before the next try is the same one. Its new name follows as an update.
      record: id,
      send: (turn) => this.http.postMethodVazeva(ApiEndpoints.createProject, project, turn),
      find: async () => {
        const reply = await this.shows(customerInfo.leadID, (stored) => stored.id === id);
        return reply && { ...reply, projectId: id };
      },
    };
    const reply = await this.platform.change(customerInfo.leadID, write);
    return record({ projectId: text }).read(reply)?.projectId || id;
  }

  async updateProject(
    { id, customerId }: DesignKey,
    name: string,
    notes?: string | null,
    before?: Precondition,
  ): Promise<void> {
    const details = { name, notes: notes ?? '' };
    await this.platform.change(customerId, {
      kind: `design ${id}`,
      record: details,
      another: 'replaces',
      before,
      send: (turn) => this.http.putMethodVazeva(ApiEndpoints.updateProject(id), details, turn),
      find: () =>
        this.shows(
          customerId,
          (stored) => stored.id === id && stored.name === name && (stored.notes ?? '') === details.notes,
        ),
    });
  }

  async deleteProject({ id, customerId }: DesignKey, before?: Precondition): Promise<void> {
    const write: Write<PlatformReply, unknown> = {
      kind: `end of design ${id}`,
      record: id,
      before,
      send: (turn) => this.http.deleteMethodVazeva(ApiEndpoints.deleteProject(id), undefined, turn),
      find: async () =>
        (await this.shows(customerId, (stored) => stored.id === id)) ? undefined : { status: true },
    };
    await this.platform.change(customerId, write);
  }

  async copyProject(projectId: string, copy: ProjectCopyRequest, mayReceive?: Precondition): Promise<void> {
    const { leadID } = copy.customerInfo;
    await this.platform.change<string[]>(leadID, {
      kind: `copy of design ${projectId}`,
      record: copy,
      before: async () => {
        const [designs] = await Promise.all([this.designsOf(leadID), mayReceive?.()]);
        return designs.map(({ id }) => id);
      },
      send: (turn) => this.http.putMethodVazeva(ApiEndpoints.copyProject(projectId), copy, turn),
      find: (earlier) => this.shows(leadID, ({ id, name }) => name === copy.name && !earlier.includes(id)),
    });
  }
}
