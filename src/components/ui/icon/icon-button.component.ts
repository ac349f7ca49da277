import { Component, input } from '@angular/core';
import { IconComponent } from './icon.component';
import type { IconName } from './icons';

/** A button with an icon: `<button appIconButton="call" label="Call">`. The label is also the tooltip. */
@Component({
  selector: 'button[appIconButton]',
  imports: [IconComponent],
  template: '<app-icon [name]="appIconButton()" />',
  host: { class: 'icon-button', type: 'button', '[attr.aria-label]': 'label()', '[title]': 'label()' },
})
export class IconButtonComponent {
  readonly appIconButton = input.required<IconName>();
  readonly label = input.required<string>();
}
