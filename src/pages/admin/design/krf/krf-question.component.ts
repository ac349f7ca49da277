import { Component, computed, input, output } from '@angular/core';
import { ChoiceComponent } from '@components/ui/form/choice.component';
import { FieldComponent } from '@components/ui/form/field.component';
import { SelectComponent } from '@components/ui/form/select.component';
import { isMissing, isNeeded, tickedList } from '@services/admin/design/krf/krf-form';
import type { Answers } from '@services/admin/design/krf/krf-record';
import { entriesOf, type Question } from '@services/admin/design/krf/questions';
import { withTick } from '@services/values/ticks';

/** The characters that can't be typed, by the kind of the question. */
const BARRED: Partial<Record<Question['kind'], RegExp>> = { count: /\D/g, part: /[_:]/g };

/** One question of the kitchen requirement form, with the control of its kind. */
@Component({
  selector: 'app-krf-question',
  imports: [ChoiceComponent, FieldComponent, SelectComponent],
  templateUrl: './krf-question.component.html',
  styleUrl: './krf-question.component.css',
})
export class KrfQuestionComponent {
  readonly question = input.required<Question>();
  /** The answers of the whole section. */
  readonly answers = input.required<Answers>();
  /** Whether a missing answer is marked. */
  readonly checked = input.required<boolean>();
  readonly answered = output<{ key: string; answer: string }>();

  protected readonly partHint = 'Underscores (_) and colons (:) cannot be used.';
  protected readonly answer = computed(() => String(this.answers()[this.question().key]));
  protected readonly ticked = computed(() => entriesOf(this.answer()));
  protected readonly isNeeded = computed(() => isNeeded(this.question(), this.answers()));

  protected isMarked(question: Question): boolean {
    return this.checked() && isMissing(question, this.answers());
  }

  protected give(answer: string, { key } = this.question()): void {
    this.answered.emit({ key, answer });
  }

  protected showCheckUncehck(option: string, isTicked: boolean): void {
    this.give(tickedList(this.question(), withTick(this.ticked(), option, isTicked)));
  }

  protected type(box: HTMLInputElement): void {
    const barred = BARRED[this.question().kind];
    if (barred && box.value.match(barred)) {
      const caret = box.value.slice(0, box.selectionStart ?? undefined).replace(barred, '').length;
      box.value = box.value.replace(barred, '');
      box.setSelectionRange(caret, caret);
    }
    this.give(box.value);
  }

  /** Selects the 0 with which counts and sizes start, so that typing replaces it. */
  protected selectZero(box: HTMLInputElement): void {
    if (box.value === '0') box.select();
  }

  /** Keeps the 0 selected during a click, after which Safari would remove the selection. */
  protected keepZero(press: MouseEvent, box: HTMLInputElement): void {
    if (box.value === '0') press.preventDefault();
  }
}
