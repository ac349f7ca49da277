import { inject, Injectable } from '@angular/core';
import { answerOf, answerOrNone } from '../../requests/answers';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { day } from '../../requests/day-reader';
import { HttpHelper } from '../../requests/http-helper';
import type { OpenPath } from '../../requests/paths';
import { filled, holds, type Kind, list, record, text, type ValueOf } from '../../requests/reader';
import type { ApiResponse } from '../../requests/replies';
import { hasSameContent } from '../../values/merge';
import { FORM_STEPS } from '../closure/closure';
import type { LeadInfo } from '../leads/lead';
import type { RestsOn } from '../leads/place';
import { SingleRecords } from '../leads/single-records';
import { SiteHistory } from '../leads/site-history';
import { qcFormList, type QcFormRecord, qcGroupsOf, type QcHeaderGroup, questionsOf } from './qc-form';

export interface QualityCheck {
  questionList: QcHeaderGroup[];
  remarks: string;
}

/** A row of the QC form. One row has the questions. If the form is stored, another row has the remarks. */
const qcRow = record({ QC_FORM_LIST: qcFormList, QC_REMARKS: text });

const jobCard = record({
  INSTALLER_CODE: text,
  COUNTER_TOP: text,
  COUNTER_TOP_VENDOR_CODE: text,
  INSTALLATION_START_DATE: day,
  INSTALLATION_CHECK_DATE: day,
  JOB_COMPLETION_DATE: day,
  JCF_DATE: day,
  USABLE_DATE: day,
  WARRANTY_PROVIDED: text,
  COMMENTS: text,
});

/** The job card of an installation, as `ServiceDetailPage` shows it. */
export type StoredJobCard = ValueOf<typeof jobCard>;

const answersOf = ({ questionList, remarks }: QualityCheck) => [
  remarks.trim(),
  ...questionsOf(questionList).map((question) => question.SELECTED_VALUE),
];

/** The closure forms rest on the lead's stage, since the step that reports a form counts only there. */
export const CLOSURE_FORM: RestsOn = ['stage'];

/** Reads and stores the three forms of a finished job. A site has each of them only once. */
@Injectable({ providedIn: 'root' })
export class JobForms {
  private readonly http = inject(HttpHelper);
  private readonly records = inject(SingleRecords);
  private readonly siteHistory = inject(SiteHistory);

  /**
   * Reads the questions for a new QC form. Rejects when there are none: a form without questions would be
   * stored, and count as a check.
   */
  async qcQuestions(): Promise<QualityCheck> {
    const master = answerOf(filled(qcRow))(await this.http.getMethod(ApiEndpoints.qcForm));
    return { ...checkOf(master), remarks: '' };
  }

  /** Reads the stored QC form. If there is none, the result has no questions. */
  async qcForm(siteId: string): Promise<QualityCheck> {
    return checkOf(await this.stored(qcRow, ApiEndpoints.getQcForm(siteId)));
  }

  addQcForm(lead: LeadInfo, record: QcFormRecord): Promise<ApiResponse> {
    return this.records.add(lead, {
      kind: 'QC form',
      restsOn: CLOSURE_FORM,
      entries: record,
      existing: async () => {
        const check = await this.qcForm(lead.SITE_ID);
        return check.questionList.length ? check : undefined;
      },
      send: (turn) => this.http.postMethod(ApiEndpoints.postQcForm, record, turn),
      isOurs: (check) => {
        const sent = { questionList: record.QC_FORM_QUESTIONS, remarks: record.QC_REMARKS };
        return hasSameContent(answersOf(check), answersOf(sent));
      },
    });
  }

  async jobCard(siteId: string): Promise<StoredJobCard | undefined> {
    return (await this.stored(jobCard, ApiEndpoints.getInsJobCard(siteId)))[0];
  }

  addJobCard(lead: LeadInfo, record: object): Promise<ApiResponse> {
    return this.records.add(lead, {
      kind: 'job card',
      restsOn: CLOSURE_FORM,
      entries: record,
      existing: () => this.jobCard(lead.SITE_ID),
      send: (turn) => this.http.postMethod(ApiEndpoints.createIJCform, record, turn),
      isOurs: (stored) => holds(jobCard, stored, record),
    });
  }

  /**
   * Stores the job completion form. The service never gives it back, so only its step in the history shows
   * that it is stored.
   */
  addJobCompletion(lead: LeadInfo, record: object): Promise<ApiResponse> {
    return this.records.add(lead, {
      kind: 'job completion form',
      restsOn: CLOSURE_FORM,
      entries: record,
      existing: async () => (await this.siteHistory.names(lead, FORM_STEPS.jobCompletion)) || undefined,
      send: (turn) => this.http.postMethod(ApiEndpoints.createJCform, record, turn),
    });
  }

  /** Reads a stored form. Rejects when that fails: a form that seems to be missing is filled in again. */
  private stored<Row>(row: Kind<Row>, path: OpenPath): Promise<Row[]> {
    return answerOrNone(list(row), this.http.getMethod(path));
  }
}

const checkOf = (rows: ValueOf<typeof qcRow>[]): QualityCheck => ({
  questionList: qcGroupsOf(rows.flatMap(({ QC_FORM_LIST }) => QC_FORM_LIST)),
  remarks: rows.map(({ QC_REMARKS }) => QC_REMARKS).join(''),
});
