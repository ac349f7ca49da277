import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { Loader } from '@services/feedback/loader';
import { OverlayRef } from '@services/feedback/overlays';
import { Toasts } from '@services/feedback/toasts';
import { FileOutput } from '@services/files/file-output';
import { StoredLinks } from '@services/files/stored-links';
import { BRAND, } from '@services/records/design/design-project';
import { isTestingApp } from '@services/settings/environment';
import { ZoomablePictureComponent } from '../../documents/viewer/zoomable-picture.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';
const VIEWS = ['View 1', 'View 2', 'View 3', 'View 4'];
/** A design's pictures, one at a time: to browse and download, or to tag those that go into a quotation. */
let RenderViewerModalComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-render-viewer-modal',
            imports: [EmptyStateComponent, IconButtonComponent, ZoomablePictureComponent],
            templateUrl: './render-viewer-modal.component.html',
            styleUrl: './render-viewer-modal.component.css',
            host: { '(document:keydown.arrowleft)': 'turn(-1)', '(document:keydown.arrowright)': 'turn(1)' },
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var RenderViewerModalComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            RenderViewerModalComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        data = input.required();
        output = inject(FileOutput);
        loader = inject(Loader);
        toasts = inject(Toasts);
        overlay = inject(OverlayRef);
        links = inject(StoredLinks);
        selectedImgIndex = signal(0);
        totalImgIndex = computed(() => this.data().imgArray.length);
        selectedImage = computed(() => this.data().imgArray[this.selectedImgIndex()]);
        isSelecting = computed(() => this.data().eventType === 'selectRenders');
        maySkip = computed(() => this.data().sourceOfLead === BRAND || isTestingApp);
        renderViewsList = computed(() => VIEWS.slice(0, Math.max(1, this.totalImgIndex())));
        /** In the order of tagging. */
        tags = signal([]);
        shownTag = computed(() => this.tags().find(({ position }) => position === this.selectedImgIndex())?.view);
        turn(step) {
            const total = this.totalImgIndex();
            if (total)
                this.selectedImgIndex.update((index) => (index + step + total) % total);
        }
        isTagged(view) {
            return this.tags().some((tag) => tag.view === view);
        }
        changeSelectedRenderViewsList(box, view) {
            if (!box.checked)
                return this.tags.update((tags) => tags.filter((tag) => tag.view !== view));
            if (this.shownTag()) {
                box.checked = false;
                this.toasts.showToast(`Current image is already tagged under ${this.shownTag()}`);
            }
            else {
                this.tags.update((tags) => [...tags, { view, position: this.selectedImgIndex() }]);
            }
            this.turn(1);
        }
        submit() {
            if (this.tags().length < 2)
                return this.toasts.showToast('Please select atleast two renders to generate quotation!');
            const pictures = this.data().imgArray;
            const selectedViewsList = this.tags().map(({ view, position }) => ({
                ...pictures[position],
                selectedTag: view,
            }));
            this.overlay.close({ from: 'selectRenders', selectedViewsList });
        }
        downloadAsZip() {
            const { imgArray, siteId } = this.data();
            const links = imgArray.map(({ url }) => url);
            void this.loader.during(this.output.downloadAsZip(links, `SiteID-${siteId}-2D & 3D Render Documents`));
        }
    };
    return RenderViewerModalComponent = _classThis;
})();
export { RenderViewerModalComponent };
