import { Component, inject, input, signal } from '@angular/core';
import { type AreaName, Navigation } from '@services/navigation/navigation';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';

export type FloatingEntry = readonly [label: string, screen: AreaName];

/** The round button over a list. A tap shows a menu of screens above it. */
@Component({
  selector: 'app-floating-menu',
  imports: [IconButtonComponent],
  host: { class: 'bar floating', '(keydown.escape)': 'isOpen.set(false)' },
  styles: `
    :host {
      flex-direction: column-reverse;
      align-items: end;
      gap: var(--space-2);
    }

    .button {
      min-width: 160px;
      border-radius: var(--touch);
      box-shadow: var(--shadow-raised);
      pointer-events: auto;
    }
  `,
  template: `
    <button
      class="filled"
      label="Lead actions"
      [appIconButton]="isOpen() ? 'close' : 'add'"
      [attr.aria-expanded]="isOpen()"
      (click)="isOpen.set(!isOpen())"
    ></button>
    @if (isOpen()) {
      @for (entry of entries(); track entry) {
        <button type="button" class="button" (click)="open(entry[1])">{{ entry[0] }}</button>
      }
    }
  `,
})
export class FloatingMenuComponent {
  readonly entries = input.required<readonly FloatingEntry[]>();

  private readonly navigation = inject(Navigation);
  protected readonly isOpen = signal(false);

  protected open(screen: AreaName): void {
    this.isOpen.set(false);
    void this.navigation.push(screen);
  }
}
