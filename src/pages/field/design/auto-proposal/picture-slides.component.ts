import { Component, computed, DestroyRef, inject, input, output, signal } from '@angular/core';
import { IconButtonComponent } from '@components/ui/icon/icon-button.component';
import { StoredLinks } from '@services/files/stored-links';
import type { Answer } from './questionnaire';

const SLIDE_TIME = 2000;

/** The pictures of an answer. Several of them change by themselves, until the user turns one. */
@Component({
  selector: 'app-picture-slides',
  imports: [IconButtonComponent],
  template: `
    <button type="button" class="picture" tabindex="-1" (click)="tapped.emit()">
      <img [src]="link()" [alt]="answer().displayValue" />
    </button>
    @if (answer().imgUrls.length > 1) {
      <button appIconButton="previous" label="Previous picture" (click)="turn(-1)"></button>
      <button class="next" appIconButton="next" label="Next picture" (click)="turn(1)"></button>
    }
  `,
  styles: `
    :host {
      position: relative;
    }

    .picture,
    img {
      display: block;
      width: 100%;
      aspect-ratio: 4 / 3;
    }

    .icon-button {
      position: absolute;
      top: calc(50% - var(--touch) / 2);
      left: var(--space-1);
      border-radius: 50%;
      background: var(--surface);

      &.next {
        left: auto;
        right: var(--space-1);
      }
    }
  `,
})
export class PictureSlidesComponent {
  readonly answer = input.required<Answer>();
  readonly tapped = output();

  private readonly links = inject(StoredLinks);
  private readonly currentImgIndex = signal(0);
  private readonly intervalRef = setInterval(() => this.slide(1), SLIDE_TIME);

  protected readonly link = computed(() =>
    this.links.gatewayLink(this.answer().imgUrls[this.currentImgIndex()]?.url ?? ''),
  );

  constructor() {
    inject(DestroyRef).onDestroy(() => clearInterval(this.intervalRef));
  }

  protected turn(step: number): void {
    clearInterval(this.intervalRef);
    this.slide(step);
  }

  private slide(step: number): void {
    const { length } = this.answer().imgUrls;
    this.currentImgIndex.update((index) => (index + step + length) % length);
  }
}
