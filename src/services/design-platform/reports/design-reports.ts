import { inject, Injectable } from '@angular/core';
import { Loader } from '../../feedback/loader';
import { Toasts } from '../../feedback/toasts';
import { type BomItem, bomItem } from '../../records/design/bom';
import { is2DPlan, projectMedia, type ProjectMediaItem } from '../../records/design/design-project';
import { ApiEndpoints } from '../../requests/api-endpoints';
import { HttpHelper } from '../../requests/http-helper';
import type { OpenPath } from '../../requests/paths';
import { type Kind, list, needed, record, text } from '../../requests/reader';
import { PlatformCalls } from '../platform-calls';

const bom = record({ products: needed(list(bomItem)) });

/** What the platform makes of a design: pictures, the bill of materials and the 2D report. */
@Injectable({ providedIn: 'root' })
export class DesignReports {
  static readonly isOfEachView = true;

  private readonly http = inject(HttpHelper);
  private readonly platform = inject(PlatformCalls);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);

  async download2DElevationAnd3DRenders(projectId: string): Promise<ProjectMediaItem[]> {
    if (!projectId) return [];
    const reading = this.read(ApiEndpoints.media(projectId), projectMedia);
    return (await this.loader.during(reading, 'Downloading 2D Images & 3D Renders...'))?.media ?? [];
  }

  /** Gives the 2D plans of a design. A toast says when there are none, or when they can't be loaded. */
  async get2DPlans(projectId: string): Promise<ProjectMediaItem[]> {
    try {
      const plans = (await this.download2DElevationAnd3DRenders(projectId)).filter(is2DPlan);
      if (!plans.length) this.toasts.showToast('Please generate 2D plans for the given design.!!');
      return plans;
    } catch (failure) {
      this.toasts.showToast('Unable to download 2D plans for the given design,Please try again later!');
      throw failure;
    }
  }

  async get2DReportBOM(
    projectId: string,
    isFullHomeDesign: boolean,
    siteId: string,
  ): Promise<BomItem[] | null> {
    const path = ApiEndpoints.get2DReportBom(projectId, isFullHomeDesign ? siteId : undefined);
    return (await this.read(path, bom))?.products ?? null;
  }

  /** The link of the stored PDF. */
  async get2DReportPdf(
    projectId: string,
    isFullHomeDesign: boolean,
    siteId: string,
    designerName: string,
  ): Promise<string | null> {
    const path = ApiEndpoints.get2DReportBomPdf(projectId, isFullHomeDesign, siteId, designerName);
    return (await this.read(path, record({ url: text })))?.url || null;
  }

  private read<Fields>(path: OpenPath, fields: Kind<Fields>): Promise<Fields | undefined> {
    return this.platform.read(() => this.http.getMethodVazeva(path), fields);
  }
}
