import { type Area, ok } from '../../area.ts';
import { samplePdf } from '../../sample-pdf.ts';
import { table } from '../../store/store.ts';
import { storeFile } from './files.ts';

/** The help documents, by `subCategoryType`. The app's settings name the same files as defaults. */
const DOCUMENTS = {
  DRIVE_LINK_UPLOAD_PROCESS: {
    file: 'drive-link-upload.pdf',
    lines: [
      'Sharing large files by a drive link',
      '1. Put the files into one folder of your drive, named after the site id.',
      '2. Let everybody who has the link view the folder.',
      "3. Paste the link into the lead's documents.",
    ],
  },
  CARPENTER_ASSIGNMENT_PROCESS: {
    file: 'carpenter-assignment.pdf',
    lines: [
      'Assigning a carpenter',
      '1. Choose a carpenter, and a week.',
      '2. Tap the free slots that you need. A day has four.',
      '3. Give each slot its reason and, if one comes along, a helper.',
    ],
  },
  REPORT_WORKING_PROCESS: {
    file: 'reports.pdf',
    lines: [
      'Working with reports',
      '1. Choose your dealer in the side menu.',
      '2. Press DOWNLOAD beside a report: it comes as a workbook.',
    ],
  },
  SAMPLE_EVIDENCE_DOCUMENTS: {
    file: 'sample-evidence.pdf',
    lines: [
      'Evidence for a misc order',
      '1. A picture of the whole unit, and a close one of the damage.',
      "2. A picture of the carton's label.",
      '3. The page of the packing list that names the part.',
    ],
  },
};

const links = table(() => new Map<string | undefined, string>());

export const helpDocuments: Area = {
  masterLists: {
    SAMPLE_PDF_LINK: ({ store, query }) => {
      const VALUE = links(store).get(query.subCategoryType);
      return ok(VALUE ? [{ ID: '1', VALUE }] : []);
    },
  },

  seed(store) {
    for (const [kind, { file, lines }] of Object.entries(DOCUMENTS)) {
      links(store).set(kind, storeFile(store, `roderero/help/${file}`, samplePdf(lines)));
    }
  },
};
