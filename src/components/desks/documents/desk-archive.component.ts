import { Component, inject, input } from '@angular/core';
import { FinalizedProjects } from '@services/design-platform/finalized-projects';
import { DesignReports } from '@services/design-platform/reports/design-reports';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { FileOutput } from '@services/files/file-output';
import type { LeadInfo } from '@services/records/leads/lead';
import { IconComponent } from '../../ui/icon/icon.component';
import { DeskFiles, type DeskSite, type DocumentFilter } from './desk-files';

/**
 * Where files for the zip come from: a picture list by its event type, the documents that a filter finds, or
 * the renders and plans of a design.
 */
export type ArchiveSource =
  | { pictures: string }
  | { documents: DocumentFilter }
  | { mediaOf: () => Pick<LeadInfo, 'SITE_ID' | 'SOURCE_OF_LEAD'> };

const failureTextOf = (source: ArchiveSource) =>
  'mediaOf' in source
    ? 'Zip will not contain project media files'
    : 'We ran into an issue while zipping documents.There might be less documnents in the final zip!';

/** Downloads all pictures and documents of a site as one zip. */
@Component({
  selector: 'app-desk-archive',
  imports: [IconComponent],
  host: { class: 'card' },
  template: `
    <p class="muted">The pictures and documents of this site, together in one file.</p>
    <button type="button" class="button primary" (click)="downloadAsZip()">
      <app-icon name="download" />Download All Documents As Zip
    </button>
  `,
  styles: 'button { justify-self: start; }',
})
export class DeskArchiveComponent {
  readonly site = input.required<DeskSite>();
  readonly sources = input.required<readonly ArchiveSource[]>();

  private readonly files = inject(DeskFiles);
  private readonly projects = inject(FinalizedProjects);
  private readonly reports = inject(DesignReports);
  private readonly output = inject(FileOutput);
  private readonly loader = inject(Loader);
  private readonly toasts = inject(Toasts);
  private isSaving = false;

  /** Collects the links again each time, as a colleague may have added a document. */
  protected async downloadAsZip(): Promise<void> {
    if (this.isSaving) return this.loader.showLoader();
    this.isSaving = true;
    const collecting = this.sources().map((source) => this.collect(source));
    const fileUrls = (await this.loader.during(Promise.all(collecting))).flat();
    if (fileUrls.length) await this.output.downloadAsZip(fileUrls, `SiteID-${this.site().SITE_ID}-Documents`);
    else this.toasts.showToast('Nothing to zip.Zero documents found!');
    this.isSaving = false;
  }

  private collect(source: ArchiveSource): Promise<string[]> {
    return this.linksOf(source).catch(() => {
      this.toasts.showToast(failureTextOf(source));
      return [];
    });
  }

  private async linksOf(source: ArchiveSource): Promise<string[]> {
    if ('pictures' in source) {
      return (await this.files.getImages(this.site(), source.pictures)).map(({ IMAGE_PATH }) => IMAGE_PATH);
    }
    if ('documents' in source) {
      const comments = await this.files.getDocumentImg(this.site(), source.documents);
      return comments.flatMap(({ COMMENT_DETAILS }) => COMMENT_DETAILS.ATTACHMENT_URL);
    }
    const project = await this.projects.findProject(source.mediaOf());
    return project?.id
      ? (await this.reports.download2DElevationAnd3DRenders(project.id)).map(({ url }) => url)
      : [];
  }
}
