import { __esDecorate, __runInitializers } from "tslib";
import { inject, Injectable, InjectionToken } from '@angular/core';
import { isPlatformNative } from '../device/platform';
import { whenAnswered } from '../feedback/dialogs';
import { Overlays } from '../feedback/overlays';
import { Navigation } from './navigation';
import { viewLoader } from './views';
export const POPOVERS = new InjectionToken('popovers');
const popover = (label, cssClass, anchor) => ({
    kind: 'popover',
    label,
    cssClass,
    anchor,
});
/** A window in a browser, the whole screen on the device unless it has a class for that too. */
const modal = (label, browserClass, deviceClass) => ({
    kind: 'modal',
    label,
    cssClass: isPlatformNative ? deviceClass : browserClass,
});
/**
 * Opens popovers and modals by name. One that is left without an answer never resolves, so put nothing
 * after the `await` that has to happen in any case.
 */
let PopoverService = (() => {
    let _classDecorators = [Injectable({ providedIn: 'root' })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var PopoverService = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            PopoverService = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        loadView = viewLoader(POPOVERS);
        navigation = inject(Navigation);
        overlays = inject(Overlays);
        /** For a caller that must also hear that there was no answer. */
        async present(name, params, look) {
            const screen = this.navigation.showing();
            const view = await this.loadView(name);
            // The download may have outlasted the screen that asked.
            if (!view || screen !== this.navigation.showing())
                return undefined;
            return this.overlays.present(view, { ...look, inputs: params });
        }
        /** Resolves with the target that was stored. */
        openTargetPopover(event, data) {
            return this.open('TargetSlaPopoverComponent', { data }, popover('Target SLA', 'target-popover', event));
        }
        openFilterPopover(event, selectedFilter) {
            const data = { selectedFilter };
            return this.open('SortPopoverComponent', { data }, popover('Sort by', 'image-popover', event));
        }
        openDeleteModal(selectedCard, userId, dropDownList) {
            const data = { selectedCard, userId, dropDownList };
            const look = modal('Move To Lost Lead', 'delete-modal-class', 'bottom-panel');
            return this.open('MoveToLostModalComponent', { data }, look);
        }
        /** The links of the stored pictures; those that arrive later are added to them. */
        openImagePopover(event, data) {
            return this.open('ImageUploadPopoverComponent', { data }, popover('Add pictures', 'image-popover', event));
        }
        openImageViewer(data) {
            return this.open('ImageViewerModalComponent', { data }, modal('Picture', 'img-preview-modal'));
        }
        openWebImageviewer(data) {
            const look = { kind: 'modal', label: 'Picture', cssClass: 'img-preview-modal' };
            return this.open('WebImageViewerComponent', { data }, look);
        }
        openQuantityPopover() {
            const look = { ...popover('Quantity', 'quantity-popover'), backdropDismiss: false };
            return this.open('QuantityPopoverComponent', {}, look);
        }
        /** Resolves also when it is left without an answer. */
        openAmountPopover(params) {
            const look = popover('Amount collected', 'site-visit-charge-popover');
            return this.present('AmountCollectedModalPage', params, look);
        }
        openProjectPopover(event, comingFrom) {
            const data = { comingFrom };
            return this.open('ProjectOptionsPopoverComponent', { data }, popover('Project options', 'image-popover', event));
        }
        openOtpPopover(obj) {
            const look = { ...popover('Customer approval', 'quantity-popover'), backdropDismiss: false };
            return this.open('CustomerApprovalOtpPopoverComponent', { obj }, look);
        }
        openScrollableImageViewer(renders) {
            const data = { ...renders, sourceOfLead: renders.sourceOfLead ?? 'Other' };
            return this.open('RenderViewerModalComponent', { data }, modal('Renders', 'img-preview-modal'));
        }
        openTechCheckPopover(data) {
            const look = popover('Tech check report', 'tech-check-planner-popover');
            return this.open('TechCheckReportPopoverComponent', { data }, look);
        }
        createQuotationInputPopover(optionLists, caps) {
            const look = popover('Quotation', 'quotation-input-popover');
            return whenSubmitted(this.present('QuotationInputPopoverComponent', { ...optionLists, ...caps }, look));
        }
        createAppDistributionPopover(availableOptions) {
            const look = popover('Kitchen type', 'quotation-input-popover');
            return whenSubmitted(this.present('KitchenTypePopoverComponent', { data: { availableOptions } }, look));
        }
        /** Resolves also when it is left without an answer. */
        openDeskModal(name, params, face, underWay) {
            const look = popover(face === 'assign' ? 'Assign To' : 'Reason', `${face}-modal`);
            return this.present(name, params, { ...look, underWay });
        }
        open(name, params, look) {
            return whenAnswered(this.present(name, params, look));
        }
    };
    return PopoverService = _classThis;
})();
export { PopoverService };
function whenSubmitted(result) {
    return whenAnswered(result.then((answer) => (answer?.from === 'submit' ? answer : undefined)));
}
