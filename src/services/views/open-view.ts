import { Injectable, signal } from '@angular/core';
import { type Held, isAbsent, textOf } from '../values/held';

/** The members of a site that a message needs to name it. */
export interface NamedSite {
  SITE_ID?: Held;
  CUSTOMER_NAME?: Held;
  SQ_NAME?: Held;
}

/** A step of several writes. */
interface StepOfParts {
  isHalfDone(): boolean;
}

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;
const isSite = (value: object): value is NamedSite => 'SITE_ID' in value;

/** Finds the site for which a view was opened among its parameters. Some hold only the site's number. */
export function siteAmong(params: object): NamedSite | undefined {
  const given = Object.values(params).filter(isRecord);
  const within = given.flatMap((value): unknown[] => Object.values(value)).filter(isRecord);
  const { leadId, siteId } = params as { leadId?: Held; siteId?: Held };
  const SITE_ID = leadId ?? siteId;
  return [...given, ...within].find(isSite) ?? (isAbsent(SITE_ID) ? undefined : { SITE_ID });
}

/**
 * A screen, an overlay, or one row of a list: it knows its site, and whether the user has left it.
 * Everything inside a view injects this, so that questions and messages know where they belong. What is in no
 * view, such as the side menu, gets one that is never left.
 */
@Injectable({ providedIn: 'root' })
export class OpenView {
  private readonly away = signal(false);

  private beneath?: OpenView;
  private ownSite = (): NamedSite | undefined => undefined;
  private siteHasMoved = () => false;
  private lastStep?: StepOfParts;

  /**
   * In the administrator build: true once a step was turned down because the site has moved on. What is typed here no
   * longer counts as unsaved then.
   */
  readonly isOver = signal(false);

  /**
   * Makes the view of a screen, an overlay or a row from its parameters. For an overlay or a row, `beneath`
   * is the view in which it was opened.
   */
  static of(params: object = {}, beneath?: OpenView): OpenView {
    const view = new OpenView();
    const given = siteAmong(params);
    view.setSite(() => given);
    view.beneath = beneath;
    return view;
  }

  /** Sets what `site()` gives, for a screen that reads its site by itself. */
  setSite(site: () => NamedSite | undefined): void {
    this.ownSite = site;
  }

  /** Sets what `hasMoved()` gives, for code that hears when a write moves the site on. */
  setHasMoved(hasMoved: () => boolean): void {
    this.siteHasMoved = hasMoved;
  }

  setLastStep(step: StepOfParts): void {
    this.lastStep = step;
  }

  site(): NamedSite | undefined {
    return this.ownSite() ?? this.beneath?.site();
  }

  /** Whether the site has moved on since this view showed it: to another stage or person, or it is lost. */
  hasMoved(): boolean {
    return this.siteHasMoved();
  }

  /** Whether the last step of this view stopped halfway: some of its writes are stored, and others aren't. */
  isHalfDone(): boolean {
    return !!this.lastStep?.isHalfDone();
  }

  /** Whether the user has closed this view, or gone on to another screen. Then it asks nothing more. */
  isLeft(): boolean {
    return this.away() || !!this.beneath?.isLeft();
  }

  /** Whether the screen of this view is covered or closed. Unlike in `isLeft`, a closed overlay doesn't count. */
  isElsewhere(): boolean {
    return this.beneath ? this.beneath.isElsewhere() : this.away();
  }

  entered(): void {
    this.isOver.set(false);
    this.away.set(false);
  }

  left(): void {
    this.away.set(true);
  }
}

export function siteName({ SITE_ID, CUSTOMER_NAME, SQ_NAME }: NamedSite): string {
  const name = textOf(CUSTOMER_NAME) || textOf(SQ_NAME);
  return name ? `${name} (${textOf(SITE_ID)})` : `Site ${textOf(SITE_ID)}`;
}
