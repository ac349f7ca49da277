import { inject, Injectable } from '@angular/core';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import { accepted, type ApiResponse, rows } from '../../requests/replies';
import { FORM_STEPS } from '../closure/closure';
import type { LeadInfo } from '../leads/lead';
import { SingleRecords } from '../leads/single-records';
import { SiteHistory } from '../leads/site-history';
import { type QcFormList, type QcFormRecord, type QcHeaderGroup, questionsOf, readQcList } from './qc-form';

export interface QualityCheck {
  questionList: QcHeaderGroup[];
  remarks: string;
}

type QcRows = [{ QC_FORM_LIST?: QcFormList }?, { QC_REMARKS?: string }?];

const answersOf = (groups: QcHeaderGroup[]) =>
  questionsOf(groups)
    .map((question) => question.SELECTED_VALUE)
    .join();

/** The three forms of a finished job. A site has each of them once. */
@Injectable({ providedIn: 'root' })
export class JobForms {
  private readonly http = inject(HttpHelper);
  private readonly records = inject(SingleRecords);
  private readonly siteHistory = inject(SiteHistory);

  /** A refused master is no empty one: that would be stored, and count as a check. */
  async qcQuestions(): Promise<QualityCheck> {
    const master = accepted(await this.http.getMethod<QcRows>(ApiEndpoints.qcForm));
    return { ...readCheck(master), remarks: '' };
  }

  /** Without questions when none is stored. */
  async qcForm(siteId: string): Promise<QualityCheck> {
    return readCheck(await this.http.getMethod<QcRows>(ApiEndpoints.getQcForm(siteId)));
  }

  addQcForm(lead: LeadInfo, record: QcFormRecord): Promise<ApiResponse> {
    return this.records.add(lead, {
      kind: 'QC form',
      record,
      stored: async () => {
        const { questionList } = await this.qcForm(lead.SITE_ID);
        return questionList.length ? answersOf(questionList) : undefined;
      },
      send: (turn) => this.http.postMethod(ApiEndpoints.postQcForm, record, turn),
      isOurs: (answers) => answers === answersOf(record.QC_FORM_QUESTIONS),
    });
  }

  async jobCard<Card extends { CREATED_BY: string }>(siteId: string): Promise<Partial<Card> | undefined> {
    return rows(await this.http.getMethod<Partial<Card>[]>(ApiEndpoints.getInsJobCard(siteId)))[0];
  }

  addJobCard(lead: LeadInfo, record: { CREATED_BY: string }): Promise<ApiResponse> {
    return this.records.add(lead, {
      kind: 'job card',
      record,
      stored: () => this.jobCard(lead.SITE_ID),
      send: (turn) => this.http.postMethod(ApiEndpoints.createIJCform, record, turn),
      isOurs: ({ CREATED_BY }) => CREATED_BY === record.CREATED_BY,
    });
  }

  /** The service never gives this one back, so it is known by its step alone. */
  addJobCompletion(lead: LeadInfo, record: object): Promise<ApiResponse> {
    return this.records.add(lead, {
      kind: 'job completion form',
      record,
      stored: async () => (await this.isNamed(lead, FORM_STEPS.jobCompletion)) || undefined,
      send: (turn) => this.http.postMethod(ApiEndpoints.createJCform, record, turn),
    });
  }

  /** Whether the lead's history names the step of a form, by which the closure knows it. */
  async isNamed(lead: LeadInfo, activity: string): Promise<boolean> {
    const { SITE_CLOSURE = [] } = await this.siteHistory.getSiteHistory(lead);
    return SITE_CLOSURE.some((step) => step?.LAST_UPDATE_ACTIVITY === activity);
  }
}

function readCheck({ USER_DATA }: ApiResponse<QcRows>): QualityCheck {
  const [questions, remarks] = Array.isArray(USER_DATA) ? USER_DATA : [];
  return {
    questionList: readQcList(questions?.QC_FORM_LIST),
    remarks: String(remarks?.QC_REMARKS ?? ''),
  };
}
