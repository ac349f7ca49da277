import { Component, input, output } from '@angular/core';
import { fileNameOf } from '@services/files/file-names';
import type { IdProofImage } from '@services/records/carpenters/carpenter';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { IconComponent } from '../ui/icon/icon.component';
import { MomentPipe } from '../ui/values/value-pipes';

/** Lists proofs of identity by name and date. The documents themselves are neither shown nor opened. */
@Component({
  selector: 'app-id-proofs',
  imports: [IconButtonComponent, IconComponent, MomentPipe],
  host: { class: 'tiles', role: 'list' },
  template: `
    @for (proof of proofs(); track $index) {
      @let name = fileNameOf(proof.ASSET_URL);
      <div class="proof" role="listitem">
        <app-icon class="picture" name="documents" />
        <strong>{{ name }}</strong>
        <span class="muted">{{ proof.UPLOADED_DATE | moment }}</span>
        @if (removable()) {
          <button appIconButton="close" [label]="'Remove ' + name" (click)="removed.emit($index)"></button>
        }
      </div>
    }
  `,
  styles: `
    .proof {
      position: relative;
      display: grid;
      flex: none;
      grid-template-rows: auto 1fr auto;
      justify-items: center;
      gap: var(--space-1);
      width: 160px;
      padding: var(--space-3) var(--space-2) var(--space-2);
      border: 1px solid var(--line);
      border-radius: var(--radius);
      font-size: var(--text-small);
      text-align: center;
      overflow-wrap: anywhere;
    }

    .picture {
      --size: 60px;
      color: var(--accent);
    }

    button {
      position: absolute;
      inset: 0 0 auto auto;
    }
  `,
})
export class IdProofsComponent {
  readonly proofs = input.required<readonly IdProofImage[]>();
  readonly removable = input(false);
  /** Emits the position of the proof that the user wants to remove. */
  readonly removed = output<number>();

  protected readonly fileNameOf = fileNameOf;
}
