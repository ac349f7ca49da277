import { Directive, ElementRef, inject, output } from '@angular/core';

/** A hidden chooser of several files, which a button opens with `click()`. */
@Directive({
  selector: 'input[appFileInput]',
  host: { type: 'file', multiple: '', hidden: '', '(change)': 'changeListener()' },
})
export class FileInputDirective {
  readonly chosen = output<File[]>();

  private readonly input = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  protected changeListener(): void {
    this.chosen.emit(Array.from(this.input.files ?? []));
    // Empties the input. Otherwise choosing the same files again would be no change, and emit nothing.
    this.input.value = '';
  }
}
