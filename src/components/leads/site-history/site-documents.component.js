import { __esDecorate, __runInitializers } from "tslib";
import { NgTemplateOutlet } from '@angular/common';
import { Component, inject, input, signal } from '@angular/core';
import { Toasts } from '@services/feedback/toasts';
import { fileKind } from '@services/files/file-names';
import { StoredLinks } from '@services/files/stored-links';
import { Navigation } from '@services/navigation/navigation';
import { PopoverService } from '@services/navigation/popover.service';
import { UserService } from '@services/session/user.service';
import { DocumentTileComponent } from '../../documents/document-tile.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { DocumentGroups, documentsArray, } from './document-groups';
/** Tells the screens that are opened from here to change nothing. */
const READ_ONLY = 'HISTORY1';
/** A lead's documents in groups, of which at most one is open. */
let SiteDocumentsComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-site-documents',
            imports: [DocumentTileComponent, IconButtonComponent, IconComponent, NgTemplateOutlet],
            templateUrl: './site-documents.component.html',
            styleUrl: './site-documents.component.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteDocumentsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteDocumentsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        lead = input.required();
        groups = inject(DocumentGroups);
        navigation = inject(Navigation);
        popovers = inject(PopoverService);
        toasts = inject(Toasts);
        user = inject(UserService);
        links = inject(StoredLinks);
        documentsArray = documentsArray;
        /** Measurements can be documents too. What is of no known kind, such as a camera's ".JPG", is tried as a picture. */
        fileKind = fileKind;
        /** `notice` stands in for the items while they are on their way, or when they didn't come. */
        contents = signal({});
        expanded = signal(undefined);
        ngOnInit() {
            for (const source of this.groups.request(this.lead()))
                void this.fill(source);
        }
        collapse() {
            this.expanded.set(undefined);
        }
        expandItem(id) {
            this.expanded.update((open) => (open === id ? undefined : id));
        }
        moveTo(screen) {
            const { SITE_ID: leadId, AGENT_CODE: dealerCode } = this.lead();
            void (screen === 'LeadDesignsPage'
                ? this.navigation.push(screen, { param: leadId, param1: READ_ONLY, param2: dealerCode })
                : this.navigation.push(screen, { leadId, dealerCode, comingFrom: READ_ONLY }));
        }
        openImage(entry, list) {
            const { SITE_ID: siteId, AGENT_CODE: dealerCode } = this.lead();
            void this.popovers.openImageViewer({
                userId: this.user.USERNAME(),
                dealerCode,
                siteId,
                imgData: entry,
                imgArray: list,
                totalImgIndex: list.length,
                selectedImgIndex: list.indexOf(entry) + 1,
                eventType: 'HISTORY',
            });
        }
        async fill({ groups, contents }) {
            const show = (some) => this.contents.update((all) => ({ ...all, ...some }));
            const say = (notice) => show(Object.fromEntries(groups.map((id) => [id, { notice }])));
            say('Loading…');
            try {
                show(await contents);
            }
            catch (failure) {
                say('These documents could not be loaded.');
                this.toasts.showFailure(failure);
            }
        }
    };
    return SiteDocumentsComponent = _classThis;
})();
export { SiteDocumentsComponent };
