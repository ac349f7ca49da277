import { TestBed } from '@angular/core/testing';
import { strFromU8, unzipSync } from 'fflate';
import { afterEach, beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { Dialogs } from '../feedback/dialogs';
import { Loader } from '../feedback/loader';
import { Toasts } from '../feedback/toasts';
import { GatewayKey } from '../session/gateway-key';
import { environment } from '../settings/environment';
import { b64toBlob } from './base64-files';
import { FileOutput } from './file-output';
import { StoredLinks } from './stored-links';

const SAVED = 'File downloaded successfully';
const SKIPPED = 'Unable to Zip some documents,you can download them separately.!! Missing: missing.pdf.';

let output: FileOutput;
let saved: Map<string, Blob>;
let warn: MockInstance;

const toasts = () =>
  TestBed.inject(Toasts)
    .shown()
    .map(({ message }) => message);

async function entriesOf(fileName: string): Promise<Record<string, string>> {
  const entries = unzipSync(new Uint8Array(await saved.get(fileName)!.arrayBuffer()));
  return Object.fromEntries(Object.entries(entries).map(([name, bytes]) => [name, strFromU8(bytes)]));
}

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [{ provide: Dialogs, useValue: {} }] });
  output = TestBed.inject(FileOutput);
  TestBed.inject(GatewayKey).azureAPIKey.set('secret');
  TestBed.inject(Loader).showLoader();
  saved = new Map();
  const offered = vi.spyOn(URL, 'createObjectURL').mockReturnValue('blob:file');
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved.set(this.download, offered.mock.lastCall![0] as Blob);
  });
  warn = vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

afterEach(() => {
  vi.restoreAllMocks();
  expect(TestBed.inject(Loader).loading(), 'the loader').toBeUndefined();
});

describe('a zip', () => {
  const stored = (name: string) => `https://${environment.contentStoreHost}/roderero/${name}`;
  const [plan, missing, drive] = [
    stored('floor%20plan.pdf'),
    stored('missing.pdf'),
    'https://drive.example/a.kit',
  ];

  // In these tests, each document contains the address from which it was fetched.
  beforeEach(() => {
    vi.spyOn(Date, 'now').mockReturnValue(1700000000000);
    vi.spyOn(globalThis, 'fetch').mockImplementation((url) =>
      Promise.resolve(
        new Response(url as string, { status: (url as string).includes('missing') ? 404 : 200 }),
      ),
    );
  });

  it('holds the documents that arrive, one of each name', async () => {
    await output.downloadAsZip([plan, missing, drive, drive], 'Documents');
    expect(await entriesOf('Documents.zip')).toEqual({
      'floor plan.pdf': `https://${environment.apiGatewayHost}/v1/zivav_blob_url/roderero/floor%20plan.pdf?apikey=secret&dummy=1700000000000`,
      'a.kit': `${drive}?dummy=1700000000000`,
    });
    expect(toasts()).toEqual([SKIPPED, SAVED]);
  });

  it('names a document that hangs for as long as a file may take, and holds the others', async () => {
    const limits = vi.spyOn(AbortSignal, 'timeout').mockReturnValue(AbortSignal.abort());
    vi.mocked(fetch).mockImplementation((url, how) =>
      (url as string).includes('missing') && how?.signal?.aborted
        ? Promise.reject(new Error('Aborted'))
        : Promise.resolve(new Response('')),
    );
    await output.downloadAsZip([plan, missing], 'Documents');
    expect(Object.keys(await entriesOf('Documents.zip'))).toEqual(['floor plan.pdf']);
    expect(toasts()).toEqual([SKIPPED, SAVED]);
    expect(limits).toHaveBeenCalledWith(5 * 60_000);
  });

  it('skips a missing link, and gives every other document a harmless name of its own', async () => {
    const names = ['folder/', '..\\up.txt', 'a/plan.pdf', 'b/Plan.pdf', 'c/plan.pdf'];
    await output.downloadAsZip([null as never, ...names.map(stored)], 'Documents');
    expect(Object.keys(await entriesOf('Documents.zip')).sort()).toEqual([
      '.._up.txt',
      'Plan (2).pdf',
      'document',
      'plan (3).pdf',
      'plan.pdf',
    ]);
  });

  it("keeps the gateway's key out of the log", async () => {
    await output.downloadAsZip([TestBed.inject(StoredLinks).gatewayLink(missing)], 'Documents');
    expect(warn.mock.calls.join()).toContain('missing.pdf');
    expect(warn.mock.calls.join()).not.toContain('secret');
  });

  it.each([
    ['downloadAsZip', [], ['No valid Files to Zip'], 0],
    ['downloadAsZip', [missing], [SKIPPED, 'No valid Files to Zip'], 0],
    ['downloadAsZip2', [plan, drive], [SAVED], 1],
    ['downloadAsZip2', [plan, missing], [SKIPPED], 0],
    ['downloadAsZip2', [], [], 0],
  ] as const)('%s of %j says %j', async (operation, links, messages, files) => {
    await output[operation](links, 'Documents');
    expect([toasts(), saved.size]).toEqual([messages, files]);
  });
});

