import { Component, computed, inject, input, output } from '@angular/core';
import { nameOf } from '@services/admin/sites/site-owner';
import type { SiteRecord } from '@services/admin/sites/site-record';
import { OutsideApps } from '@services/device/outside-apps';
import { textOf } from '@services/values/held';
import { FactComponent } from '../../ui/cards/fact.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { IconComponent } from '../../ui/icon/icon.component';
import { type CardLook, cellsOf, type Tone } from './card-look';

@Component({
  selector: 'app-site-card',
  imports: [FactComponent, IconButtonComponent, IconComponent],
  templateUrl: './site-card.component.html',
  styleUrl: './site-card.component.css',
  host: {
    class: 'panel',
    role: 'article',
    '[attr.aria-label]': 'name()',
    '[attr.data-tone]': 'tone()',
    '(pointerdown)': 'pressed = $event.target',
    '(click)': 'press($event)',
  },
})
export class SiteCardComponent {
  readonly site = input.required<SiteRecord>();
  readonly tone = input.required<Tone>();
  readonly look = input.required<CardLook>();
  readonly opened = output();
  readonly queries = output();
  readonly more = output<Event>();

  protected readonly outside = inject(OutsideApps);
  protected readonly textOf = textOf;
  protected readonly name = computed(() => nameOf(this.site()));
  protected readonly cells = computed(() => cellsOf(this.site(), this.tone(), this.look()));
  protected readonly hasNewQueries = computed(() => !!Number(this.site().NEW_QUERIES));
  protected pressed: EventTarget | null = null;

  /**
   * A click anywhere on the card opens its site, except on an icon. One that began on an icon doesn't count either: the
   * mouse has slid off it. A key presses no mouse button.
   */
  protected press({ detail, target }: MouseEvent): void {
    const touched = detail ? [this.pressed, target] : [target];
    if (!touched.some((element) => (element as Element | null)?.closest('.icon-button'))) this.opened.emit();
  }
}
