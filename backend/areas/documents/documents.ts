import type { CommentDetails } from '../../../src/services/records/documents/comment.ts';
import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import type { Area } from '../../area.ts';
import { stamp } from '../../dates.ts';
import { samplePdf } from '../../sample-pdf.ts';
import { seedDocument } from '../../seed/comments.ts';
import { seedLead } from '../../seed/leads.ts';
import { seedFile } from '../../seed/pictures.ts';
import type { Store } from '../../store/store.ts';

/** Gives a lead a document in each group, and several kinds of them under "OTHER_DOCUMENTS". */
export function seedDocuments(store: Store, lead: LeadInfo): void {
  const file = (name: string) => ({
    ATTACHMENT_URL: [seedFile(store, lead, { name, bytes: samplePdf([name, `Site ${lead.SITE_ID}`]) })],
  });
  const picture = (name: 'walnut-kitchen' | 'blue-kitchen') => ({
    ATTACHMENT_URL: [seedFile(store, lead, name)],
  });
  const filed: [group: string, status: string, Partial<CommentDetails>][] = [
    ['MAIN_DESIGN_KIT_FILE', 'PENDING', file('kitchen.kit')],
    ['RORI_DRAWING', 'PENDING', file('rori-drawing.pdf')],
    ['3D_RENDERING', 'PENDING', picture('blue-kitchen')],
    ['OTHER_DOCUMENTS', 'ISM Copy', file('ism-copy.pdf')],
    ['OTHER_DOCUMENTS', 'Final Measurement Copy', file('final-measurement.pdf')],
    ['OTHER_DOCUMENTS', 'Site Photos', picture('walnut-kitchen')],
    [
      'OTHER_DOCUMENTS',
      'Others',
      { WEB_URL: 'https://drive.example/folders/site', PAGE_TITLE: 'Site videos' },
    ],
  ];
  filed.forEach(([group, STATUS, details], index) => {
    seedDocument(store, lead, group, { CREATE_TIMESTAMP: `${stamp()}0${index}`, ...details }, { STATUS });
  });
}

export const documents: Area = {
  seed: (store) => seedDocuments(store, seedLead(store, { CURRENT_STAGE: 'DESIGN' })),
};
