import { deedOn } from './deeds/deeds';
import type { Device } from './device';
import type { Deed, Intent } from './intent';
import { Luck } from './luck';
import { LeadScreen, type Screen, SiteScreen } from './screens';
import type { Witness } from './witness';

const TIME_OUT = 65_000;
const EVERY = 45_000;

interface Outcome {
  /** Whether the step is saved, or the person has said no to a question. */
  isDone: boolean;
}

/** One person's day: visits to leads, with some steps in each. */
export class Person {
  constructor(
    readonly device: Device,
    readonly witness: Witness,
    private readonly leads: readonly string[],
  ) {}

  async work(): Promise<void> {
    const { device } = this;
    const { clock, settings } = device.world;
    const start = clock.now;
    await device.signIn();
    for (let nth = 1; nth <= settings.visits; nth++) {
      const name = `visit ${device.name} ${nth}`;
      const luck = new Luck(settings.seed, name);
      // Each visit has a fixed time, which stays the same if an earlier visit is left out.
      await clock.sleep(start + nth * EVERY + luck.below(EVERY) - clock.now);
      if (device.world.happens(name)) await device.as({}, () => this.visit(name, luck));
    }
  }

  async open(leadId: string): Promise<Screen> {
    const { device } = this;
    const screen = new (device.build === 'admin' ? SiteScreen : LeadScreen)(device, leadId);
    await Promise.race([screen.load(), device.world.clock.sleep(TIME_OUT)]);
    return screen;
  }

  private async visit(name: string, luck: Luck): Promise<void> {
    const { device } = this;
    const { badness } = device.world.settings;
    if (luck.isLikely(0.06 * badness)) device.signOutAndIn();
    if (luck.isLikely(0.1 * badness)) device.loseNetworkFor(luck.below(40_000));

    let screen: Screen | undefined = await this.open(luck.pick(this.leads));
    for (let step = 1 + luck.below(3); step > 0 && screen; step--) {
      const errand = `${name}.${step}`;
      if (device.world.happens(errand)) screen = await new Errand(this, errand).run(screen);
    }
    screen?.leave();
  }
}

/** One step, from the first entry to the last tap. */
class Errand {
  private readonly luck: Luck;
  private screen!: Screen;
  private deed!: Deed;
  private intent!: Intent;
  /** The number of the tap after which the person has corrected the entries. 0 before that. */
  private correction = 0;

  constructor(
    private readonly person: Person,
    private readonly name: string,
  ) {
    this.luck = new Luck(person.device.world.settings.seed, name);
  }

  /** Gives the screen on which the person goes on, if any. */
  async run(screen: Screen): Promise<Screen | undefined> {
    const { clock } = this.person.device.world;
    const { luck } = this;
    this.screen = screen;
    const place = this.place();
    const deed = this.fillIn(this.correction);
    if (!deed) return screen;
    this.want(deed);
    await clock.sleep(2000 + luck.below(40_000));

    for (let tap = 1; tap <= 4 && this.place() === place; tap++) {
      // While the form stood open, it may have taken in what others have stored.
      if (JSON.stringify(this.deed.wants?.() ?? {}) !== JSON.stringify(this.intent.wants))
        this.want(this.deed);
      const patience = luck.isLikely(0.75) ? 400_000 : luck.below(50_000);
      const outcome = await Promise.race([this.tap(tap), clock.sleep(patience)]);
      if (!outcome) {
        if (await this.comeBack()) continue;
        return undefined;
      }
      if (outcome.isDone || luck.isLikely(0.2)) break;
      await clock.sleep(luck.below(30_000));
      if (!this.deed.isCorrected || luck.isLikely(0.7)) continue;
      await clock.sleep(2000);
      const corrected = this.fillIn((this.correction = tap));
      if (corrected?.kind !== this.deed.kind) break;
      this.want(corrected);
    }
    return this.screen;
  }

  /**
   * The lead's stage and holder, as the screen shows them. Nothing once the lead has moved on, as it is
   * read-only then.
   */
  private place(): string | undefined {
    const lead = this.screen.lead();
    return lead && !this.screen.hasMoved() ? `${lead.CURRENT_STAGE} ${lead.OWNER_GROUP}` : undefined;
  }

  /** Fills in the form. Each correction changes some of the values. */
  private fillIn(correction: number): Deed | undefined {
    const { seed } = this.person.device.world.settings;
    if (!this.place()) return undefined;
    const first = new Luck(seed, this.name, 'values');
    const values = correction ? first.correctedBy(new Luck(seed, this.name, correction)) : first;
    return deedOn(this.screen, new Luck(seed, this.name, 'deed'), values);
  }

  private want(deed: Deed): void {
    const { device, witness } = this.person;
    this.deed = deed;
    this.intent = witness.begin(device.name, this.screen.leadId, deed);
    device.as({ intent: this.intent }, () => device.world.say(`wants ${deed.kind} on ${this.intent.lead}`));
  }

  private tap(nth: number): Promise<Outcome> {
    const { device, witness } = this.person;
    const { screen, deed, intent } = this;
    const tap = `${this.name}.${nth}`;
    device.underWay.add(tap);
    return device.as({ intent, tap }, async () => {
      const { logouts } = device;
      const began = device.world.clock.now;
      device.world.say(`taps: ${JSON.stringify(intent.wants)}`);
      const hasEnded = await screen.submit(deed.step());
      const isSaved = hasEnded && !device.readAfter(tap).includes('was not saved');
      const isDone = isSaved || device.declined.has(tap);
      if (logouts !== device.logouts) return { isDone };
      device.underWay.delete(tap);
      witness.tell(intent, began, isSaved, device.readAfter(tap));
      if (isSaved) deed.done?.();
      return { isDone };
    });
  }

  /** The person has lost patience, and leaves the screen. Half of the people soon fill in the same again. */
  private async comeBack(): Promise<boolean> {
    const { device } = this.person;
    device.world.say('loses patience, and leaves the screen');
    this.screen.leave();
    if (this.luck.isLikely(0.5)) return false;
    this.screen = await this.person.open(this.intent.lead);
    const again = this.fillIn(this.correction);
    if (again?.kind !== this.deed.kind) {
      this.screen.leave();
      return false;
    }
    device.world.say('fills it in again');
    if (again.isNewEachTime) this.intent.agreed++;
    if (again.record && again.record === this.deed.record) this.deed = again;
    else this.want(again);
    return true;
  }
}
