import type { QuotationCategory, QuotationLine, QuotationReply } from '../../records/design/quotation';
import type { Amount } from '../../records/leads/lead';
import { escapeHtml, indianAmount } from '../../values/texts';
import { gridItem } from '../reports/grid-item';

/** The categories that start a new page. The line with their total names them. */
const OWN_PAGE = ['Additional Products', 'Appliances', 'Installation'];
const PAGE_BREAK = '</div></div><div class="page"><div class="category">';

/** The columns with the rate and the amount of GST, counted from 0. */
const GST_COLUMNS = [5, 6];
/** The columns whose grand total gets a border: base value, net value and GST amount. */
const SUMMED_COLUMNS = [2, 4, 6];

type Totals = NonNullable<QuotationCategory['consolidatedTotal']>;

const money = (amount?: Amount) => indianAmount(amount, 3) || '-';
const percent = (rate?: Amount) => (rate == null ? '-' : `${rate}%`);

function row(texts: Amount[], ...classes: string[]): string[] {
  const isGrandTotal = classes.includes('grand-total-row');
  return texts.map((text, column) =>
    gridItem(
      text,
      ...classes,
      column === 0 && 'item1',
      isGrandTotal && SUMMED_COLUMNS.includes(column) && 'add-border',
    ),
  );
}

function lineRows(line: QuotationLine, category: string): string[][] {
  const { name, description, qty, baseValue, discount, netValue, gst, gstValue, total } = line;
  const quantity = category === 'INSTALLATION CHARGES' ? ' ' : (qty ?? '-');
  const figures = [money(baseValue), percent(discount), money(netValue), percent(gst), money(gstValue)];
  return [
    row([name || '-', quantity, ...figures, money(total)]),
    ...(description ? [row([description, ...Array<string>(7).fill('')])] : []),
  ];
}

function totalRow(label: string, totals: Totals | undefined, cssClass: string): string[] {
  const sums = [totals?.baseValueTotal, totals?.netValueTotal, totals?.gstValueTotal];
  return row([label, ...sums.flatMap((sum) => ['', money(sum)]), money(totals?.total)], cssClass);
}

/** Gives the tables of all categories as markup. The caller opens the first page and closes the last one. */
function categoryTables({ quote }: QuotationReply, withGST: boolean): string {
  const header = row(quote.headers).filter(
    (_, column) => withGST || !/gst/i.test(quote.headers[column] ?? ''),
  );
  const grandTotal = totalRow('Grand Total', { ...quote, gstValueTotal: quote.gstValue }, 'grand-total-row');

  const tables = quote.lineItems.map(({ type, items, consolidatedTotal }, index) => {
    const hasOwnPage = OWN_PAGE.includes(type);
    const cells = [
      ...items.flatMap((line) => lineRows(line, type)),
      totalRow(hasOwnPage ? `Total ${type}` : 'Total', consolidatedTotal, 'category-total-row'),
      ...(index === quote.lineItems.length - 1 ? [grandTotal] : []),
    ].flatMap((cellsOfRow) => cellsOfRow.filter((_, column) => withGST || !GST_COLUMNS.includes(column)));
    const heading = `<h3 class="lineItemType">${escapeHtml(type)}</h3>`;
    const grid = `<div class="grid-container2">${[...header, ...cells].join('')}</div>`;
    return (hasOwnPage ? PAGE_BREAK : '') + heading + grid;
  });
  return `<div class="category">${tables.join('')}</div>`;
}

export const getCategoryListTableWithGST = (reply: QuotationReply) => categoryTables(reply, true);

export const getCategoryListTableWithoutGST = (reply: QuotationReply) => categoryTables(reply, false);
