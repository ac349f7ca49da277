import { Component, inject, input, signal } from '@angular/core';
import { OverlayRef } from '@services/views/overlays';
import { ChoiceComponent } from '../../ui/form/choice.component';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';

/** Asks in which of the dealer's designing options a new design is to be drawn. */
@Component({
  selector: 'app-kitchen-type-popover',
  imports: [ChoiceComponent, IconButtonComponent],
  template: `
    <div class="heading-row">
      <h2>Select Kitchen Type</h2>
      <button appIconButton="close" label="Close" (click)="overlay.close({ from: 'backdrop' })"></button>
    </div>
    <app-choice
      aria-label="Kitchen type"
      [options]="data().availableOptions"
      [stacked]="true"
      [(value)]="selectedoption"
    />
    <button type="button" class="button primary" (click)="submit()">Submit</button>
  `,
  host: { class: 'sheet' },
})
export class KitchenTypePopoverComponent {
  readonly data = input.required<{ availableOptions: string[] }>();

  protected readonly overlay = inject(OverlayRef);
  protected readonly selectedoption = signal('');

  protected submit(): void {
    this.overlay.close({ from: 'submit', selectedOption: this.selectedoption() });
  }
}
