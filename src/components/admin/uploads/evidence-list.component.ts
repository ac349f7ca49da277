import { Component, computed, input } from '@angular/core';
import type { EvidenceSlot, EvidenceSlots } from '@services/admin/uploads/evidence-slots';
import { LockableDirective } from '../../ui/form/lockable.directive';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { IconComponent } from '../../ui/icon/icon.component';

/**
 * A form's picked files by name, each with its state and an "X" until it is recorded. It goes inside a card:
 * `<app-evidence-list [evidence]="evidence" />`
 */
@Component({
  selector: 'app-evidence-list',
  imports: [IconButtonComponent, IconComponent, LockableDirective],
  template: `
    @if (slots().length) {
      <fieldset appLockable>
        <ul>
          @for (slot of slots(); track slot) {
            <li>
              <p>{{ slot.imgName }}</p>
              @switch (slot.state()) {
                @case ('uploading') {
                  <span class="badge counter">Uploading…</span>
                }
                @case ('failed') {
                  <span class="badge overdue">Not uploaded</span>
                  <button type="button" class="link" (click)="evidence().tryAgain(slot)">Try again</button>
                }
                @default {
                  <span class="badge"><app-icon name="done" />Uploaded</span>
                }
              }
              @if (slot.state() !== 'recorded') {
                <button
                  appIconButton="close"
                  [label]="'Remove ' + slot.imgName"
                  (click)="evidence().remove(slot)"
                ></button>
              }
            </li>
          }
        </ul>
      </fieldset>
    } @else {
      <p class="muted">{{ emptyText() }}</p>
    }
  `,
  styles: `
    ul {
      margin: 0;
      padding: 0;
    }

    li {
      display: flex;
      align-items: center;
      gap: var(--space-2);
      min-height: var(--touch);

      + li {
        border-top: 1px solid var(--line);
      }

      p {
        flex: 1;
        overflow-wrap: anywhere;
      }
    }
  `,
})
export class EvidenceListComponent {
  readonly evidence = input.required<EvidenceSlots>();
  /** The only file to list, on a form with a row for each file. */
  readonly only = input<EvidenceSlot>();
  readonly emptyText = input('Nothing has been uploaded yet.');

  protected readonly slots = computed(() =>
    this.evidence()
      .slots()
      .filter((slot) => slot === (this.only() ?? slot)),
  );
}
