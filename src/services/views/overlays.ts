import { inject, Injectable, Injector, type Type } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { PopoverController } from '@ionic/angular/popover-controller';
import { OpenView } from './open-view';
import { OpenViews } from './open-views';
import { StepUnderWay } from './step-under-way';
import { UnsavedEntries } from './unsaved-entries';

export interface OverlayOptions {
  kind: 'alert' | 'modal' | 'popover';
  /** What a screen reader calls it. */
  label: string;
  inputs?: object;
  cssClass?: string;
  /** The tap that a popover points at. Without one it stands in the middle. */
  anchor?: Event;
  /** An overlay with a title can't be closed by the back button. */
  title?: string;
  /** Whether a tap outside closes it; it does unless told otherwise. */
  backdropDismiss?: boolean;
  /** Tells apart overlays that share their component, as all alerts do. */
  key?: string;
  /** That of the opener's screen, where a step that outlives the overlay must bar the screen's own. */
  underWay?: StepUnderWay;
}

/** Where the keyboard starts: in the first field, at its chosen option if it has one, or else where the content marks it. */
const STARTS = [
  ':is(.field, .option) :is(input:not([type=file]), select, textarea):enabled:not([readonly], [role=radiogroup]:has(:checked) :not(:checked))',
  '[data-autofocus]:enabled',
];

/** Injected by the component inside an overlay, to close it. */
export abstract class OverlayRef<Result = unknown> {
  abstract close(result?: Result): void;
}

/**
 * The steps that are under way inside an overlay; `submitter()` enters them. The overlay's answer waits for
 * them, so that its opener hears of a write also when the overlay was left before the reply came.
 */
export class OverlaySteps extends Set<Promise<unknown>> {}

type OpenOverlay = Pick<OverlayOptions, 'kind' | 'title'> & OverlayRef & { view: OpenView };

/** Whether closing an overlay loses more than a single choice, which is made again with a tap. */
function isWorthAsking(touched: ReadonlySet<HTMLInputElement>): boolean {
  const filled = [...touched].filter(({ type, checked, value }) =>
    ['radio', 'checkbox'].includes(type) ? checked : value.trim(),
  );
  return filled.length > 1 || filled.some(({ type }) => !['radio', 'checkbox', 'select-one'].includes(type));
}

@Injectable({ providedIn: 'root' })
class AllOverlays {
  /** Those that are open, the topmost last. */
  list: OpenOverlay[] = [];
  /** Of those that can't be opened a second time now. */
  readonly keys = new Set<Type<unknown> | string>();
}

/**
 * Presents every dialog, modal and popover, and knows which are open. In a view that was left, only dialogs still open:
 * `Dialogs` decides about them.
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

  /** The topmost comes last. */
  get opened(): readonly OpenOverlay[] {
    return this.all.list;
  }

  /** Whether an alert of this key is open and not about to close. */
  isStanding(key: string): boolean {
    return this.all.keys.has(key);
  }

  /** Resolves when the overlay has gone: with its result, or with nothing when it was left without one. */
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
        // Dismissed before it is presented, an overlay would stay for good.
        void presented.then((overlay) => overlay.dismiss());
      },
    };
    const touched = new Set<HTMLInputElement>();
    const created = this.create(component, options, this.views.injectorOf(view), ref, steps);
    const presented = created.then(async (overlay) => {
      // What is typed there keeps a stray tap or Escape from closing it. Only what says so does.
      const { backdropDismiss } = overlay;
      overlay.addEventListener('input', ({ target }) => {
        if ((target as HTMLInputElement).type === 'file') return;
        touched.add(target as HTMLInputElement);
        overlay.backdropDismiss = backdropDismiss && !isWorthAsking(touched);
      });
      await overlay.present();
      const [start] = STARTS.flatMap((selector) => overlay.querySelector<HTMLElement>(selector) ?? []);
      // Unless the person was quicker.
      if (!touched.size && !overlay.querySelector(':focus')) start?.focus();
      return overlay;
    });
    const closing = created.then((overlay) => overlay.onWillDismiss());
    // An alert is said once while it stands. Any other could be opened by a second tap until it covers the screen.
    void (kind === 'alert' ? closing : presented).finally(() => all.keys.delete(key));
    void closing.finally(this.unsaved.add({ owner: view, exist: () => isWorthAsking(touched) }));
    // A dialog is about what its view is about.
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

  /** Closes them all without a word to those who wait for them, so that no step goes on after a logout. */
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
      // Below the whole button, wherever in it the tap fell.
      const target = (anchor.target as Element).closest('button') ?? anchor.target;
      return this.popovers.create({ ...settings, cssClass, event: { target } as Event });
    }
    // The toolkit's popover doesn't stay in the middle when its content grows; a small modal does.
    return this.modals.create({ ...settings, cssClass: kind === 'modal' ? cssClass : `centred ${cssClass}` });
  }
}
