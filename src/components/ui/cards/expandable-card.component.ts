import { Component, computed, inject, input, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { IconButtonComponent } from '../icon/icon-button.component';
import { IconComponent } from '../icon/icon.component';

/** A heading whose content folds away and opens again at a tap. It starts folded. */
@Component({
  selector: 'app-expandable-card',
  imports: [IconButtonComponent, IconComponent],
  templateUrl: './expandable-card.component.html',
  styleUrl: './expandable-card.component.css',
  // Removes the `title` attribute, which browsers would show as a tooltip.
  host: { class: 'panel', '[attr.title]': 'null' },
})
export class ExpandableCardComponent {
  readonly title = input.required<string>();
  /** Adds an arrow that shows the state, and the share icon. */
  readonly shareable = input(false);

  private readonly dialogs = inject(Dialogs);

  protected readonly accordionExapanded = signal(false);
  protected readonly icon = computed(() => (this.accordionExapanded() ? 'expand' : 'next'));

  protected toggleAccordion(): void {
    this.accordionExapanded.update((expanded) => !expanded);
  }

  protected openShareOptions(): void {
    void this.dialogs.open({ title: 'Share via SMS', buttons: [{ text: 'ok' }], cssClass: 'BasicAlert' });
  }
}
