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
 * A text box that lists matching rows on focus and while the user types. Only a row of the list counts as a
 * choice, also if its text was typed in full. What typing does to an earlier choice is up to the host. Before
 * a step sends a text that isn't on the list, the user is asked whether to use it.
 */
@Component({
  selector: 'app-search-pick',
  imports: [IconButtonComponent, IconComponent, UnreadListComponent],
  templateUrl: './search-pick.component.html',
  styleUrl: './search-pick.component.css',
})
export class SearchPickComponent<Row> implements FormValueControl<string> {
  readonly rows = input.required<readonly Row[] & Pick<Options<Row>, 'retry'>>();
  /** Whether the box itself searches the rows. If a service has searched for them, all rows match. */
  readonly searches = input(true);
  readonly textOf = input<(row: Row) => string>(String);
  readonly rowIcon = input<IconName>();
  readonly value = model('');
  readonly placeholder = input('');
  readonly disabled = input(false);
  /** Whether a picked or stored text locks the box until it is cleared. A typed text never does. */
  readonly locksPick = input(false);
  readonly picked = output<Row>();

  protected readonly list = linkedSignal(this.rows);
  /** The text by which the list is filtered; `undefined` while the list is closed. */
  protected readonly filter = signal<string | undefined>(undefined);
  private readonly typed = signal('');
  private readonly dialogs = inject(Dialogs);
  private readonly box = viewChild.required<ElementRef<HTMLInputElement>>('box');

  /** A text that isn't on the list, but that the user has agreed to use. */
  private agreed = '';
  /** Whether the box has got the focus with a choice in it, and hasn't been tapped since. */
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

  /** Opens the list, and selects a choice, so that typing replaces it. A second tap sets the cursor. */
  protected open(): void {
    this.reopen();
    this.isFresh = this.matches().length > 0 && this.value() !== this.typed();
    if (this.isFresh) this.box().nativeElement.select();
  }

  /** Keeps the choice selected after the first tap, at which browsers drop a selection. */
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

  /** The text in the box if it was typed, and the user hasn't agreed to use it. Otherwise it is empty. */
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

  /**
   * Asks whether to use a text that isn't on the list. Call it before a step without a button, such as a
   * choice that is saved at once.
   */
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

  /** Picks the row that the arrow keys have reached, or else the first match for a typed text. */
  protected enter(event: Event): void {
    if (!this.matches().length) return;
    event.preventDefault();
    if (this.active() < 0 && !this.filter()) return;
    this.pick(this.matches()[Math.max(0, this.active())]);
    // The focus stays in the box with the choice selected, so that typing replaces it.
    const box = this.box().nativeElement;
    box.value = this.value();
    box.select();
    this.isFresh = true;
  }
}
