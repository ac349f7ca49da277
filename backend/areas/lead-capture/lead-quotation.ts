import type { LeadInfo } from '../../../src/services/records/leads/lead.ts';
import type { Area } from '../../area.ts';
import { day, stamp } from '../../dates.ts';
import { samplePdf } from '../../sample-pdf.ts';
import { seedDocument } from '../../seed/comments.ts';
import { seedFile } from '../../seed/pictures.ts';
import { DEALERS } from '../../seed/users.ts';
import { changeLead, selectLeads } from '../../store/leads.ts';
import type { Store } from '../../store/store.ts';

export const DOCUMENT_KINDS = ['ISM Copy', 'Final Measurement Copy', 'Site Photos'];

/** Gives a lead one of its "other" documents, as the documents screen does. */
export function addOtherDocument(store: Store, lead: LeadInfo, kind: string): void {
  const lines = [
    kind,
    `Site ${lead.SITE_ID}, ${lead.CUSTOMER_NAME}`,
    'Window wall 3050 mm, side wall 2440 mm, height 2850 mm',
  ];
  const file = kind === 'Site Photos' ? 'bare-room' : { name: `${kind}.pdf`, bytes: samplePdf(lines) };
  const filed = {
    ATTACHMENT_URL: [seedFile(store, lead, file)],
    COMMNENTED_BY_DESIGNATION: lead.LAST_UPDATED_BY_DESIGNER_DESIGNATION,
    // The last digit tells documents of the same second apart.
    CREATE_TIMESTAMP: `${stamp()}${DOCUMENT_KINDS.indexOf(kind) + 1}`,
  };
  seedDocument(store, lead, 'OTHER_DOCUMENTS', filed, { STATUS: kind, DOCUMENT_TYPE_OTHER: 'OTHER' });
}

const DOCUMENTS_OF: Record<string, string[]> = {
  ZOREZ_DESIGNER: DOCUMENT_KINDS,
  OLD_ZAZA_DESIGNER: [],
  RM: ['Site Photos'],
};

function readyToBook({ AGENT_CODE, ADDRESS }: LeadInfo, rank: number): Partial<LeadInfo> {
  const { state, pincode, at } = DEALERS[AGENT_CODE] ?? {};
  return {
    TYPE_OF_ORDER: rank % 2 ? 'Non-Standard' : 'Standard',
    KITCHEN_READY_DATE: day(30 + rank),
    COMPLETE_SITE_ADDRESS_YN: 'YES',
    COMPLETE_SITE_ADDRESS: `${ADDRESS}, ${state} ${pincode}`,
    COMPLETE_SITE_ADDRESS_LOCATION_URL: `https://maps.example.com/?ll=${at}`,
  };
}

/**
 * Prepares the new leads of those who quote early. Of every three, the first needs only its last step, the
 * second has its documents but no quotation, and the third has nothing, not even a finalized design.
 */
function seedQuotations(store: Store): void {
  for (const user of store.users) {
    const kinds = DOCUMENTS_OF[user.DESIGNATION];
    if (!kinds) continue;
    selectLeads(store, user, { stage: 'LEAD_CREATION', mine: true }).forEach((lead, rank) => {
      if (rank % 3 === 2) return;
      for (const kind of kinds) addOtherDocument(store, lead, kind);
      if (rank % 3 === 1) return;
      const [material, installation] = [342000 + rank * 14500, 18000 + rank * 500];
      changeLead(store, user, lead.SITE_ID, {
        BOOKING_AMOUNT: material,
        INSTALLATION_AMOUNT: installation,
        TOTAL_SITE_VALUE: material + installation,
        ...(user.DESIGNATION !== 'RM' && readyToBook(lead, rank)),
        ...(user.DESIGNATION === 'ZOREZ_DESIGNER' && { ZOREZ_UNIT_TYPE: rank % 2 ? '2 BHK' : '3 BHK' }),
      });
    });
  }
}

export const leadQuotation: Area = { seed: seedQuotations };
