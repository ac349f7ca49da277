import { inject, Injectable } from '@angular/core';
import {
  type DesignProject,
  type ProjectCopyRequest,
  type ProjectListReply,
  readProject,
} from '../records/design/design-project';
import type { ProjectCreateRequest } from '../records/design/planner-frame';
import type { Stage } from '../records/leads/lead';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { nonEmpty } from '../requests/replies';
import { PlatformCalls, PLEASE_WAIT } from './platform-calls';
import type { PlatformReply } from './platform-replies';

/** The stages of a lead that is not converted yet, in which its designs are worked on. */
export const projectStageList: readonly Stage[] = ['LEAD_CREATION', 'SITE_VISIT', 'DESIGN'];

export type ProjectListRequest = Parameters<typeof ApiEndpoints.viewProjects>;

/** Lists of designs, and changes to one. A change that the platform doesn't make rejects with its reason. */
@Injectable({ providedIn: 'root' })
export class DesignProjects {
  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);

  /** Pages count from 0. End a failure with `PlatformCalls.reportFailure`, which renews an expired token. */
  async listProjects(...request: ProjectListRequest): Promise<{ rows: DesignProject[]; total: number }> {
    const path = ApiEndpoints.viewProjects(...request);
    const reply = await this.http.getMethodVazeva<PlatformReply<ProjectListReply>>(path);
    const rows = (reply?.projects ?? []).filter(Boolean).map(readProject);
    return { rows, total: rows.length && Number(reply?.pagination?.totalCount ?? rows.length) };
  }

  /** Gives the platform's id of the new project. */
  async createProject(project: ProjectCreateRequest): Promise<string> {
    const request = this.http.postMethodVazeva<PlatformReply<{ projectId: string }>>(
      ApiEndpoints.createProject,
      project,
    );
    return nonEmpty((await this.platform.change(request, {}))?.projectId ?? '');
  }

  async updateProject(projectId: string, name: string, notes?: string | null): Promise<void> {
    const path = ApiEndpoints.updateProject(projectId);
    await this.platform.change(this.http.putMethodVazeva(path, { name, notes: notes ?? '' }));
  }

  async deleteProject(project: DesignProject): Promise<void> {
    const path = ApiEndpoints.deleteProject(project.id);
    await this.platform.change(this.http.deleteMethodVazeva(path), PLEASE_WAIT);
  }

  async copyProject(projectId: string, copy: ProjectCopyRequest): Promise<void> {
    const path = ApiEndpoints.copyProject(projectId);
    await this.platform.change(this.http.putMethodVazeva(path, copy), { closes: 'always' });
  }
}
