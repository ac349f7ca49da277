import { Component, computed, input } from '@angular/core';
import { type IconName, ICONS } from './icons';

/** The styles for the classes that the icons' drawings use. */
const STROKES =
  '<style>svg{stroke:black}.ionicon-fill-none{fill:none}.ionicon-stroke-width{stroke-width:32px}</style></svg>';

/** An icon in the colour of its text. It is one empty element, so a list can have hundreds of them. */
@Component({
  selector: 'app-icon',
  template: '',
  styles: `
    :host {
      display: inline-block;
      flex: none;
      width: var(--size, 20px);
      height: var(--size, 20px);
      background: currentColor;
      mask-size: contain;
      vertical-align: middle;
    }
  `,
  host: { 'aria-hidden': 'true', '[style.mask-image]': 'mask()' },
})
export class IconComponent {
  readonly name = input.required<IconName>();

  protected readonly mask = computed(() => `url("${ICONS[this.name()].replace('</svg>', STROKES)}")`);
}
