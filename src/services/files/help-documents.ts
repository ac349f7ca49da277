import { inject, Injectable } from '@angular/core';
import { MasterData } from '../requests/master-data';
import { environment } from '../settings/environment';

const DEFAULTS = {
  DRIVE_LINK_UPLOAD_PROCESS: environment.driveLinkHelpURL,
  CARPENTER_ASSIGNMENT_PROCESS: environment.carpenterAssignmentHelpURL,
  REPORT_WORKING_PROCESS: environment.reportsHelpURL,
  SAMPLE_EVIDENCE_DOCUMENTS: environment.sampleEvidenceHelpURL,
};

export type HelpDocument = keyof typeof DEFAULTS;

@Injectable({ providedIn: 'root' })
export class HelpDocuments {
  private readonly masterData = inject(MasterData);

  /** The link in the master data, or the one in the settings if there is none or no answer. Never rejects. */
  async linkOf(document: HelpDocument): Promise<string> {
    const [link] = await this.masterData.options('SAMPLE_PDF_LINK', document);
    return link || DEFAULTS[document];
  }
}
