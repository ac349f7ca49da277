import {
  afterNextRender,
  computed,
  DestroyRef,
  Directive,
  ElementRef,
  inject,
  input,
  linkedSignal,
  Pipe,
  type PipeTransform,
  signal,
} from '@angular/core';
import { saysCount } from '@services/feedback/spoken';
import { lowWindow } from '@services/navigation/low-window';

/** The number of rows in a block. Twelve fill whole lines in a grid of one to four columns. */
const BLOCK_SIZE = 12;
/** A list of up to so many rows is always drawn whole, so that the browser's own search finds every row. */
const SHORT_LIST = 50;
/** How far beyond the screen's edges rows are drawn ahead. */
const NEAR = '600px 0px';
/** The assumed height of rows that were never drawn. */
const GUESSED_ROW_HEIGHT = 120;

interface Block<Row> {
  rows: readonly Row[];
  isFirst: boolean;
  /** How many rows the whole list has. */
  total: number;
}

/**
 * Cuts a list into the blocks that `RowBlockDirective` draws:
 *
 *     @for (block of rows() | blocks; track $index) {
 *       <tbody #shown="rowBlock" [appRowBlock]="block">
 *         @for (row of shown.rows(); track row.SITE_ID) { … }
 */
@Pipe({ name: 'blocks' })
export class BlocksPipe implements PipeTransform {
  transform<Row>(rows: readonly Row[]): Block<Row>[] {
    return Array.from({ length: Math.ceil(rows.length / BLOCK_SIZE) }, (_, index) => ({
      rows: rows.slice(index * BLOCK_SIZE, (index + 1) * BLOCK_SIZE),
      isFirst: index === 0,
      total: rows.length,
    }));
  }
}

/**
 * Holds a dozen rows of a long list, in a `div` of a `.card-grid` or in a `tbody`. Out of sight it gives no
 * `rows` and only keeps their height, so a list of thousands costs no more than the rows on the screen. Rows
 * may differ in height.
 */
@Directive({
  selector: '[appRowBlock]',
  exportAs: 'rowBlock',
  host: {
    class: 'row-block',
    '[class.away]': '!isDrawn()',
    '[style.--height.px]': 'height()',
    '[attr.data-rows]': 'appRowBlock().rows.length',
  },
})
export class RowBlockDirective<Row> {
  readonly appRowBlock = input.required<Block<Row>>();

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly life = inject(DestroyRef);
  /**
   * Whether the block is near the visible part of the list. `undefined` until the list has been drawn once,
   * with only its first block.
   */
  private readonly isNear = signal<boolean | undefined>(undefined);
  private readonly rowHeight = signal(GUESSED_ROW_HEIGHT);
  /** Whether somebody has opened the browser's own search since these rows came. */
  private readonly isSearched = linkedSignal({ source: this.appRowBlock, computation: () => false });

  protected readonly isDrawn = computed(() => {
    const { isFirst, total } = this.appRowBlock();
    return this.isNear() === undefined ? isFirst : this.isNear() || this.isSearched() || total <= SHORT_LIST;
  });
  protected readonly height = computed(() => this.rowHeight() * this.appRowBlock().rows.length);

  readonly rows = computed(() => (this.isDrawn() ? this.appRowBlock().rows : []));

  constructor() {
    saysCount(() => {
      const { isFirst, total } = this.appRowBlock();
      return isFirst ? total : undefined;
    });
    afterNextRender(() => void this.watch());
  }

  private async watch(): Promise<void> {
    const content = await this.element.closest('ion-content')?.getScrollElement();
    if (this.life.destroyed) return;
    const low = lowWindow();
    const moved = (entries: IntersectionObserverEntry[]) => entries.forEach((entry) => this.moved(entry));
    let observer: IntersectionObserver | undefined;
    const observe = () => {
      observer?.disconnect();
      // `rootMargin` only has an effect if `root` is the element that scrolls: in a low window, the whole screen.
      const root = low.matches ? this.element.closest('[data-screen]') : content;
      observer = new IntersectionObserver(moved, { root, rootMargin: NEAR });
      observer.observe(this.element);
    };
    /** The browser's own search finds only what is drawn. */
    const drawForSearch = ({ key, ctrlKey, metaKey }: KeyboardEvent) => {
      const isSearch = (ctrlKey || metaKey) && key.toLowerCase() === 'f';
      if (isSearch && this.element.checkVisibility()) this.isSearched.set(true);
    };
    const listening = new AbortController();
    const whileShown = { signal: listening.signal };
    observe();
    low.addEventListener('change', observe, whileShown);
    addEventListener('keydown', drawForSearch, whileShown);
    this.life.onDestroy(() => {
      observer?.disconnect();
      listening.abort();
    });
  }

  private moved({ isIntersecting, boundingClientRect: { height } }: IntersectionObserverEntry): void {
    // Under another screen nothing has a height, which doesn't mean that the block has moved.
    if (!height) return;
    if (this.isDrawn()) this.rowHeight.set(height / this.rows().length);
    this.isNear.set(isIntersecting || this.element.contains(document.activeElement));
  }
}

export const MANY_ROWS = [BlocksPipe, RowBlockDirective] as const;
