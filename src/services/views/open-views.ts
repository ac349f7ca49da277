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

/** A step that is being sent. */
interface Sending {
  view: OpenView;
  /** The moment at which the user tapped. The step can have asked questions before it was sent. */
  tapped: number;
  letsTypeOn?: boolean;
  /** Gives the message for a write of this step that turns out to be stored after the step has failed. */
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

/** Returns the focus to the control that had it before some work, since a disabled control loses it. */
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
 * The injector for everything inside a view. It makes the view an instance of its own of each service that is
 * marked `static readonly isOfEachView`, such as `Dialogs` and `Toasts`. So these know for which view they
 * ask and speak.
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
 * Knows which screens and overlays are open, and which steps are being sent. So no question comes up for a
 * screen that was left, and a late message doesn't seem to be about the site on top.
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

  /** Has Ionic's stack make each screen with an `OpenView` and an injector of its own. */
  readonly screens: FrameworkDelegate = {
    attachViewToDom: async (container, component, params: object | undefined, cssClasses) => {
      const view = OpenView.of(params);
      // Most screens are given only the number of their site. The one below, from which they open, also has its names.
      const [given, seen] = [view.site(), this.screen()?.site()];
      if (given && seen && isSame(given, seen)) view.setSite(() => ({ ...seen, ...given }));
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

  /** Notes that an overlay is open, until `closing` has ended. */
  opened(overlay: OpenView, closing: Promise<unknown>): void {
    this.overlays.update((others) => [...others, overlay]);
    void closing.finally(() => {
      overlay.left();
      this.overlays.update((others) => others.filter((other) => other !== overlay));
    });
  }

  /** Sends a step, and notes that it is on its way. `submitter()` sends every step through this. */
  during<Result>(step: Sending, send: () => Promise<Result>): Promise<Result> {
    return keepingKeyboard(() => {
      this.sending.update((steps) => [...steps, step]);
      return send().finally(() => this.sending.update((steps) => steps.filter((other) => other !== step)));
    });
  }

  /** Whether a step of this view is being sent. Those that let people type on count only with `anyStep`. */
  isSending(view: OpenView, anyStep = true): boolean {
    return this.sending().some((step) => step.view === view && (anyStep || !step.letsTypeOn));
  }

  /** Forgets all steps after a logout, since their requests then never end. */
  startOver(): void {
    this.sending.set([]);
  }

  /** The name of a view's site, if the user could take its message to be about another site. */
  nameFor(view: OpenView): string | undefined {
    const site = view.site();
    if (!site) return undefined;
    const seen = this.top()?.site();
    return (seen ? isSame(seen, site) : !view.isElsewhere()) ? undefined : siteName(site);
  }

  /**
   * Gives the injector for work that knows only its site, such as a write. It is that of the view whose step
   * is being sent about the site, or else that of the view on top. If that one shows another site, it gets a new view.
   */
  workingOn(siteId: Held): Injector {
    const view = this.stepOn(siteId)?.view ?? this.top();
    if (!view) return this.injector;
    return this.injectorOf(isFor(view, siteId) ? view : OpenView.of({ site: { SITE_ID: siteId } }));
  }

  /** The step to which work on a site belongs: the one that is being sent about this site. */
  stepOn(siteId: Held): Sending | undefined {
    const steps = this.sending().filter(({ view }) => isFor(view, siteId));
    return steps.findLast(({ view }) => view.site()) ?? steps.at(-1);
  }
}
