import { inject, Injectable } from '@angular/core';
import {
  needMapping,
  type NeedMappingQuestionnaire,
  type PlannerCustomerInfo,
} from '../records/design/design-project';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { record, text } from '../requests/reader';
import { PlatformCalls, PLEASE_WAIT } from './platform-calls';
import type { PlatformReply } from './platform-replies';

/** What the embedded planner, and the questionnaire that leads to it, need of the platform. */
@Injectable({ providedIn: 'root' })
export class Planner {
  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);

  /** Without a project, the token is for a new design. It is empty when the platform gives none. */
  async getiFramePlannerToken(
    leadId: string,
    projectId: string | null,
    customer?: PlannerCustomerInfo,
  ): Promise<string> {
    const path = ApiEndpoints.getPlannerToken(leadId, projectId);
    const reply = await this.platform.call(this.http.postMethodVazeva(path, customer), PLEASE_WAIT);
    return record({ token: text }).read(reply)?.token ?? '';
  }

  /** The body is the planner's message, as it arrived. */
  saveProjectBOM(projectId: string, body: object): Promise<boolean> {
    return this.platform.change(this.http.postMethodVazeva(ApiEndpoints.saveProjectBOM(projectId), body));
  }

  /** The body is the planner's message, as it arrived. */
  saveProjectParameter(projectId: string, body: object): Promise<boolean> {
    const path = ApiEndpoints.saveProjectParameter(projectId);
    return this.platform.change(this.http.postMethodVazeva(path, body));
  }

  /** Null unless the questionnaire is complete. */
  async getNeedMappingQuestionsList(): Promise<NeedMappingQuestionnaire | null> {
    const request = this.http.getMethodVazeva<PlatformReply>(ApiEndpoints.needMapping);
    const opens = 'Fetching guided mapping questionnaires...';
    return (await this.platform.read(request, needMapping, { opens })) ?? null;
  }
}
