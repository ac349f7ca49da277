import { stamp } from "../../dates.js";
import { samplePdf } from "../../sample-pdf.js";
import { seedComment } from "../../seed/comments.js";
import { seedLead } from "../../seed/leads.js";
import { seedFile } from "../../seed/pictures.js";
/** Gives a lead a document in each group, and several kinds of them under "OTHER_DOCUMENTS". */
export function seedDocuments(store, lead) {
    const file = (name) => ({
        ATTACHMENT_URL: [seedFile(store, lead, { name, bytes: samplePdf([name, `Site ${lead.SITE_ID}`]) })],
    });
    const picture = (name) => ({
        ATTACHMENT_URL: [seedFile(store, lead, name)],
    });
    const filed = [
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
    filed.forEach(([COMMENT_BODY, status, details], index) => {
        seedComment(store, lead, {
            COMMENT_TITLE: 'DC_DOCUMENTS',
            COMMENT_BODY,
            PAGE_TITLE: 'DesigndetailviewPage',
            CREATE_TIMESTAMP: `${stamp()}0${index}`,
            KEYS: [
                { ID: lead.CUST_ID, TYPE: 'CUST_ID' },
                { ID: lead.SITE_ID, TYPE: 'SITE_ID' },
                { ID: lead.AGENT_CODE, TYPE: 'UPLOADED_BY' },
                { ID: status, TYPE: 'STATUS' },
            ],
            ...details,
        });
    });
}
export const documents = {
    seed: (store) => seedDocuments(store, seedLead(store, { CURRENT_STAGE: 'DESIGN' })),
};
