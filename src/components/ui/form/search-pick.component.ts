import {
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  model,
  output,
  signal,
  viewChild,
} from '@angular/core';
import type { FormValueControl } from '@angular/forms/signals';
import { Dialogs } from '@services/feedback/dialogs';
import type { Options } from '@services/requests/master-data';
import { IconButtonComponent } from '../icon/icon-button.component';
import { IconComponent } from '../icon/icon.component';
import type { IconName } from '../icon/icons';
import { stepGuard } from './step-guard';
import { UnreadListComponent } from './unread-list.component';

let nextId = 0;

const fold = (text: string) => text.trim().toLowerCase();

/**
 * A text box that lists its matches on focus and while typing. Only a listed row makes a choice, also when its text was
 * typed in full; what typing does to an earlier one is the host's to say. Before a step of the form around it sends any
 * other text, the person is asked whether that is meant.
 */
@Component({
  selector: 'app-search-pick',
  imports: [IconButtonComponent, IconComponent, UnreadListComponent],
  templateUrl: './search-pick.component.html',
  styleUrl: './search-pick.component.css',
})
export class SearchPickComponent<Row> implements FormValueControl<string> {
  readonly rows = input.required<readonly Row[] & Pick<Options<Row>, 'retry'>>();
  /** Without it the rows are the matches already, as when a service does the searching. */
  readonly searches = input(true);
  readonly textOf = input<(row: Row) => string>(String);
  readonly rowIcon = input<IconName>();
  readonly value = model('');
  readonly placeholder = input('');
  readonly disabled = input(false);
  /** A picked or stored text locks the box until it is cleared; a typed one doesn't. */
  readonly locksPick = input(false);
  readonly picked = output<Row>();

  protected readonly list = linkedSignal(this.rows);
  /** What the list is filtered by; nothing while it is closed. */
  protected readonly filter = signal<string | undefined>(undefined);
  private readonly typed = signal('');
  private readonly dialogs = inject(Dialogs);
  private readonly box = viewChild.required<ElementRef<HTMLInputElement>>('box');

  /** A text off the list that the person has said is meant. */
  private agreed = '';
  /** The box got the keyboard with a choice in it, and nobody has tapped since. */
  private isFresh = false;

  protected readonly isLocked = computed(
    () => this.locksPick() && !!this.value() && this.value() !== this.typed(),
  );
  protected readonly id = `search-pick-${nextId++}`;
  protected readonly matches = computed(() => {
    const filter = this.filter();
    if (filter === undefined || this.isLocked()) return [];
    return this.list().filter((row) => !this.searches() || fold(this.textOf()(row)).includes(fold(filter)));
  });
  /** The row that the arrow keys have reached. */
  protected readonly active = linkedSignal({ source: this.matches, computation: () => -1 });

  /** A choice gives way to what is typed next, until a second tap sets the cursor into it. */
  protected open(): void {
    this.reopen();
    this.isFresh = this.matches().length > 0 && this.value() !== this.typed();
    if (this.isFresh) this.box().nativeElement.select();
  }

  /** By itself, a browser drops a selection that is tapped. */
  protected release(event: Event): void {
    if (this.isFresh) event.preventDefault();
    this.isFresh = false;
  }

  protected reopen(): void {
    this.filter.update((filter) => filter ?? '');
  }

  /** Escape closes the list first, and only then the popover around it. */
  protected escape(event: Event): void {
    if (this.matches().length) event.stopPropagation();
    this.filter.set(undefined);
  }

  protected type(text: string): void {
    this.typed.set(text);
    this.value.set(text);
    this.filter.set(text);
    this.guardSteps();
  }

  protected leave(): void {
    this.filter.set(undefined);
    const typed = this.unlisted();
    if (typed && this.searches())
      this.pick(this.list().find((row) => fold(this.textOf()(row)) === fold(typed)));
  }

  /** What was typed, is still there, and hasn't been agreed to. */
  private unlisted(): string {
    const typed = this.typed();
    return typed === this.value() && typed !== this.agreed ? typed.trim() : '';
  }

  private readonly guardSteps = stepGuard(
    () => this.box().nativeElement,
    (takeAfterAll) => {
      if (!this.unlisted()) return false;
      void this.mayBeSent().then((isMeant) => isMeant && takeAfterAll());
      return true;
    },
  );

  /** For a step that begins without a button, such as a choice that is saved at once. */
  async mayBeSent(): Promise<boolean> {
    const typed = this.unlisted();
    if (!typed) return true;
    if (!(await this.dialogs.ask(`"${typed}" is not on the list. Do you want to use it all the same?`))) {
      this.box().nativeElement.focus();
      return false;
    }
    this.agreed = this.typed();
    return true;
  }

  protected pick(row: Row | undefined): void {
    if (row === undefined) return;
    this.typed.set('');
    this.value.set(this.textOf()(row));
    this.filter.set(undefined);
    this.picked.emit(row);
  }

  protected move(step: number, event: Event): void {
    event.preventDefault();
    this.reopen();
    this.active.update((index) => Math.max(0, Math.min(index + step, this.matches().length - 1)));
    document.getElementById(`${this.id}-${this.active()}`)?.scrollIntoView({ block: 'nearest' });
  }

  /** Takes the row reached, or the first match of what was typed; never a row that nobody asked for. */
  protected enter(event: Event): void {
    if (!this.matches().length) return;
    event.preventDefault();
    if (this.active() >= 0 || this.filter()) this.pick(this.matches()[Math.max(0, this.active())]);
  }
}
