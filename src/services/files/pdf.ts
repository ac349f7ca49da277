import { isPlatformNative } from '../device/platform';

const PAGE_BREAKS = {
  '1': { mode: 'avoid-all', before: '#page2el' },
  '2': { mode: ['avoid-all', 'css'], after: '.after', before: '.before', avoid: ['.avoid', 'img'] },
};

export type PageBreakMode = keyof typeof PAGE_BREAKS;

const SCALE = 4;
const LARGEST_CANVAS = { area: (isPlatformNative ? 4096 : 8192) ** 2, side: 32_767 };

/**
 * The scale at which the pages are drawn. All share one canvas, which stays blank without an error if it is
 * too large. A page is an even number of pixels high, so with a scale in halves that stays a whole number.
 */
function scaleFor({ scrollWidth: width, scrollHeight: height }: HTMLElement): number {
  const largest = Math.min(Math.sqrt(LARGEST_CANVAS.area / (width * height)), LARGEST_CANVAS.side / height);
  return Math.min(SCALE, Math.floor(largest * 2) / 2 || largest);
}

interface PageSize {
  inner: { px: { height: number }; ratio: number };
}

/** Lays the markup out on A4 pages. */
export async function renderPdf(html: string, mode: PageBreakMode = '1'): Promise<Blob> {
  const { default: html2pdf } = await import('html2pdf.js');
  const settings = {
    margin: 15,
    image: { type: 'jpeg', quality: 1 },
    enableLinks: true,
    pagebreak: PAGE_BREAKS[mode],
    jsPDF: { unit: 'pt', format: 'a4', orientation: 'portrait', putOnlyUsedFonts: true },
  } as const;
  // The markup stands in a `<div>`, since the renderer would otherwise drop a style sheet at its start.
  const worker = html2pdf().set(settings).from(`<div>${html}</div>`).toContainer();
  const sheet = (await worker.get('container')) as HTMLElement;
  const { inner } = (await worker.get('pageSize')) as PageSize;
  // The renderer fills pages of whole pixels, but cuts them a little longer. Without this, the top of each
  // page would also stand at the end of the one before.
  inner.ratio = (inner.px.height + 0.01) / Math.ceil(sheet.getBoundingClientRect().width);
  try {
    const html2canvas = {
      scale: scaleFor(sheet),
      dpi: 192,
      windowWidth: 1024,
      useCORS: true,
      logging: false,
      // Otherwise the renderer would copy every screen of the stack, with its pictures, before it draws.
      ignoreElements: (element: Element) => element.parentNode === document.body && !element.contains(sheet),
    };
    return (await worker.set({ html2canvas }).outputPdf('blob')) as Blob;
  } finally {
    // After a failure, the renderer leaves its invisible layer above the app, where it would catch every tap.
    sheet.parentElement?.remove();
  }
}