describe('a workbook', () => {
  async function readWorkbook(fileName: string) {
    const entries = await entriesOf(fileName);
    const all = (entry: string, tag: string) => [
      ...new DOMParser().parseFromString(entries[`xl/${entry}.xml`]!, 'text/xml').getElementsByTagName(tag),
    ];
    const texts = all('sharedStrings', 't').map((text) => text.textContent);
    const cells = all('worksheets/sheet1', 'c').map((cell) => {
      const [type, number] = [cell.getAttribute('t'), Number(cell.textContent)];
      return [cell.getAttribute('r'), type === 's' ? texts[number] : type === 'b' ? !!number : number];
    });
    const widths = all('worksheets/sheet1', 'col').map((column) => Number(column.getAttribute('width')));
    const sheets = all('workbook', 'sheet').map((sheet) => sheet.getAttribute('name'));
    return { sheets, widths, cells: Object.fromEntries(cells) as object };
  }

  it('has a column for every member, and keeps the types of the values', async () => {
    const records = [
      { SITE_ID: '0042', AMOUNT: 1250.5, NOTE: '=1+1 <&>' },
      { PAID: false, AMOUNT: 0, NOTE: null, DUE: new Date(2024, 2, 5) },
    ];
    await output.convertJSONToExcel(records, 'Orders', '');
    expect(await readWorkbook('Orders.xlsx')).toEqual({
      sheets: ['Sheet 1'],
      widths: [9, 8, 10, 7, 12],
      cells: {
        A1: 'SITE_ID',
        B1: 'AMOUNT',
        C1: 'NOTE',
        D1: 'PAID',
        E1: 'DUE',
        A2: '0042',
        B2: 1250.5,
        C2: '=1+1 <&>',
        B3: 0,
        D3: false,
        E3: 45356,
      },
    });
  });

  it('has columns as wide as their contents, but none that hides the others', async () => {
    await output.convertJSONToExcel(
      [{ ID: 1, ADDRESS: '12, Hill Road, Pune', REMARK: 'x'.repeat(500) }],
      'Orders',
    );
    expect((await readWorkbook('Orders.xlsx')).widths).toEqual([4, 21, 60]);
  });

  it('leaves the cell of a number that is not finite empty', async () => {
    await output.convertJSONToExcel([{ A: Infinity, B: NaN, C: 1 }], 'Orders');
    expect((await readWorkbook('Orders.xlsx')).cells).toEqual({ A1: 'A', B1: 'B', C1: 'C', C2: 1 });
  });

  it("that can't be written says so, and saves nothing", async () => {
    await output.convertJSONToExcel([{ A: 1 }], 'Orders', 'Page 1/2');
    expect(toasts()).toEqual([
      'Unexpected error occured while generating Quotation Excel File,Please try again later.!!',
    ]);
    expect(saved.size).toBe(0);
  });
});

it('makes no PDF of nothing', async () => {
  await output.htmlStringToPdf('');
  expect([toasts(), saved.size]).toEqual([[], 0]);
});

it('saves Base64 text byte for byte', async () => {
  await output.downloadBlobAsFileToNativeDevice(b64toBlob('AID/'), 'Order', 'pdf');
  expect([...new Uint8Array(await saved.get('Order.pdf')!.arrayBuffer())]).toEqual([0, 128, 255]);
});
