import { Injectable, signal } from '@angular/core';
import { type Held, isAbsent, textOf } from '../values/held';

/** What a message needs of a site, to name it. */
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

/** The site that a view was opened for is one of its parameters, or part of one. Some know only its number. */
export function siteAmong(params: object): NamedSite | undefined {
  const given = Object.values(params).filter(isRecord);
  const within = given.flatMap((value): unknown[] => Object.values(value)).filter(isRecord);
  const { leadId, siteId } = params as { leadId?: Held; siteId?: Held };
  const SITE_ID = leadId ?? siteId;
  return [...given, ...within].find(isSite) ?? (isAbsent(SITE_ID) ? undefined : { SITE_ID });
}

/**
 * Whatever asks questions and says something: a screen, an overlay, or one row of a list. All that belongs to one injects
 * it, and what belongs to none, such as the side menu, gets one that is never left.
 */
@Injectable({ providedIn: 'root' })
export class OpenView {
  private readonly away = signal(false);

  private beneath?: OpenView;
  private ownSite = (): NamedSite | undefined => undefined;
  private siteHasMoved = () => false;
  private lastStep?: StepOfParts;

  /** A step of it was turned down, as its site has moved on. What is typed there can't be saved any more. */
  readonly isOver = signal(false);

  /** What is `beneath` an overlay or a row is the view that it was opened in. */
  static of(params: object = {}, beneath?: OpenView): OpenView {
    const view = new OpenView();
    const given = siteAmong(params);
    view.showsSite(() => given);
    view.beneath = beneath;
    return view;
  }

  /** A screen that reads its site by itself says so. */
  showsSite(site: () => NamedSite | undefined): void {
    this.ownSite = site;
  }

  /** Whoever hears when a write takes the site elsewhere says so. */
  movesWith(hasMoved: () => boolean): void {
    this.siteHasMoved = hasMoved;
  }

  sends(step: StepOfParts): void {
    this.lastStep = step;
  }

  site(): NamedSite | undefined {
    return this.ownSite() ?? this.beneath?.site();
  }

  /** Whether a write has taken its site elsewhere. */
  hasMoved(): boolean {
    return this.siteHasMoved();
  }

  /** Whether a part of its last step is stored, and the rest isn't. */
  isHalfDone(): boolean {
    return !!this.lastStep?.isHalfDone();
  }

  /** Whether the person has closed it, or gone on to another screen. It asks nothing more then. */
  isLeft(): boolean {
    return this.away() || !!this.beneath?.isLeft();
  }

  /** Whether another screen is on top. */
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
