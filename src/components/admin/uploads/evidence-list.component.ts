import { Component, input, output } from '@angular/core';
import type { EvidenceSlot } from '@services/admin/uploads/evidence-slots';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';
import { IconComponent } from '../../ui/icon/icon.component';

/**
 * A form's picked files by name, each with its state and an "X" until it is recorded. It goes inside a card:
 *
 *     <app-evidence-list [slots]="evidence.slots()"
 *       (retried)="evidence.tryAgain($event)" (removed)="evidence.remove($event)" />
 */
@Component({
  selector: 'app-evidence-list',
  imports: [IconButtonComponent, IconComponent],
  template: `
    @if (slots().length) {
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
                <button type="button" class="link" (click)="retried.emit(slot)">Try again</button>
              }
              @default {
                <span class="badge"><app-icon name="done" />Uploaded</span>
              }
            }
            @if (slot.state() !== 'recorded') {
              <button
                appIconButton="close"
                [label]="'Remove ' + slot.imgName"
                (click)="removed.emit(slot)"
              ></button>
            }
          </li>
        }
      </ul>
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
  readonly slots = input.required<readonly EvidenceSlot[]>();
  readonly emptyText = input('Nothing has been uploaded yet.');
  readonly removed = output<EvidenceSlot>();
  readonly retried = output<EvidenceSlot>();
}
