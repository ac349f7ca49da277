import { Component, inject, input, output, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { firstFailure } from '@services/writes/submitter';
import { FieldComponent } from '../../ui/form/field.component';
import { PickFieldComponent } from '../../ui/form/pick-field.component';
import { type SearchCategory, searchChecks, type SiteSearch } from './search-categories';

/** The fields that ask what to search by, and for what. The `.fields` around them lays them out. */
@Component({
  selector: 'app-site-finder',
  imports: [FieldComponent, PickFieldComponent],
  styles: `
    :host {
      display: contents;
    }

    form {
      display: flex;
      align-items: end;
      gap: var(--space-2);
    }

    app-field {
      flex: 1;
    }
  `,
  template: `
    <app-field label="Search By:">
      <app-pick-field
        placeholder="Select your Search Filter"
        [value]="chosen()"
        (opened)="onClickSelectCategory()"
      />
    </app-field>
    @if (showCategoryText()) {
      <form (submit)="$event.preventDefault(); searchLead()">
        @if (category(); as category) {
          <app-field [label]="category.VALUE">
            <input
              #box
              autocomplete="off"
              autocorrect="off"
              spellcheck="false"
              enterkeyhint="search"
              placeholder="Enter your value"
              [attr.inputmode]="category.inputmode"
              [attr.maxlength]="category.maxlength"
              (input)="text.set(box.value)"
            />
          </app-field>
        }
        <button type="submit" class="button primary">Search</button>
      </form>
    }
  `,
})
export class SiteFinderComponent {
  readonly categories = input.required<readonly SearchCategory[]>();
  /** Emits when the last result no longer fits the fields. */
  readonly outdated = output();
  readonly asked = output<SiteSearch>();

  private readonly dialogs = inject(Dialogs);

  protected readonly chosen = signal('');
  protected readonly category = signal<SearchCategory | undefined>(undefined);
  protected readonly showCategoryText = signal(false);
  protected readonly text = signal('');

  /** Asks what to search by. "Ok" without a choice brings back the field of the last category. */
  protected async onClickSelectCategory(): Promise<void> {
    this.chosen.set('');
    this.text.set('');
    this.showCategoryText.set(false);
    this.outdated.emit();
    const options = this.categories().map(({ VALUE }) => VALUE);
    const chosen = await this.dialogs.choose({ title: 'Select Search Filter', options, submit: 'Ok' });
    if (chosen === undefined) return;
    this.chosen.set(chosen);
    this.category.update((before) => this.categories().find(({ VALUE }) => VALUE === chosen) ?? before);
    this.showCategoryText.set(true);
  }

  protected searchLead(): void {
    this.outdated.emit();
    const category = this.category();
    if (!category) return;
    const search = {
      category,
      text: category.read?.(this.text()) ?? this.text(),
      again: () => this.searchLead(),
    };
    const problem = firstFailure(searchChecks(search));
    if (problem) void this.dialogs.notice('Empty Search Field !', problem);
    else this.asked.emit(search);
  }
}
