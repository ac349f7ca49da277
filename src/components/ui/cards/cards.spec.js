import { __esDecorate, __runInitializers } from "tslib";
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Dialogs } from '@services/feedback/dialogs';
import { describe, expect, it, vi } from 'vitest';
import { ExpandableCardComponent } from './expandable-card.component';
import { ShareableCardComponent } from './shareable-card.component';
let CardsComponent = (() => {
    let _classDecorators = [Component({
            imports: [ExpandableCardComponent, ShareableCardComponent],
            template: `
    <app-expandable-card title="Site"><p>Green Acres</p></app-expandable-card>
    <app-shareable-card title="Carpenter"><p>Ramesh</p></app-shareable-card>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var CardsComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            CardsComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
    };
    return CardsComponent = _classThis;
})();
async function render(selector) {
    const open = vi.fn();
    TestBed.configureTestingModule({ providers: [{ provide: Dialogs, useValue: { open } }] });
    const fixture = TestBed.createComponent(CardsComponent);
    await fixture.whenStable();
    const card = fixture.nativeElement.querySelector(selector);
    return {
        open,
        find: (part) => card.querySelector(part),
        isOpen: () => !!card.querySelector('.expanded p'),
        tap: (part) => {
            card.querySelector(part).click();
            return fixture.whenStable();
        },
    };
}
describe('the folding cards', () => {
    it.each([
        { selector: 'app-expandable-card', shares: false },
        { selector: 'app-shareable-card', shares: true },
    ])('$selector opens at its heading and folds at its content', async ({ selector, shares }) => {
        const card = await render(selector);
        expect(!!card.find('[aria-label=Share]')).toBe(shares);
        expect(card.isOpen()).toBe(false);
        await card.tap('[aria-expanded=false]');
        expect(card.isOpen()).toBe(true);
        await card.tap('p');
        expect(card.isOpen()).toBe(false);
    });
    it('offers to share without unfolding', async () => {
        const card = await render('app-shareable-card');
        await card.tap('[aria-label=Share]');
        expect(card.open).toHaveBeenCalledWith(expect.objectContaining({ title: 'Share via SMS' }));
        expect(card.isOpen()).toBe(false);
    });
});
