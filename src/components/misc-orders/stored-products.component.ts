import { Component, input, output } from '@angular/core';
import { IconButtonComponent } from '../ui/icon/icon-button.component';
import { EmptyStateComponent } from '../ui/state/empty-state.component';
import { LoadFailedComponent } from '../ui/state/load-failed.component';
import type { LoadedOrder } from './loaded-order';
import type { ProductCard } from './product-card';
import { ProductCardComponent } from './product-card.component';

/** Shows a stored order's products. The screen decides what a tap on a header or edit button does. */
@Component({
  selector: 'app-stored-products',
  imports: [EmptyStateComponent, IconButtonComponent, LoadFailedComponent, ProductCardComponent],
  template: `
    @for (card of order().addProductArray(); track card) {
      <app-product-card
        [card]="card"
        [position]="$index + 1"
        [mistakeHeadList]="order().mistakeHeadList()"
        [locked]="!editable()"
        (toggled)="toggled.emit(card)"
      >
        <ng-container actions>
          @if (editable()) {
            <button
              appIconButton="edit"
              [label]="'Edit Product ' + ($index + 1)"
              [class.filled]="card.editProduct()"
              [attr.aria-pressed]="card.editProduct()"
              (click)="editSwitched.emit(card)"
            ></button>
          }
        </ng-container>
        @if (showsAddress()) {
          <dl>
            <dt>Address For Delivery</dt>
            <dd>{{ card.loaded.TYPE_OF_ADDRESS }}</dd>
            <dd class="muted">{{ card.loaded.CLIENT_ADDRESS }}</dd>
          </dl>
        }
      </app-product-card>
    } @empty {
      @if (order().lookup.state() === 'failed') {
        <app-load-failed text="The order could not be loaded." (retry)="order().lookup.retry()" />
      } @else if (order().lookup.state() === 'answered') {
        <app-empty-state text="There are no products to show." />
      }
    }
  `,
  styles: ':host { display: contents; }',
})
export class StoredProductsComponent {
  readonly order = input.required<LoadedOrder>();
  readonly editable = input.required<boolean>();
  readonly showsAddress = input(false);
  readonly toggled = output<ProductCard>();
  readonly editSwitched = output<ProductCard>();
}
