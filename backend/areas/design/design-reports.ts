import type { Area } from '../../area.ts';
import { samplePdf } from '../../sample-pdf.ts';
import { BOM, designPicture, RENDERS, TECH_CHECK } from '../../seed/design-contents.ts';
import { NEED_MAPPING } from '../../seed/need-mapping.ts';
import { storeFile } from '../documents/files.ts';
import { withProject } from './design-projects.ts';
import { withBearer } from './platform-tokens.ts';

const saved = withProject(() => ({ status: true }));

export const designReports: Area = {
  operations: {
    'GET /api/platform/api/projects/:id/media': withProject(({ imageUrl }, { store }) => ({
      status: true,
      // A design without a picture was never rendered, so it has no media.
      media: imageUrl
        ? [
            ...RENDERS.map((name) => ({
              name: 'HQ rendering',
              typeMediaID: 2,
              url: designPicture(store, name),
            })),
            { name: '2D plans', typeMediaID: 4, url: designPicture(store, 'floor-plan') },
          ]
        : [],
    })),

    'GET /api/platform/api/projects/:id/techcheck': withProject(() => ({
      status: true,
      techCheckResponse: TECH_CHECK,
    })),

    'GET /api/platform/api/projects/:id/bom/zivav': withProject(() => ({ status: true, products: BOM })),

    'GET /api/platform/api/projects/:id/bom/zivav/pdf': withProject(({ id, name }, { store, query }) => {
      const report = samplePdf([
        `2D report: ${name}`,
        `Site ${query.customerId}, designed by ${query.designerName}`,
        ...BOM.map((item) => `${item.serialNumber}. ${item.name}, ${item.shortDescription}`),
      ]);
      return { status: true, url: storeFile(store, `roderero/designs/${id}-2d-report.pdf`, report) };
    }),

    'POST /api/platform/api/projects/:id/quotation/bom': saved,
    'POST /api/platform/api/projects/:id/quotation/parameter': saved,

    'GET /api/platform/api/needmapping': withBearer(() => ({ status: true, ...NEED_MAPPING })),
  },
};
