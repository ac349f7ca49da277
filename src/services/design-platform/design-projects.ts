import { inject, Injectable } from '@angular/core';
import { type DesignProject, type ProjectCopyRequest, projectList } from '../records/design/design-project';
import type { ProjectCreateRequest } from '../records/design/planner-frame';
import type { Stage } from '../records/leads/lead';
import { payloadOf } from '../requests/answers';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { record, text } from '../requests/reader';
import { PlatformCalls, PLEASE_WAIT } from './platform-calls';
import { granted, type PlatformReply } from './platform-replies';

/** The stages of a lead that is not converted yet, in which its designs are worked on. */
export const projectStageList: readonly Stage[] = ['LEAD_CREATION', 'SITE_VISIT', 'DESIGN'];

export type ProjectListRequest = Parameters<typeof ApiEndpoints.viewProjects>;

/** Lists of designs, and changes to one. A change resolves with whether the platform has made it. */
@Injectable({ providedIn: 'root' })
export class DesignProjects {
  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);

  /** Pages count from 0. End a failure with `PlatformCalls.reportFailure`, which renews an expired token. */
  async listProjects(...request: ProjectListRequest): Promise<{ rows: DesignProject[]; total: number }> {
    const path = ApiEndpoints.viewProjects(...request);
    const { projects: rows, pagination } = payloadOf(await this.http.getMethodVazeva(path), projectList);
    return { rows, total: rows.length && (pagination?.totalCount ?? rows.length) };
  }

  /** Gives the platform's id of the new project, which is empty when it was refused. */
  async createProject(project: ProjectCreateRequest): Promise<string> {
    const request = this.http.postMethodVazeva<PlatformReply>(ApiEndpoints.createProject, project);
    return (await this.platform.read(request, record({ projectId: text })))?.projectId ?? '';
  }

  updateProject(projectId: string, name: string, notes?: string | null): Promise<boolean> {
    const path = ApiEndpoints.updateProject(projectId);
    return this.platform.change(this.http.putMethodVazeva(path, { name, notes: notes ?? '' }));
  }

  deleteProject(project: DesignProject): Promise<boolean> {
    const path = ApiEndpoints.deleteProject(project.id);
    return this.platform.change(this.http.deleteMethodVazeva(path), PLEASE_WAIT);
  }

  async copyProject(projectId: string, copy: ProjectCopyRequest): Promise<boolean> {
    const request = this.http.putMethodVazeva<PlatformReply>(ApiEndpoints.copyProject(projectId), copy);
    return granted(await this.platform.call(request, { closes: 'always' }));
  }
}
