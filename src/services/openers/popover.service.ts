import { inject, Injectable, InjectionToken, type WritableSignal } from '@angular/core';
import { isPlatformNative } from '../device/platform';
import { whenAnswered } from '../feedback/dialogs';
import { type ParamsOf, viewLoader, type ViewLoader } from '../navigation/view-loader';
import type { RenderSelectionResult } from '../records/design/design-project';
import type { DiscountCaps, QuotationDropdownLists, QuotationInputResult } from '../records/design/quotation';
import type { LeadInfo } from '../records/leads/lead';
import type { SortChoice } from '../values/sorting';
import { type OverlayOptions, Overlays } from '../views/overlays';

// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- filled by app/view-names.d.ts
export interface Popovers {}
export const POPOVERS = new InjectionToken<Record<string, ViewLoader>>('popovers');

type PopoverName = keyof Popovers;
type Params<Name extends PopoverName> = ParamsOf<Popovers[Name]>;
type Data<Name extends PopoverName> = Params<Name> extends { data: infer Record } ? Record : never;
export type DeskModalName = Extract<PopoverName, `${string}AssignModalPage`>;
export type DeskModalParams<Name extends DeskModalName> = Params<Name>;

type Look = Omit<OverlayOptions, 'inputs'>;

export interface ImageViewerResult {
  from: 'backdrop' | 'delete';
  flag: string;
}

const popover = (label: string, cssClass: string, anchor?: Event): Look => ({
  kind: 'popover',
  label,
  cssClass,
  anchor,
});

/** A modal is a window in a browser. On a phone it fills the whole screen, unless it has a `deviceClass`. */
const modal = (label: string, browserClass: string, deviceClass?: string): Look => ({
  kind: 'modal',
  label,
  cssClass: isPlatformNative ? deviceClass : browserClass,
});

/**
 * Opens popovers and modals by name. If the user closes one without an answer, it never resolves. So put
 * nothing after the `await` that has to happen in any case.
 */
@Injectable({ providedIn: 'root' })
export class PopoverService {
  static readonly isOfEachView = true;

  private readonly loadView = viewLoader(POPOVERS);
  private readonly overlays = inject(Overlays);

  /** Opens any popover or modal. Unlike the others, it also resolves, with nothing, if no answer comes. */
  async present<Result, Name extends PopoverName = PopoverName>(
    name: Name,
    params: Params<Name>,
    look: Look,
  ): Promise<Result | undefined> {
    const view = await this.loadView(name);
    return view && this.overlays.present<Result>(view, { ...look, inputs: params });
  }

  /** Resolves with the target that was stored. */
  openTargetPopover(event: Event, data: Data<'TargetSlaPopoverComponent'>): Promise<'saved'> {
    return this.open('TargetSlaPopoverComponent', { data }, popover('Target SLA', 'target-popover', event));
  }

  openFilterPopover(event: Event, selectedFilter: SortChoice): Promise<SortChoice> {
    const data = { selectedFilter };
    return this.open('SortPopoverComponent', { data }, popover('Sort by', 'image-popover', event));
  }

  openDeleteModal(
    selectedCard: LeadInfo,
    userId: string,
    dropDownList: string[],
  ): Promise<'submit' | 'backdrop'> {
    const data = { selectedCard, userId, dropDownList };
    const look = modal('Move To Lost Lead', 'delete-modal-class', 'bottom-panel');
    return this.open('MoveToLostModalComponent', { data }, look);
  }

  /** Resolves with the links of the stored pictures. Those of pictures that arrive later are added there. */
  openImagePopover(
    event: Event,
    data: Data<'ImageUploadPopoverComponent'>,
  ): Promise<WritableSignal<string[]>> {
    return this.open(
      'ImageUploadPopoverComponent',
      { data },
      popover('Add pictures', 'upload-popover', event),
    );
  }

  openImageViewer(data: Data<'ImageViewerModalComponent'>): Promise<ImageViewerResult> {
    return this.open('ImageViewerModalComponent', { data }, modal('Picture', 'img-preview-modal'));
  }

  openWebImageviewer(data: Data<'WebImageViewerComponent'>): Promise<never> {
    const look: Look = { kind: 'modal', label: 'Picture', cssClass: 'img-preview-modal' };
    return this.open('WebImageViewerComponent', { data }, look);
  }

  openQuantityPopover(): Promise<{ from: 'submit' | 'cancel'; quantity: string }> {
    const look = { ...popover('Quantity', 'quantity-popover'), backdropDismiss: false };
    return this.open('QuantityPopoverComponent', {}, look);
  }

  openAmountPopover(params: Params<'AmountCollectedModalPage'>): Promise<unknown> {
    const look = popover('Amount collected', 'site-visit-charge-popover');
    return this.present('AmountCollectedModalPage', params, look);
  }

  openProjectPopover(event: Event, comingFrom: string): Promise<string> {
    const data = { comingFrom };
    return this.open(
      'ProjectOptionsPopoverComponent',
      { data },
      popover('Project options', 'image-popover', event),
    );
  }

  openOtpPopover(
    obj: Params<'CustomerApprovalOtpPopoverComponent'>['obj'],
  ): Promise<'approved' | 'backdrop'> {
    const look = { ...popover('Customer approval', 'quantity-popover'), backdropDismiss: false };
    return this.open('CustomerApprovalOtpPopoverComponent', { obj }, look);
  }

  openScrollableImageViewer(
    renders: Omit<Data<'RenderViewerModalComponent'>, 'sourceOfLead'> & { sourceOfLead?: string | null },
  ): Promise<RenderSelectionResult> {
    const data = { ...renders, sourceOfLead: renders.sourceOfLead ?? 'Other' };
    return this.open('RenderViewerModalComponent', { data }, modal('Renders', 'img-preview-modal'));
  }

  openTechCheckPopover(data: Data<'TechCheckReportPopoverComponent'>): Promise<object> {
    const look = popover('Tech check report', 'tech-check-planner-popover');
    return this.open('TechCheckReportPopoverComponent', { data }, look);
  }

  createQuotationInputPopover(
    optionLists: QuotationDropdownLists,
    caps: DiscountCaps,
  ): Promise<QuotationInputResult> {
    const look = popover('Quotation', 'quotation-input-popover');
    return whenSubmitted(this.present('QuotationInputPopoverComponent', { ...optionLists, ...caps }, look));
  }

  createAppDistributionPopover(
    availableOptions: string[],
  ): Promise<{ from: string; selectedOption: string }> {
    const look = popover('Kitchen type', 'quotation-input-popover');
    return whenSubmitted(this.present('KitchenTypePopoverComponent', { data: { availableOptions } }, look));
  }

  /** Also resolves when the user closes it without an answer. */
  openDeskModal<Name extends DeskModalName>(
    name: Name,
    params: Params<Name>,
    face: 'assign' | 'referback',
    underWay?: OverlayOptions['underWay'],
  ): Promise<'submit' | 'backdrop' | undefined> {
    const look = popover(face === 'assign' ? 'Assign To' : 'Reason', `${face}-modal`);
    return this.present(name, params, { ...look, underWay });
  }

  private open<Result, Name extends PopoverName>(
    name: Name,
    params: Params<Name>,
    look: Look,
  ): Promise<Result> {
    return whenAnswered(this.present<Result, Name>(name, params, look));
  }
}

function whenSubmitted<Result extends { from: string }>(
  result: Promise<Result | undefined>,
): Promise<Result> {
  return whenAnswered(result.then((answer) => (answer?.from === 'submit' ? answer : undefined)));
}
