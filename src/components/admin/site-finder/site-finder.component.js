import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject, input, output, signal } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { firstFailure } from '@services/feedback/submitter';
import { FieldComponent } from '../../ui/form/field.component';
import { PickFieldComponent } from '../../ui/form/pick-field.component';
import { searchChecks } from './search-categories';
/** Asks what to search by, and for what. Its fields stand in the `.fields` around it. */
let SiteFinderComponent = (() => {
    let _classDecorators = [Component({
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
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteFinderComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteFinderComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        categories = input.required();
        /** The last result no longer answers what the fields say. */
        outdated = output();
        asked = output();
        dialogs = inject(Dialogs);
        chosen = signal('');
        category = signal(undefined);
        showCategoryText = signal(false);
        text = signal('');
        /** "Ok" without a choice brings back the input of the category before. */
        async onClickSelectCategory() {
            this.chosen.set('');
            this.text.set('');
            this.showCategoryText.set(false);
            this.outdated.emit();
            const options = this.categories().map(({ VALUE }) => VALUE);
            const chosen = await this.dialogs.choose({ title: 'Select Search Filter', options, submit: 'Ok' });
            if (chosen === undefined)
                return;
            this.chosen.set(chosen);
            this.category.update((before) => this.categories().find(({ VALUE }) => VALUE === chosen) ?? before);
            this.showCategoryText.set(true);
        }
        searchLead() {
            this.outdated.emit();
            const category = this.category();
            if (!category)
                return;
            const search = { category, text: this.text() };
            const problem = firstFailure(searchChecks(search));
            if (problem)
                void this.dialogs.notice('Empty Search Field !', problem);
            else
                this.asked.emit(search);
        }
    };
    return SiteFinderComponent = _classThis;
})();
export { SiteFinderComponent };
