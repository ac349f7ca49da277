import { inject, Injectable, Injector, type Type } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { PopoverController } from '@ionic/angular/popover-controller';
import { OpenView } from './open-view';
import { OpenViews } from './open-views';
import { StepUnderWay } from './step-under-way';
import { UnsavedEntries } from './unsaved-entries';

export interface OverlayOptions {
  kind: 'alert' | 'modal' | 'popover';
  /** The name that a screen reader says. */
  label: string;
  inputs?: object;
  cssClass?: string;
  /** The tap that opens a popover, which stands below the tapped button, or else in the middle. */
  anchor?: Event;
  /** An overlay with a title can't be closed by the back button. */
  title?: string;
  /** Whether a tap outside closes the overlay. By default it does. */
  backdropDismiss?: boolean;
  /** Tells apart overlays that share their component, as all alerts do. */
  key?: string;
  /**
   * The `StepUnderWay` of the screen below. It bars the steps of that screen while a step of the overlay is
   * being sent, also after the overlay has closed.
   */
  underWay?: StepUnderWay;
}

/**
 * Where the focus starts in an overlay: in the first field (among options, at the chosen one), or else at the
 * element that is marked `data-autofocus`.
 */
const STARTS = [
  ':is(.field, .option) :is(input:not([type=file]), select, textarea):enabled:not([readonly], [role=radiogroup]:has(:checked) :not(:checked))',
  '[data-autofocus]:enabled',
];

/** Injected by the component inside an overlay, to close it. */
export abstract class OverlayRef<Result = unknown> {
  abstract close(result?: Result): void;
}

/**
 * The steps that are under way inside an overlay, where `submitter()` adds them. The overlay gives its answer
 * only after they have ended, so that its opener hears of a write even if the user has closed the overlay
 * before the reply.
 */
export class OverlaySteps extends Set<Promise<unknown>> {}

type OpenOverlay = Pick<OverlayOptions, 'kind' | 'title'> & OverlayRef & { view: OpenView };

/** Whether closing an overlay would lose more than a single choice, which is made again with one tap. */
function isWorthAsking(touched: ReadonlySet<HTMLInputElement>): boolean {
  const filled = [...touched].filter(({ type, checked, value }) =>
    ['radio', 'checkbox'].includes(type) ? checked : value.trim(),
  );
  return filled.length > 1 || filled.some(({ type }) => !['radio', 'checkbox', 'select-one'].includes(type));
}

@Injectable({ providedIn: 'root' })
class AllOverlays {
  /** The open overlays, the topmost last. */
  list: OpenOverlay[] = [];
  /** The keys of the overlays that can't be opened a second time now. */
  readonly keys = new Set<Type<unknown> | string>();
}

/**
 * Opens every dialog, modal and popover, and knows which are open. For a view that the user has left, only
 * dialogs still open, and `Dialogs` decides which.
 */
@Injectable({ providedIn: 'root' })
export class Overlays {
  static readonly isOfEachView = true;

  private readonly modals = inject(ModalController);
  private readonly popovers = inject(PopoverController);
  private readonly views = inject(OpenViews);
  private readonly opener = inject(OpenView);
  private readonly all = inject(AllOverlays);
  private readonly unsaved = inject(UnsavedEntries);

  /** The open overlays, the topmost last. */
  get opened(): readonly OpenOverlay[] {
    return this.all.list;
  }

  /** Whether an alert of this key is open and not about to close. */
  isStanding(key: string): boolean {
    return this.all.keys.has(key);
  }

  /** Opens an overlay. Resolves when it has closed: with its result, or with nothing if there is none. */
  async present<Result>(component: Type<unknown>, options: OverlayOptions): Promise<Result | undefined> {
    const { kind, title, key = component } = options;
    const { all } = this;
    if (kind !== 'alert' && this.opener.isLeft()) return undefined;
    if (all.keys.has(key)) return undefined;
    all.keys.add(key);
    const steps = new OverlaySteps();
    const view = OpenView.of(options.inputs, this.opener);
    let answer: Result | undefined;
    const ref: OpenOverlay = {
      kind,
      title,
      view,
      close: (result) => {
        answer = (result ?? answer) as Result | undefined;
        // If it were dismissed before it is presented, the overlay would stay open for good.
        void presented.then((overlay) => overlay.dismiss());
      },
    };
    const touched = new Set<HTMLInputElement>();
    const created = this.create(component, options, this.views.injectorOf(view), ref, steps);
    const presented = created.then(async (overlay) => {
      // Once something is typed there, a stray tap outside or Escape no longer closes the overlay.
      const { backdropDismiss } = overlay;
      overlay.addEventListener('input', ({ target }) => {
        if ((target as HTMLInputElement).type === 'file') return;
        touched.add(target as HTMLInputElement);
        overlay.backdropDismiss = backdropDismiss && !isWorthAsking(touched);
      });
      await overlay.present();
      const [start] = STARTS.flatMap((selector) => overlay.querySelector<HTMLElement>(selector) ?? []);
      // The user may already have tapped into a field.
      if (!touched.size && !overlay.querySelector(':focus')) start?.focus();
      return overlay;
    });
    const closing = created.then((overlay) => overlay.onWillDismiss());
    // An alert can't open a second time while it is open. Any other overlay can, but only once it covers the
    // screen: until then, a second tap could reach the button that opens it.
    void (kind === 'alert' ? closing : presented).finally(() => all.keys.delete(key));
    void closing.finally(this.unsaved.add({ owner: view, exist: () => isWorthAsking(touched) }));
    // An alert is never the view on top, since it belongs to the view that has opened it.
    if (kind !== 'alert') this.views.opened(view, closing);
    all.list = [...all.list, ref];
    try {
      await (await created).onDidDismiss();
      if (!all.list.includes(ref)) return new Promise<never>(() => undefined);
    } finally {
      all.list = all.list.filter((other) => other !== ref);
    }
    await Promise.allSettled(steps);
    return answer;
  }

  /** Closes all overlays after a logout. Their openers never get an answer, so that no step goes on. */
  abandonAll(): void {
    for (const overlay of this.all.list) overlay.close();
    this.all.list = [];
  }

  private create(
    component: Type<unknown>,
    options: OverlayOptions,
    parent: Injector,
    ref: OverlayRef,
    steps: OverlaySteps,
  ) {
    const { kind, label, inputs, cssClass = '', anchor, backdropDismiss = true, underWay } = options;
    const settings = {
      component,
      componentProps: { ...inputs },
      backdropDismiss,
      htmlAttributes: { 'aria-label': label, role: kind === 'alert' ? 'alertdialog' : 'dialog' },
      injector: Injector.create({
        providers: [
          { provide: OverlayRef, useValue: ref },
          { provide: OverlaySteps, useValue: steps },
          ...(underWay ? [{ provide: StepUnderWay, useValue: underWay }] : []),
        ],
        parent,
      }),
    };
    if (kind === 'popover' && anchor) {
      // The popover stands below the whole button, wherever on it the user has tapped.
      const target = (anchor.target as Element).closest('button') ?? anchor.target;
      return this.popovers.create({ ...settings, cssClass, event: { target } as Event });
    }
    // Ionic's popover doesn't stay in the middle when its content grows, so a small modal takes its place.
    return this.modals.create({ ...settings, cssClass: kind === 'modal' ? cssClass : `centred ${cssClass}` });
  }
}
