import {
  computed,
  EnvironmentInjector,
  inject,
  Injectable,
  Injector,
  type ProviderToken,
  runInInjectionContext,
  signal,
  type Type,
} from '@angular/core';
import { AngularDelegate } from '@ionic/angular/common';
import type { FrameworkDelegate } from '@ionic/core/components';
import { type Held, textOf } from '../values/held';
import { type NamedSite, OpenView, siteName } from './open-view';

/** A step on its way. */
interface Sending {
  view: OpenView;
  /** The moment of its tap. Questions can stand between that and the sending. */
  tapped: number;
  letsTypeOn?: boolean;
  /** What to say if the write that is on its way turns out to be stored after the step has failed. */
  storedLate: () => string;
}

const isSame = (one: NamedSite, other: NamedSite) => textOf(one.SITE_ID) === textOf(other.SITE_ID);

function isFor(view: OpenView, siteId: Held): boolean {
  const own = view.site();
  return !own || isSame(own, { SITE_ID: siteId });
}

export function areAboutSame(one: OpenView, other: OpenView): boolean {
  const [site, otherSite] = [one.site(), other.site()];
  return !!site && !!otherSite && isSame(site, otherSite);
}

/** A control that is off during some work loses the keyboard, and gets it back at the end. */
export async function keepingKeyboard<Result>(work: () => Promise<Result>): Promise<Result> {
  const focused = document.activeElement;
  try {
    return await work();
  } finally {
    setTimeout(() => {
      if (document.activeElement === document.body && focused instanceof HTMLElement) focused.focus();
    });
  }
}

/**
 * What the parts of a view inject from. The view has its own of each service marked `static readonly isOfEachView`, such
 * as `Dialogs` and `Toasts`, which therefore know what they ask and speak for.
 */
class ViewInjector extends Injector {
  private readonly own = new Map<unknown, unknown>();

  constructor(
    view: OpenView,
    private readonly parent: Injector,
  ) {
    super();
    this.own.set(OpenView, view);
  }

  override get(token: ProviderToken<unknown>, ...rest: [notFound?: undefined]): never {
    if (!this.own.has(token)) {
      if (!(token as { isOfEachView?: boolean }).isOfEachView)
        return this.parent.get(token, ...rest) as never;
      this.own.set(
        token,
        runInInjectionContext(this, () => new (token as Type<unknown>)()),
      );
    }
    return this.own.get(token) as never;
  }
}

/**
 * Knows what the person looks at, so that nothing is asked for a screen that was left, and nothing that is said late seems
 * to be about the site on top.
 */
@Injectable({ providedIn: 'root' })
export class OpenViews {
  private readonly injector = inject(Injector);
  private readonly environment = inject(EnvironmentInjector);
  private readonly toolkit = inject(AngularDelegate, { optional: true });
  private readonly made = new WeakMap<Element, { view: OpenView; maker: FrameworkDelegate }>();
  private readonly screen = signal<OpenView | undefined>(undefined);
  private readonly overlays = signal<readonly OpenView[]>([]);
  private readonly sending = signal<readonly Sending[]>([]);

  readonly top = computed(() => this.overlays().at(-1) ?? this.screen());

  /** Makes the screens, for the stack. */
  readonly screens: FrameworkDelegate = {
    attachViewToDom: async (container, component, params: object | undefined, cssClasses) => {
      const view = OpenView.of(params);
      const maker = this.toolkit!.create(this.environment, this.injectorOf(view));
      const element = (await maker.attachViewToDom(container, component, params, cssClasses)) as HTMLElement;
      this.made.set(element, { view, maker });
      element.addEventListener('ionViewWillEnter', () => {
        view.entered();
        this.screen.set(view);
      });
      element.addEventListener('ionViewWillLeave', () => view.left());
      return element;
    },
    removeViewFromDom: async (container, element: HTMLElement) =>
      this.made.get(element)?.maker.removeViewFromDom(container, element),
  };

  viewOf(screen: Element | undefined): OpenView | undefined {
    return screen && this.made.get(screen)?.view;
  }

  injectorOf(view: OpenView, parent = this.injector): Injector {
    return new ViewInjector(view, parent);
  }

  /** An overlay is open as long as `closing` is pending. */
  opened(overlay: OpenView, closing: Promise<unknown>): void {
    this.overlays.update((others) => [...others, overlay]);
    void closing.finally(() => {
      overlay.left();
      this.overlays.update((others) => others.filter((other) => other !== overlay));
    });
  }

  /** To be told of each step. */
  during<Result>(step: Sending, send: () => Promise<Result>): Promise<Result> {
    return keepingKeyboard(() => {
      this.sending.update((steps) => [...steps, step]);
      return send().finally(() => this.sending.update((steps) => steps.filter((other) => other !== step)));
    });
  }

  /** Steps that let people type on count only if asked for. */
  isSending(view: OpenView, anyStep = true): boolean {
    return this.sending().some((step) => step.view === view && (anyStep || !step.letsTypeOn));
  }

  /** After a logout. What was on its way then never ends. */
  startOver(): void {
    this.sending.set([]);
  }

  /** The name of a view's site, where a person could take what it says to be about another one. */
  nameFor(view: OpenView): string | undefined {
    const site = view.site();
    if (!site) return undefined;
    const seen = this.top()?.site();
    return (seen ? isSame(seen, site) : !view.isElsewhere()) ? undefined : siteName(site);
  }

  /**
   * What to inject from for work that knows only its site, such as a write: the view of the step that it belongs to, as
   * long as that is on its way, or else the one on top.
   */
  workingOn(siteId: Held): Injector {
    const view = this.stepOn(siteId)?.view ?? this.top();
    if (!view) return this.injector;
    return this.injectorOf(isFor(view, siteId) ? view : OpenView.of({ site: { SITE_ID: siteId } }));
  }

  /** The step on its way that work on a site belongs to. */
  stepOn(siteId: Held): Sending | undefined {
    const steps = this.sending().filter(({ view }) => isFor(view, siteId));
    return steps.findLast(({ view }) => view.site()) ?? steps.at(-1);
  }
}
