import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Dialogs } from '@services/feedback/dialogs';
import { describe, expect, it, vi } from 'vitest';
import { ExpandableCardComponent } from './expandable-card.component';
import { ShareableCardComponent } from './shareable-card.component';

@Component({
  imports: [ExpandableCardComponent, ShareableCardComponent],
  template: `
    <app-expandable-card title="Site"><p>Green Acres</p></app-expandable-card>
    <app-shareable-card title="Carpenter"><p>Ramesh</p></app-shareable-card>
  `,
})
class CardsComponent {}

async function render(selector: string) {
  const open = vi.fn();
  TestBed.configureTestingModule({ providers: [{ provide: Dialogs, useValue: { open } }] });
  const fixture = TestBed.createComponent(CardsComponent);
  await fixture.whenStable();
  const card = (fixture.nativeElement as HTMLElement).querySelector(selector)!;
  return {
    open,
    find: (part: string) => card.querySelector(part),
    isOpen: () => !!card.querySelector('.expanded p'),
    tap: (part: string) => {
      card.querySelector<HTMLElement>(part)!.click();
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
