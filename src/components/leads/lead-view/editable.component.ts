import { afterNextRender, Component, ElementRef, inject, Injector, input, output } from '@angular/core';
import { IconButtonComponent } from '../../ui/icon/icon-button.component';

/** A locked field, with the pencil that unlocks it. */
@Component({
  selector: 'app-editable',
  imports: [IconButtonComponent],
  template: `
    <ng-content />
    @if (hasPencil()) {
      <button appIconButton="edit" [label]="'Edit ' + what()" (click)="unlock()"></button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-auto-flow: column;
      grid-template-columns: minmax(0, 1fr);
    }
  `,
})
export class EditableComponent {
  readonly what = input.required<string>();
  readonly hasPencil = input.required<boolean>();
  readonly edit = output();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  protected unlock(): void {
    this.edit.emit();
    afterNextRender(() => this.host.querySelector<HTMLElement>('input, select')?.focus(), {
      injector: this.injector,
    });
  }
}
