import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, inject, input, signal } from '@angular/core';
import { DocumentBarComponent } from '@components/documents/board/document-bar.component';
import { DocumentBoardComponent, } from '@components/documents/board/document-board.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { SwipeTabsDirective } from '@components/ui/segments/swipe-tabs.directive';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { StoredLinks } from '@services/files/stored-links';
import { PopoverService } from '@services/navigation/popover.service';
import { Comments } from '@services/records/documents/comments';
import { LeadDocuments } from '@components/documents/board/lead-documents';
import { LoadedLead } from '@components/leads/loaded-lead';
import { DESIGNERS } from '@services/session/designations';
import { UserService } from '@services/session/user.service';
/** The screen of a site's closure images, and that of its closure documents. */
let ClosureFilesComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-closure-files',
            imports: [
                DocumentBarComponent,
                DocumentBoardComponent,
                FieldComponent,
                IonContent,
                LoadFailedComponent,
                PageHeaderComponent,
                SelectComponent,
                SwipeTabsDirective,
                TabBarComponent,
            ],
            templateUrl: './closure-files.component.html',
            styles: `
    :host {
      display: contents;
    }

    @media (width < 768px) {
      app-document-bar {
        flex: auto;
      }
    }
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ClosureFilesComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ClosureFilesComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        settings = input.required();
        leadId = input.required();
        dealerCode = input.required();
        comingFrom = input();
        comments = inject(Comments);
        links = inject(StoredLinks);
        popovers = inject(PopoverService);
        user = inject(UserService);
        leadInfo = new LoadedLead(this.leadId, this.dealerCode);
        chosen = signal('');
        kind = computed(() => this.chosen() || this.settings().firstKind);
        kinds = computed(() => this.settings().tabs?.map(({ value }) => value) ?? []);
        documents = new LeadDocuments({
            siteId: this.leadId,
            lead: this.leadInfo.lead,
            shelf: () => this.shelfOf(this.kind()),
        });
        isReadOnly = computed(() => this.comingFrom() === 'HISTORY1');
        worksHere = computed(() => !this.isReadOnly() && !this.user.ISDNO() && !this.user.isOneOf(DESIGNERS));
        /** A document that is filed in another stage would never be listed. */
        mayChange = computed(() => this.worksHere() && this.leadInfo.lead()?.CURRENT_STAGE === 'SITE_CLOSURE' && !this.leadInfo.hasMoved());
        ngOnInit() {
            void this.leadInfo.load();
            void this.documents.getImgList();
        }
        typeOf = ({ COMMENT_DETAILS }) => `Type : ${COMMENT_DETAILS.COMMENT_BODY}`;
        onTabChanged(kind) {
            this.chosen.set(kind);
            void this.documents.getImgList();
        }
        async openImage({ link, document, position, total }) {
            await this.popovers.openImageViewer({
                userId: this.user.USERNAME(),
                dealerCode: this.dealerCode(),
                siteId: this.leadId(),
                imgData: await this.links.keyedLink(link),
                imgArray: document,
                totalImgIndex: total,
                selectedImgIndex: position,
                eventType: this.comingFrom() ?? 'site-closure-page',
                readOnly: !this.mayChange(),
                deleted: () => void this.documents.getImgList(),
            });
        }
        shelfOf(kind) {
            const { marks, filter, lastKey } = this.settings();
            const by = this.dealerCode();
            return {
                filter: filter(kind),
                commentOf: (lead, file) => this.comments.newDocument(lead, { ...marks, ...file, by, body: kind, keys: [lastKey(kind, lead)] }),
            };
        }
    };
    return ClosureFilesComponent = _classThis;
})();
export { ClosureFilesComponent };
