import type { CommentRecord } from '@services/records/documents/comment';
import type { LeadInfo } from '@services/records/leads/lead';
import { formatDate } from '@services/values/dates';
import { escapeHtml } from '@services/values/texts';

// The PDF is laid out inside the app's own page, so these styles must not match anything else there.
const STYLES = `
  .printed-notes { color: #000; font: 14px/1.5 Arial, sans-serif; }
  .printed-notes h1 { margin: 0 0 12px; font-size: 20px; text-align: center; }
  .printed-notes p { margin: 0; white-space: pre-wrap; }
  .printed-notes section { margin-top: 12px; padding: 12px; border: 1px solid #999; border-radius: 6px; }
  .printed-notes h3 { margin: 0 0 8px; font-size: 14px; white-space: pre-wrap; overflow-wrap: anywhere; }
  .printed-notes footer { display: flex; color: #555; font-size: 12px; }
  .printed-notes span { flex: 1; }
  .printed-notes span:last-child { text-align: end; }`;

function noteBox({ COMMENT_DETAILS: note }: CommentRecord): string {
  const cells = [note.COMMENTED_BY_USER, '', formatDate(note.CREATE_TIMESTAMP)];
  return `<section>
    <h3>${escapeHtml(note.COMMENT_BODY)}</h3>
    <footer>${cells.map((text) => `<span>${escapeHtml(text)}</span>`).join('')}</footer>
  </section>`;
}

/** The notes as a printable document, without their pictures; an empty text if there are no notes. */
export function createNativeHTMLContentForPDF(lead: LeadInfo, notes: readonly CommentRecord[]): string {
  if (!notes.length) return '';
  return `<!doctype html><html><head><style>${STYLES}</style></head><body><div class="printed-notes">
    <header>
      <h1>DISCUSSION NOTES</h1>
      <p>Site ID : ${escapeHtml(lead.SITE_ID)} </p>
      <p>Customer Details : ${escapeHtml(lead.CUSTOMER_NAME)}  ${escapeHtml(lead.CUST_ID)}</p>
      <p>Project Type : ${escapeHtml(lead.PROJECT_TYPE)}</p>
    </header>
    ${notes.map(noteBox).join('')}
    <div style="height: 24px"></div>
  </div></body></html>`;
}
