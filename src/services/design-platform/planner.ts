import { inject, Injectable } from '@angular/core';
import type { NeedMappingQuestionnaire, PlannerCustomerInfo } from '../records/design/design-project';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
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
    const request = this.http.postMethodVazeva<PlatformReply<{ token: string }>>(path, customer);
    return (await this.platform.call(request, PLEASE_WAIT))?.token ?? '';
  }

  /** The body is the planner's message, as it arrived. */
  async saveProjectBOM(projectId: string, body: object): Promise<void> {
    await this.platform.change(this.http.postMethodVazeva(ApiEndpoints.saveProjectBOM(projectId), body));
  }

  /** The body is the planner's message, as it arrived. */
  async saveProjectParameter(projectId: string, body: object): Promise<void> {
    const path = ApiEndpoints.saveProjectParameter(projectId);
    await this.platform.change(this.http.postMethodVazeva(path, body));
  }

  /** Null unless the questionnaire is complete. */
  async getNeedMappingQuestionsList(): Promise<NeedMappingQuestionnaire | null> {
    const reply = await this.platform.read<NeedMappingQuestionnaire>(
      this.http.getMethodVazeva(ApiEndpoints.needMapping),
      { opens: 'Fetching guided mapping questionnaires...' },
    );
    const lists = [reply?.questions, reply?.answers, reply?.questionAnswerDependencies];
    if (!lists.every((list) => list?.length)) return null;
    const questionnaire = reply as NeedMappingQuestionnaire;
    // One question without a text would blank the tabs of all.
    const questions = questionnaire.questions.map((row) => ({
      ...row,
      question: String(row?.question ?? ''),
    }));
    return { ...questionnaire, questions };
  }
}
