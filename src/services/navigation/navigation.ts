import { inject, Injectable, InjectionToken, signal } from '@angular/core';
import { AppEvents } from '../events/app-events';
import { Toasts } from '../feedback/toasts';
import { loadView, type ParamsOf, type ViewLoader } from './views';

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

type Arguments<Name extends ScreenName> =
  object extends ScreenParams<Name> ? [params?: ScreenParams<Name>] : [params: ScreenParams<Name>];

type Stack = Pick<HTMLIonNavElement, 'push' | 'pop' | 'removeIndex' | 'getLength'>;

/** The one stack of screens. Screens open each other by name, and each is its own download. */
@Injectable({ providedIn: 'root' })
export class Navigation {
  private readonly screens = inject(SCREENS);
  private readonly events = inject(AppEvents);
  private readonly toasts = inject(Toasts);
  private readonly opening = new Set<string>();
  private stack!: Stack;

  /** The side-menu entry shown as current; a dealer switch opens it anew. */
  readonly activePage = signal<AreaName | undefined>(undefined);
  /** The screen on top of the stack. */
  readonly showing = signal<{ name: ScreenName; element: HTMLElement } | undefined>(undefined);

  attach(stack: Stack & HTMLElement): void {
    this.stack = stack;
    const note = ({ target }: Event) => {
      const element = target as HTMLElement;
      if (element.dataset['screen'])
        this.showing.set({ name: element.dataset['screen'] as ScreenName, element });
    };
    stack.addEventListener('ionViewWillEnter', note, { capture: true });
  }

  async push<Name extends ScreenName>(name: Name, ...[params]: Arguments<Name>): Promise<void> {
    await this.open(name, params ?? {});
  }

  /** Opens an area of the side menu and marks it as the current one. */
  async openArea(name: AreaName): Promise<void> {
    this.activePage.set(name);
    await this.open(name, {});
  }

  /** After a step that has changed the counters: goes on to the list where the lead now is. */
  moveOnTo(list: AreaName): Promise<void> {
    this.events.refreshMenuCounter();
    return this.openArea(list);
  }

  /** Takes screens off the stack, but never the last one. */
  async pop(count = 1): Promise<void> {
    const length = await this.stack.getLength();
    const removable = Math.min(count, length - 1);
    if (removable > 0) await this.stack.removeIndex(length - removable, removable);
  }

  /** Takes screens off the stack and puts a fresh one in their place. */
  async replace<Name extends ScreenName>(
    count: number,
    name: Name,
    ...[params]: Arguments<Name>
  ): Promise<void> {
    const length = await this.stack.getLength();
    const removable = Math.min(count, length);
    if ((await this.open(name, params ?? {})) && removable > 0) {
      await this.stack.removeIndex(length - removable, removable, { animated: false });
    }
  }

  /** After a logout: a new login screen, with nothing of the last user left below it. */
  async startOver(): Promise<void> {
    this.activePage.set(undefined);
    await this.replace(Infinity, 'LoginPage', { afterLogout: true });
  }

  /** Starts the download of a screen that is likely to be next. */
  preload(name: ScreenName): void {
    this.screens[name]?.().catch(() => undefined);
  }

  private async open(name: ScreenName, params: object): Promise<boolean> {
    // A second tap while the screen is still on its way would open it twice.
    const request = name + JSON.stringify(params);
    if (this.opening.has(request)) return false;
    this.opening.add(request);
    try {
      const { component, inputs } = await loadView(this.screens[name], params).catch((failure: unknown) => {
        this.toasts.showToast('This screen could not be loaded. Please check your connection.');
        throw failure;
      });
      const viewIsReady = (element: HTMLElement) => Promise.resolve((element.dataset['screen'] = name));
      return await this.stack.push(component, inputs, { viewIsReady });
    } finally {
      this.opening.delete(request);
    }
  }
}
