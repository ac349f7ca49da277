import { Component, computed, input } from '@angular/core';
import { type Held, textOf } from '@services/values/held';

/**
 * A line with a label and its value: `<p appFact="Finish Type : " [value]="…"></p>`.
 * Without a value the line is hidden.
 */
@Component({
  selector: 'p[appFact]',
  host: { '[hidden]': '!text()' },
  template: `<span class="muted">{{ appFact() }}</span
    >{{ text() }}`,
})
export class FactComponent {
  readonly appFact = input.required<string>();
  readonly value = input.required<Held>();

  protected readonly text = computed(() => textOf(this.value()));
}

/**
 * A label with its value in a `<dl>`: `<div appFact="Finish Type" [value]="…"></div>`.
 * If it is the only one, the `<dl>` itself can have `appFact`.
 */
@Component({
  selector: 'div[appFact], dl[appFact]',
  template: `
    <dt>{{ appFact() }}</dt>
    <dd>{{ text() }}</dd>
  `,
})
export class ListedFactComponent {
  readonly appFact = input.required<string>();
  readonly value = input.required<Held>();

  protected readonly text = computed(() => textOf(this.value()));
}
