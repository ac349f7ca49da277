import { inject, Injectable } from '@angular/core';
import { Loader } from '../feedback/loader';
import {
  needMapping,
  type NeedMappingQuestionnaire,
  type PlannerCustomerInfo,
} from '../records/design/design-project';
import { ApiEndpoints } from '../requests/api-endpoints';
import { HttpHelper } from '../requests/http-helper';
import { record, text } from '../requests/reader';
import type { WritePath } from '../requests/write-path';
import type { DesignKey } from './design-projects';
import { PlatformCalls } from './platform-calls';
import { unlessRefused, withReason } from './platform-replies';

/** The platform's requests for the embedded planner, and for the questionnaire that leads to it. */
@Injectable({ providedIn: 'root' })
export class Planner {
  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);
  private readonly loader = inject(Loader);

  /**
   * Gives the token that opens the planner, without a `projectId` for a new design. It is empty when the
   * platform gives none.
   */
  async getiFramePlannerToken(
    leadId: string,
    projectId: string | null,
    customer?: PlannerCustomerInfo,
  ): Promise<string> {
    const path = ApiEndpoints.getPlannerToken(leadId, projectId);
    const ask = async () => unlessRefused(await this.http.postMethodVazeva(path, customer));
    const reply = await this.loader.during(this.platform.call(ask)).catch((failure: unknown) => {
      throw withReason(failure);
    });
    return record({ token: text }).read(reply)?.token ?? '';
  }

  /** The body is the planner's message, as it arrived. */
  saveProjectBOM(design: DesignKey, body: object): Promise<void> {
    return this.save(design, ApiEndpoints.saveProjectBOM(design.id), body);
  }

  /** The body is the planner's message, as it arrived. */
  saveProjectParameter(design: DesignKey, body: object): Promise<void> {
    return this.save(design, ApiEndpoints.saveProjectParameter(design.id), body);
  }

  /** Gives the questionnaire, or null if it is incomplete. */
  async getNeedMappingQuestionsList(): Promise<NeedMappingQuestionnaire | null> {
    const reading = this.platform.read(
      () => this.http.getMethodVazeva(ApiEndpoints.needMapping),
      needMapping,
    );
    return (await this.loader.during(reading, 'Fetching guided mapping questionnaires...')) ?? null;
  }

  /** Stores a part of a design. Each save replaces the one before, so it can simply be sent again. */
  private async save({ customerId }: DesignKey, path: WritePath, body: object): Promise<void> {
    await this.platform.change(customerId, {
      kind: path.path,
      entries: body,
      another: 'replaces',
      send: (turn) => this.http.postMethodVazeva(path, body, turn),
      find: () => Promise.resolve(undefined),
    });
  }
}
