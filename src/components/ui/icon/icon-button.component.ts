import { Component, input } from '@angular/core';
import { IconComponent } from './icon.component';
import type { IconName } from './icons';

/** An icon that acts: `<button appIconButton="call" label="Call">`. The label is its name and its tooltip. */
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
