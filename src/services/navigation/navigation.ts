import { computed, inject, Injectable, InjectionToken, signal } from '@angular/core';
import { AppEvents } from '../events/app-events';
import { Loader } from '../feedback/loader';
import { environment } from '../settings/environment';
import { Turns } from '../values/turns';
import { endOf } from '../values/until-loaded';
import { OpenViews } from '../views/open-views';
import { Overlays } from '../views/overlays';
import { UnsavedEntries } from '../views/unsaved-entries';
import { UnsentFiles } from '../views/unsent-files';
import { followHeight } from './low-window';
import { keepFocus } from './screen-focus';
import { type ParamsOf, viewLoader, type ViewLoader } from './view-loader';

// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- filled by app/view-names.d.ts
export interface Screens {}
export const SCREENS = new InjectionToken<Record<string, ViewLoader>>('screens');

export type ScreenName = keyof Screens;
export type ScreenParams<Name extends ScreenName> = ParamsOf<Screens[Name]>;

/** The screens that can be opened with these parameters. */
export type ScreenTaking<Params> = {
  [Name in ScreenName]: Params extends ScreenParams<Name> ? Name : never;
}[ScreenName];

/** A screen that needs no parameters, such as those of the side menu. */
export type AreaName = ScreenTaking<object>;

export type Arguments<Name extends ScreenName> =
  object extends ScreenParams<Name> ? [params?: ScreenParams<Name>] : [params: ScreenParams<Name>];

type Stack = Pick<HTMLIonNavElement, 'delegate' | 'push' | 'removeIndex' | 'getLength' | 'getByIndex'>;

/**
 * How many screens stay on the stack: the login, the first screen, and the newest six, which are enough for a
 * list, its detail and four more. Without a limit the stack would grow all day, since each tap in the side
 * menu and each push message adds a screen. Screens that hold something unsaved stay too.
 */
const KEPT = { oldest: 2, newest: 6 };

/** The one stack of screens. Screens open each other by name, and each is its own download. */
@Injectable({ providedIn: 'root' })
export class Navigation {
  private readonly screens = inject(SCREENS);
  private readonly events = inject(AppEvents);
  private readonly overlays = inject(Overlays);
  private readonly views = inject(OpenViews);
  private readonly loader = inject(Loader);
  private readonly unsent = inject(UnsentFiles);
  private readonly unsaved = inject(UnsavedEntries);
  private readonly loadView = viewLoader(SCREENS);
  private readonly opening = new Set<string>();
  private preloads = 0;
  /** The screen that was asked for last. An earlier one that is still downloading no longer opens. */
  private wanted?: string;
  private readonly moves = new Turns();
  private stack!: Stack;

  /** The screen on top of the stack. */
  readonly showing = signal<{ name: ScreenName; element: HTMLElement } | undefined>(undefined);
  /** The area of the side menu in which each screen was opened. */
  private readonly areas = new WeakMap<HTMLElement, AreaName | undefined>();
  /** The side-menu entry shown as current; a dealer switch opens it anew. */
  readonly activePage = computed(() => {
    const screen = this.showing();
    return screen && this.areas.get(screen.element);
  });

  /** Whether a screen that was asked for is still on its way. */
  get isOpening(): boolean {
    return this.opening.size > 0;
  }

  /** Whether a screen that is likely to be next is still on its way. */
  get isPreloading(): boolean {
    return this.preloads > 0;
  }

  attach(stack: Stack & HTMLElement): void {
    this.stack = stack;
    stack.delegate = this.views.screens;
    const note = ({ target }: Event) => {
      const element = target as HTMLElement;
      if (element.dataset['screen'])
        this.showing.set({ name: element.dataset['screen'] as ScreenName, element });
    };
    stack.addEventListener('ionViewWillEnter', note, { capture: true });
    keepFocus(stack);
    followHeight(stack);
  }

  async push<Name extends ScreenName>(name: Name, ...[params]: Arguments<Name>): Promise<void> {
    await this.open(name, params ?? {});
  }

  /** Opens an area of the side menu. The menu marks it while its screen, or one opened from there, shows. */
  async openArea(name: AreaName): Promise<void> {
    await this.open(name, {}, undefined, name);
  }

  /**
   * Goes on to the list where a lead is after a step, if the screen `from` still shows. Also has the menu's
   * counters read again. See `screenMover`.
   */
  async moveOnTo(list: AreaName, from: HTMLElement): Promise<void> {
    this.events.refreshMenuCounter();
    if (this.isShowing(from)) await this.openArea(list);
  }

  /** Whether an element is part of the screen on top. */
  isShowing(part: HTMLElement): boolean {
    return !!this.showing()?.element.contains(part);
  }

  /** Closes the showing screen, and with `count` also those below it, but never the last one. */
  async pop(count = 1): Promise<void> {
    const screen = this.showing();
    this.want(undefined);
    await this.inTurn(async (length) => {
      const removable = Math.min(count, length - 1);
      // A second tap on Back that was meant for the same screen must not also close the one below it.
      if (removable > 0 && screen === this.showing())
        await this.stack.removeIndex(length - removable, removable);
    });
  }

