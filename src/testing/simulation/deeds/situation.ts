import type { ProviderToken } from '@angular/core';
import { findLead } from '../../../../backend/store/leads.ts';
import type { Deed } from '../intent';
import type { Luck } from '../luck';
import type { LeadScreen, Screen } from '../screens';

/** A person in front of a lead: what a deed needs to know of both, and the services that it uses. */
export class Situation<Seen extends Screen = LeadScreen> {
  readonly lead: NonNullable<ReturnType<Seen['lead']>>;
  readonly siteId: string;
  readonly userId: string;
  readonly store;

  constructor(
    readonly screen: Seen,
    readonly luck: Luck,
  ) {
    this.lead = screen.lead() as typeof this.lead;
    this.siteId = screen.leadId;
    this.userId = screen.device.user.USERNAME;
    this.store = screen.device.world.store;
  }

  get = <Service>(service: ProviderToken<Service>): Service => this.screen.device.get(service);

  /** The lead as the screen shows it when the person taps. */
  now = (): typeof this.lead => this.screen.lead() as typeof this.lead;

  /** The lead as the service has it. */
  stored = () => findLead(this.store, this.siteId);

  /**
   * How many writes of an operation were stored by steps of this kind on the lead. Used where the service has
   * no records to count.
   */
  written(kind: string, operation: string): number {
    return this.screen.device.world.intents
      .filter((intent) => intent.kind === kind && intent.lead === this.siteId)
      .flatMap(({ stored }) => stored)
      .filter((write) => write.operation === operation).length;
  }

  /** What people type: on some days everybody picks from three values. */
  texts(name: string): string[] {
    const { fewValues } = this.screen.device.world.settings;
    return fewValues ? [1, 2, 3].map((one) => `${name} ${one}`) : [`${name} ${this.luck.number()}`];
  }

  text(name: string): string {
    return this.luck.pick(this.texts(name));
  }

  amount(): string {
    const { fewValues } = this.screen.device.world.settings;
    return String(fewValues ? 90_000 + this.luck.below(3) : this.luck.number());
  }

  days(): string[] {
    return [this.luck.day(), this.luck.day()];
  }
}

/** When something can be done, and by whom. */
export interface Occasion<Seen extends Screen = LeadScreen> {
  /** Makes the deed. Gives nothing if there is nothing to do now. */
  deed: (at: Situation<Seen>) => Deed | undefined;
  /** The stages in which it can be done: all unless given. */
  stages?: readonly string[];
  /** The owner group that has to hold the lead: any unless given. */
  owner?: string;
  /** The designations that can do it: all unless given. */
  by?: readonly string[];
  /** How likely it is in comparison with others: 1 unless given. */
  often?: number;
}

export const DESIGNERS_TURN = { by: ['DESIGNER'], owner: 'DESIGNER' } as const;
