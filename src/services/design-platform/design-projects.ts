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

/** More designs than any lead has, so that one page holds them all. */
const MANY = 200;

/** What identifies a design: its own `id`, and as `customerId` the `SITE_ID` of its lead. */
export type DesignKey = Pick<DesignProject, 'id' | 'customerId'>;

/** A check right before a change, such as `leads.stillWhere(lead)`. If it rejects, nothing is sent. */
export type Precondition = () => Promise<unknown>;

type ProjectListRequest = Parameters<typeof ApiEndpoints.viewProjects>;

/** Reads and changes designs. A change that the platform refuses rejects with the platform's reason. */
@Injectable({ providedIn: 'root' })
export class DesignProjects {
  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);

  /**
   * Reads one page of designs, counted from 0. Pass a failure to `PlatformCalls.reportFailure`, which renews
   * an expired token.
   */
  async listProjects(...request: ProjectListRequest): Promise<{ rows: DesignProject[]; total: number }> {
    const reply = unlessRefused(await this.http.getMethodVazeva(ApiEndpoints.viewProjects(...request)));
    const { projects: rows, pagination } = payloadOf(reply, projectList);
    return { rows, total: rows.length && (pagination?.totalCount ?? rows.length) };
  }

  /** Reads all designs of a lead. Rejects when that fails, so an empty list means that there are none. */
  async designsOf(customerId: string): Promise<DesignProject[]> {
    return (await this.platform.call(() => this.listProjects(0, MANY, { customerId }))).rows;
  }

  /** Looks for a change without an answer. If a design shows that it was made, gives the reply to use. */
  async shows(
    customerId: string,
    isChanged: (project: DesignProject) => boolean,
  ): Promise<PlatformReply | undefined> {
    return (await this.designsOf(customerId)).some(isChanged) ? { status: true } : undefined;
  }

  /** Stores a new design and gives its id: that of `project`, unless the platform's reply has another. */
  async createProject(project: ProjectCreateRequest): Promise<string> {
    const { id, customerInfo } = project;
    const write: Write<PlatformReply, void> = {
      kind: `design ${id}`,
      // The id alone tells a second try, since the user may have gone on drawing before it. The design's
      // new name then follows as an update.
      entries: id,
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
      entries: details,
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
      entries: id,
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
      entries: copy,
      before: async () => {
        const [designs] = await Promise.all([this.designsOf(leadID), mayReceive?.()]);
        return designs.map(({ id }) => id);
      },
      send: (turn) => this.http.putMethodVazeva(ApiEndpoints.copyProject(projectId), copy, turn),
      find: (earlier) => this.shows(leadID, ({ id, name }) => name === copy.name && !earlier.includes(id)),
    });
  }
}