  /** Goes back from the showing screen, and past the one below it if that has this name. */
  async popPast(name: ScreenName): Promise<void> {
    const below = await this.stack.getByIndex((await this.stack.getLength()) - 2);
    await this.pop(below?.element?.dataset['screen'] === name ? 2 : 1);
  }

  /** Closes the screen around an element, if it is still on the stack. See `screenCloser`. */
  async close(part: HTMLElement): Promise<void> {
    if (this.isShowing(part)) return this.pop();
    await this.inTurn(async (length) => {
      for (let index = length - 1; index > 0; index--) {
        if ((await this.stack.getByIndex(index))?.element?.contains(part))
          await this.stack.removeIndex(index, 1);
      }
    });
  }

  /**
   * Opens a screen in place of the newest one of its name and of all above that. If there is none, it
   * replaces the showing screen. For back rules and the last step of a screen, whose next screen is often on
   * the stack already. After a reply, use `screenReplacer`.
   */
  async openAnew<Name extends ScreenName>(name: Name, ...[params]: Arguments<Name>): Promise<void> {
    await this.open(
      name,
      params ?? {},
      async (length) => length - ((await this.newest(name, length)) ?? length - 1),
    );
  }

  /** Goes back to the newest screen of this name, as it was left. If there is none below, it opens anew. */
  async returnTo(name: AreaName): Promise<void> {
    let isBelow = false;
    await this.inTurn(async (length) => {
      const index = await this.newest(name, length - 1);
      if (index === undefined) return;
      const between = length - 2 - index;
      // If a screen in between has to stay, it would show in place of the list.
      isBelow = (await this.thin(index + 1, between)) === between;
      if (isBelow) await this.stack.removeIndex(index + 1, 1);
    });
    if (!isBelow) await this.openAnew(name);
  }

  /** Opens a new login screen after a logout, and removes everything of the last user. */
  async startOver(): Promise<void> {
    this.overlays.abandonAll();
    this.unsent.startOver();
    this.views.startOver();
    this.loader.dismissLoader();
    await this.open('LoginPage', { afterLogout: true }, () => Infinity);
  }

  /** Starts the download of a screen that is likely to be next. */
  preload(name: ScreenName): void {
    this.preloads++;
    void endOf(this.screens[name]?.() ?? Promise.resolve()).then(() => this.preloads--);
  }

  /**
   * Notes the screen that was asked for last. While the login screen opens after a logout, taps on older
   * screens are ignored.
   */
  private want(request: string | undefined): void {
    if (![...this.opening].some((other) => other.startsWith('LoginPage'))) this.wanted = request;
  }

  /**
   * The position of the topmost screen of this name among the lowest `among` screens. The very lowest never
   * counts.
   */
  private async newest(name: ScreenName, among: number): Promise<number | undefined> {
    for (let index = among - 1; index > 0; index--)
      if ((await this.stack.getByIndex(index))?.element?.dataset['screen'] === name) return index;
    return undefined;
  }

  private async open(
    name: ScreenName,
    params: object,
    replacing?: (length: number) => number | Promise<number>,
    area?: AreaName,
  ): Promise<void> {
    const request = name + JSON.stringify(params);
    this.want(request);
    // Otherwise a second tap, while the screen is still on its way, would open it twice.
    if (this.opening.has(request)) return;
    this.opening.add(request);
    try {
      const view = await this.loadView(name);
      if (!view || this.wanted !== request) return;
      const viewIsReady = (element: HTMLElement) => {
        element.dataset['screen'] = name;
        this.areas.set(element, area ?? this.activePage());
        if (environment.automation) element.dataset['params'] = JSON.stringify(params);
        return Promise.resolve();
      };
      await this.inTurn(async (length) => {
        const removable = Math.min((await replacing?.(length)) ?? 0, length);
        await this.stack.push(view, params, { viewIsReady });
        if (removable === length) return void (await this.stack.removeIndex(0, length));
        // The user has already been asked whether to leave the topmost one.
        if (removable > 0) await this.stack.removeIndex(length - 1, 1);
        if (removable > 1) await this.thin(length - removable, removable - 1);
        const surplus = (await this.stack.getLength()) - KEPT.oldest - KEPT.newest;
        if (surplus > 0) await this.thin(KEPT.oldest, surplus);
      });
    } finally {
      this.opening.delete(request);
    }
  }

  /** Removes covered screens from the stack, except those with unsaved entries. Gives how many it removed. */
  private async thin(start: number, count: number): Promise<number> {
    let removed = 0;
    for (let index = start + count - 1; index >= start; index--) {
      const screen = this.views.viewOf((await this.stack.getByIndex(index))?.element);
      if (screen && this.unsaved.areIn(screen)) continue;
      await this.stack.removeIndex(index, 1);
      removed++;
    }
    return removed;
  }

  /** Changes the stack after all earlier changes, since each of them moves the positions of the screens. */
  private inTurn(move: (length: number) => Promise<void>): Promise<void> {
    return this.moves.take(async () => move(await this.stack.getLength()));
  }
}
