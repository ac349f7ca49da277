import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input } from '@angular/core';
import { DesignReports } from '@services/design-platform/reports/design-reports';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { FileOutput } from '@services/files/file-output';
import { IconComponent } from '../../ui/icon/icon.component';
import { DeskFiles } from './desk-files';
const failureTextOf = (source) => 'mediaOf' in source
    ? 'Zip will not contain project media files'
    : 'We ran into an issue while zipping documents.There might be less documnents in the final zip!';
/** Collects the links of a site's documents as soon as it shows, and saves their files as one zip. */
let DeskArchiveComponent = (() => {
    let _classDecorators = [Component({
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var DeskArchiveComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            DeskArchiveComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        site = input.required();
        sources = input.required();
        files = inject(DeskFiles);
        reports = inject(DesignReports);
        output = inject(FileOutput);
        loader = inject(Loader);
        toasts = inject(Toasts);
        /** A source that has failed has none. The next download asks it again, so that no gap goes untold. */
        collections = new Map();
        isSaving = false;
        ngOnInit() {
            void this.getDocumentsZipFile();
        }
        async downloadAsZip() {
            if (this.isSaving)
                return this.loader.showLoader();
            this.isSaving = true;
            const collecting = this.getDocumentsZipFile();
            // The design platform's calls close the loader as they end, so it is opened anew after each source.
            const pending = new Set(this.collections.values());
            for (const links of pending)
                void links.then(() => pending.delete(links));
            while (pending.size)
                await this.loader.during(Promise.race(pending));
            const fileUrls = await collecting;
            if (fileUrls.length)
                await this.output.downloadAsZip(fileUrls, `SiteID-${this.site().SITE_ID}-Documents`);
            else
                this.toasts.showToast('Nothing to zip.Zero documents found!');
            this.isSaving = false;
        }
        async getDocumentsZipFile() {
            return (await Promise.all(this.sources().map((source) => this.collect(source)))).flat();
        }
        collect(source) {
            const links = this.collections.get(source) ??
                this.linksOf(source).catch(() => {
                    this.collections.delete(source);
                    this.toasts.showToast(failureTextOf(source));
                    return [];
                });
            this.collections.set(source, links);
            return links;
        }
        async linksOf(source) {
            if ('pictures' in source) {
                return (await this.files.getImages(this.site(), source.pictures)).map(({ IMAGE_PATH }) => IMAGE_PATH);
            }
            if ('documents' in source) {
                const comments = await this.files.getDocumentImg(this.site(), source.documents);
                return comments.flatMap(({ COMMENT_DETAILS }) => COMMENT_DETAILS.ATTACHMENT_URL);
            }
            const project = await source.mediaOf.find();
            return project
                ? (await this.reports.download2DElevationAnd3DRenders(project.id)).map(({ url }) => url)
                : [];
        }
    };
    return DeskArchiveComponent = _classThis;
})();
export { DeskArchiveComponent };
