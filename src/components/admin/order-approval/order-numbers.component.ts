import { Component, computed, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { type Held, isAbsent } from '@services/admin/sites/site-record';
import { PageHeaderComponent } from '../../ui/page-header/page-header.component';
import { EmptyStateComponent } from '../../ui/state/empty-state.component';

/** A whole screen: an order's numbers of one kind, one to a row. */
@Component({
  selector: 'app-order-numbers',
  imports: [EmptyStateComponent, IonContent, PageHeaderComponent],
  styles: ':host { display: contents; }',
  template: `
    <app-page-header [heading]="heading()" />
    <ion-content>
      <div class="page">
        @for (number of OrderNos(); track $index) {
          <article class="card">
            <p>
              {{ heading() }}: <b>{{ number }}</b>
            </p>
          </article>
        } @empty {
          <app-empty-state text="No Data to show" />
        }
      </div>
    </ion-content>
  `,
})
export class OrderNumbersComponent {
  readonly heading = input.required<string>();
  /** Joined by "|". */
  readonly numbers = input.required<Held>();

  protected readonly OrderNos = computed(() =>
    isAbsent(this.numbers()) ? [] : String(this.numbers()).split('|'),
  );
}
