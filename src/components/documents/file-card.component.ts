import { Component, input, output } from '@angular/core';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { FileInputDirective } from './file-input.directive';

/** A card for the host's tiles, with a heading and the buttons to choose files and to take a photo. */
@Component({
  selector: 'app-file-card',
  imports: [FileInputDirective, IconButtonComponent],
  template: `
    <div class="heading-row">
      <h2 [class.required]="required()">{{ heading() }}</h2>
      @if (adding() !== 'hidden') {
        <input
          #chooser
          appFileInput
          [id]="inputId()"
          [accept]="takesPictures() ? 'image/*' : ''"
          (chosen)="chosen.emit($event)"
        />
        <button
          [appIconButton]="takesPictures() ? 'gallery' : 'upload'"
          [label]="takesPictures() ? 'Choose pictures' : 'Choose files'"
          [disabled]="adding() === 'disabled'"
          (click)="mayAdd()() && chooser.click()"
        ></button>
        <button
          appIconButton="camera"
          label="Take a photo"
          [disabled]="adding() === 'disabled'"
          (click)="mayAdd()() && photoWanted.emit()"
        ></button>
      }
    </div>
    <ng-content />
  `,
  styles: `
    .heading-row {
      min-height: var(--touch);
      margin-block: calc(-1 * var(--space-2));
    }

    .icon-button:enabled {
      color: var(--accent);
    }
  `,
  host: { class: 'card', role: 'region', '[attr.aria-label]': 'heading()' },
})
export class FileCardComponent {
  readonly heading = input.required<string>();
  readonly inputId = input.required<string>();
  readonly required = input(false);
  /** Whether only pictures can be chosen. */
  readonly takesPictures = input(false);
  readonly adding = input<'offered' | 'disabled' | 'hidden'>('offered');
  /** Called before the chooser or the camera opens. If it gives false, it has told the user why. */
  readonly mayAdd = input<() => boolean>(() => true);
  readonly chosen = output<File[]>();
  readonly photoWanted = output();
}
