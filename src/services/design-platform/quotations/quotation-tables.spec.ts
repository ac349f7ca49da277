import { describe, expect, it } from 'vitest';
import type { QuotationReply } from '../../records/design/quotation';
import { getCategoryListTableWithGST, getCategoryListTableWithoutGST } from './quotation-tables';

const line = {
  name: '<b>Hob',
  qty: 2,
  baseValue: 123456.5,
  discount: 0,
  netValue: 4,
  gst: 18,
  gstValue: 5,
  total: 6,
};
const consolidatedTotal = { baseValueTotal: 11, netValueTotal: 12, gstValueTotal: 13, total: 14 };

const REPLY: QuotationReply = {
  quote: {
    headers: ['Item', 'Qty', 'Base', 'Off', 'Net', 'GST %', 'Gst value', 'Sum'],
    lineItems: [
      { type: 'INSTALLATION CHARGES', items: [{ qty: 1 }] },
      { type: 'Appliances', items: [], consolidatedTotal },
      { type: 'Installation', items: [{ ...line, description: 'Glass' }], consolidatedTotal },
    ],
    baseValueTotal: 21,
    netValueTotal: 22,
    gstValue: 23,
    total: 24,
  },
};

/** Gives the rows of each page, with "|" between their cells. */
function pagesOf(markup: string, columns: number) {
  const printed = document.createElement('div');
  printed.innerHTML = `<div class="page">${markup}</div>`;
  const pages = [...printed.children].map((page) => {
    const cells = [...page.querySelectorAll('.category > .grid-container2 > .grid-item')].map(
      (cell) => cell.textContent,
    );
    return Array.from({ length: cells.length / columns }, (_, row) =>
      cells.slice(row * columns, (row + 1) * columns).join('|'),
    );
  });
  return { pages, bordered: [...printed.querySelectorAll('.add-border')].map((cell) => cell.textContent) };
}

describe("a quotation's tables", () => {
  it('with GST', () => {
    const header = 'Item|Qty|Base|Off|Net|GST %|Gst value|Sum';
    expect(pagesOf(getCategoryListTableWithGST(REPLY), 8)).toEqual({
      pages: [
        [header, '-| |-|-|-|-|-|-', 'Total||-||-||-|-'],
        [header, 'Total Appliances||11||12||13|14'],
        [
          header,
          '<b>Hob|2|1,23,456.5|0%|4|18%|5|6',
          'Glass|||||||',
          'Total Installation||11||12||13|14',
          'Grand Total||21||22||23|24',
        ],
      ],
      bordered: ['21', '22', '23'],
    });
  });

  it('without GST', () => {
    const { pages, bordered } = pagesOf(getCategoryListTableWithoutGST(REPLY), 6);
    expect(pages[2]).toEqual([
      'Item|Qty|Base|Off|Net|Sum',
      '<b>Hob|2|1,23,456.5|0%|4|6',
      'Glass|||||',
      'Total Installation||11||12|14',
      'Grand Total||21||22|24',
    ]);
    expect(bordered).toEqual(['21', '22']);
  });
});
