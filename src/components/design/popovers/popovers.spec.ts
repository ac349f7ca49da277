import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Toasts } from '@services/feedback/toasts';
import { OverlayRef, Overlays } from '@services/views/overlays';
import { expect, it, vi } from 'vitest';
import { ProjectOptionsPopoverComponent } from './project-options-popover.component';
import { QuotationInputPopoverComponent } from './quotation-input-popover.component';
import { RenderViewerModalComponent } from './render-viewer-modal.component';

async function open(component: Type<unknown>, inputs: object) {
  const close = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: OverlayRef, useValue: { close } },
      { provide: Overlays, useValue: {} },
    ],
  });
  const fixture = TestBed.createComponent(component);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  await fixture.whenStable();
  const popover = fixture.nativeElement as HTMLElement;
  const control = (text: string) =>
    [...popover.querySelectorAll<HTMLElement>('label, button')].find((one) =>
      one.textContent.includes(text),
    )!;
  return {
    close,
    lastToast: () => TestBed.inject(Toasts).shown().at(-1)?.message,
    tap: async (...texts: string[]) => {
      for (const text of texts) {
        control(text).click();
        await fixture.whenStable();
      }
    },
    type: async (label: string, value: string) => {
      Object.assign((control(label) as HTMLLabelElement).control!, { value }).dispatchEvent(
        new Event('input'),
      );
      await fixture.whenStable();
    },
  };
}

it.each([
  ['Material', '10', [], { materialDiscount: 10, bookingAmount: 0, showGST: false }],
  ['Material', '', [], { materialDiscount: 0 }],
  ['Material', '10.5', [], "Material discount can't exceed 10% "],
  ['Appliances', '100', ['Scheme'], { appliancesDiscount: 100 }],
  ['Appliances', '50', ['Scheme', 'Scheme'], "Appliances discount can't exceed 5% "],
  ['Installation', '-1', [], undefined],
  ['Booking', 'ten', [], undefined],
])('a quotation with "%s" at "%s" after %j gives %j', async (label, value, taps, outcome) => {
  const { close, lastToast, tap, type } = await open(QuotationInputPopoverComponent, {
    spaceArray: ['Kitchen'],
    typeArray: ['L'],
    themeArray: ['Modern'],
    additionalProducts_discount_maxCap: 0,
    material_discount_maxCap: 10,
    appliances_discount_maxCap: 5,
    installation_discount_maxCap: 0,
  });
  await type(label, value);
  await tap(...taps, 'Do Not Show GST', 'Submit');
  const isSubmitted = typeof outcome === 'object';
  expect(close.mock.calls).toMatchObject(isSubmitted ? [[outcome]] : []);
  expect(lastToast()).toBe(isSubmitted ? undefined : outcome);
});

it('a render takes one tag, and a quotation needs two', async () => {
  const imgArray = ['a', 'b'].map((url) => ({ name: 'HQ rendering', url }));
  const { close, lastToast, tap } = await open(RenderViewerModalComponent, {
    data: { siteId: '1', imgArray, eventType: 'selectRenders', sourceOfLead: 'Other' },
  });
  await tap('View 2', 'View 1', 'View 1', 'Submit');
  expect(lastToast()).toBe('Please select atleast two renders to generate quotation!');
  await tap('View 1');
  expect(lastToast()).toBe('Current image is already tagged under View 2');
  await tap('View 1', 'Submit');
  expect(close.mock.calls).toMatchObject([
    [
      {
        selectedViewsList: [
          { url: 'a', selectedTag: 'View 2' },
          { url: 'b', selectedTag: 'View 1' },
        ],
      },
    ],
  ]);
});

it('the project options close with the id of the one that is chosen', async () => {
  const { close, tap } = await open(ProjectOptionsPopoverComponent, { data: { comingFrom: 'addproject' } });
  await tap('Guided Mapping');
  expect(close).toHaveBeenCalledWith('guidedMapping');
});
