import { findLead } from '../../../backend/store/leads.ts';
import type { Deed, Intent, Stored } from './intent';
import { scope } from './scope';
import { NOBODY_CAN_HELP, type World } from './world';

interface Reply {
  status: number;
  text: string;
}

/** Milliseconds. If a read took longer, the app reads again before it sends the write that rests on it. */
export const FRESH = 3000;

/** A value as a text. The services write a missing value in several ways, which are all the same here. */
const plain = (value: unknown) => (value === 'null' ? '' : JSON.stringify(value ?? '').replaceAll('"', ''));

export const isSame = (one: unknown, other: unknown) => plain(one) === plain(other);

/** Whether a stored record has all these values. */
export const hasAll = (record: object | undefined, values: object) =>
  Object.entries(values).every(([name, value]) => isSame(Reflect.get(record ?? {}, name), value));

const entryOf = ({ device, lead, kind, wants }: Intent) => JSON.stringify([device, lead, kind, wants]);

/** The members that every save changes, and which are therefore not compared. */
const SIGNATURE = /^(UPDATION_DATE|LAST_UPDATE)/;

/** Why a write has ignored an earlier one: "app" if the app could have seen it, or why no client can. */
function causeOf(earlier: Stored, later: Stored): string {
  if (later.isLate) return NOBODY_CAN_HELP.late;
  if (earlier.at < later.sentAt - FRESH) return later.isSlow ? NOBODY_CAN_HELP.slow : 'app';
  if (earlier.device !== later.device) return NOBODY_CAN_HELP.together;
  return earlier.isLate ? NOBODY_CAN_HELP.late : 'app';
}

/** Compares all that is stored with what people read, and reports whatever doesn't fit. */
export class Witness {
  /** The values that people have last entered, by lead and member. */
  private readonly meant = new Map<string, { value: unknown; intent: Intent; stored: Stored }>();

  constructor(private readonly world: World) {}

  /** Watches what a request changes, and reports what it should not have changed. */
  async during(
    serve: () => Promise<Reply>,
    request: Pick<Stored, 'operation' | 'sentAt' | 'isLate' | 'isSlow'>,
  ): Promise<Reply> {
    const { device, intent, tap } = scope.getStore()!;
    const { clock, store, intents } = this.world;
    const before = { ...findLead(store, intent?.lead) };
    const reply = await serve();
    if (!intent) return reply;
    if (reply.status !== 200 || reply.text.includes('"SUCCESS":"0"')) {
      this.world.say(`${request.operation} is turned down by the service: ${reply.text.slice(0, 80)}`);
      return reply;
    }

    this.world.stored++;
    const stored: Stored = { ...request, at: clock.now, device, tap };
    intent.stored.push(stored);
    this.compare(stored, intent, before, { ...findLead(store, intent.lead) });
    for (const one of intents) if (one.lead === intent.lead) this.look(one, stored, intent);
    return reply;
  }

  /** Called when a person has filled in a form. Notes what is to be stored. */
  begin(device: string, lead: string, deed: Deed): Intent {
    const { intents, store } = this.world;
    const { kind, count, record } = deed;
    const wants = { ...deed.wants?.() };
    const before = { ...findLead(store, lead) };
    // A value that was already there doesn't count as entered.
    const entered = Object.entries(wants).filter(([name, value]) => !hasAll(before, { [name]: value }));
    const hasEntered = () => hasAll(findLead(store, lead), Object.fromEntries(entered));
    const isThere = deed.isThere ?? (count ? () => count() > 0 : hasEntered);
    const earlier = count?.() ?? 0;
    const intent: Intent = {
      no: intents.length + 1,
      device,
      lead,
      kind,
      record,
      wants,
      count,
      isThere,
      stored: [],
      isTold: false,
      agreed: 0,
      earlier,
      most: earlier,
    };
    intent.isPresent = intent.wasThere = isThere();
    intents.push(intent);
    return intent;
  }

  /** Checks what the person reads at the end of a tap that `began` then. */
  tell(intent: Intent, began: number, isSaved: boolean, text: string): void {
    const { no, kind } = intent;
    this.world.say(isSaved ? 'reads that it is SAVED' : `reads "${text}"`);
    if (isSaved) {
      intent.isTold = true;
      if (!this.wasStored(intent))
        this.world.accuse('lost', 'app', `#${no} ${kind} was told as saved, and never stored`);
      return;
    }
    const isUnclear = !text || /may have been saved/i.test(text);
    const { tap } = scope.getStore()!;
    const stored = intent.stored.find((one) => !one.isLate && (one.tap === tap || one.at < began));
    if (text && isUnclear) intent.isTold = true;
    if (!isUnclear && stored && !intent.isTold && intent.isThere())
      this.world.accuse(
        'denied',
        this.whyHidden(intent, stored),
        `#${no} ${kind} is stored, and was told as "${text}"`,
      );
  }

  /**
   * Whether this was stored. After a try without an answer, a person may enter the same again, and read that
   * the first try was stored. That counts too.
   */
  private wasStored(intent: Intent): boolean {
    const isSameEntry = (one: Intent) => Object.keys(one.wants).length && entryOf(one) === entryOf(intent);
    return this.world.intents.some((one) => one.wasThere && (one === intent || isSameEntry(one)));
  }

  /** Why a look can't find a stored record: a colleague has changed it, or a late try has stored it again. */
  private whyHidden({ record }: Intent, own: Stored): string {
    const ofRecord = this.world.intents.filter((one) => record && one.record === record);
    const writes = ofRecord.flatMap(({ stored }) => stored);
    if (writes.some(({ isLate }) => isLate)) return NOBODY_CAN_HELP.late;
    const isChanged = writes.some(({ device, at }) => device !== own.device && at >= own.at);
    return isChanged ? NOBODY_CAN_HELP.together : 'app';
  }

  /** Reports each value that a person had entered, and that this write has changed without meaning to. */
  private compare(stored: Stored, intent: Intent, before: object, after: object): void {
    const valueIn = (lead: object, name: string) => Reflect.get(lead, name) as unknown;
    const changed = Object.keys({ ...before, ...after }).filter(
      (name) => !SIGNATURE.test(name) && !isSame(valueIn(before, name), valueIn(after, name)),
    );
    const changes = changed.map(
      (name) => `${name} ${plain(valueIn(before, name))} → ${plain(valueIn(after, name))}`,
    );
    this.world.say(`STORED ${stored.operation}${stored.isLate ? ' LATE' : ''}: ${changes.join(', ')}`);

    for (const [nth, name] of changed.entries()) {
      const key = `${intent.lead} ${name}`;
      const earlier = this.meant.get(key);
      if (name in intent.wants) this.meant.set(key, { value: valueIn(after, name), intent, stored });
      else this.meant.delete(key);
      if (name in intent.wants || !earlier || !isSame(earlier.value, valueIn(before, name))) continue;
      const told = earlier.intent.isTold ? 'told' : 'not told';
      const text = `${changes[nth]}: it was that of #${earlier.intent.no} (${told}), by #${intent.no} ${intent.kind}`;
      this.world.accuse('undone', causeOf(earlier.stored, stored), text);
    }
  }

  /** Reports a record that a step about another record has removed, or that has been stored twice. */
  private look(one: Intent, stored: Stored, by: Intent): void {
    const isThere = one.isThere();
    if (one.isPresent && !isThere && one.appeared && one.record && one.record !== by.record) {
      const text = `${one.record} of #${one.no} by #${by.no} ${by.kind}`;
      this.world.accuse('undone', causeOf(one.appeared, stored), text);
    }
    if (isThere && !one.isPresent) one.appeared = stored;
    one.isPresent = isThere;
    one.wasThere ||= isThere;

    const count = one.count?.() ?? 0;
    if (one === by && count > one.most) {
      const { intents } = this.world;
      const ofItsKind = intents.filter(({ kind, lead }) => kind === one.kind && lead === one.lead);
      // Deeds that name their record, such as a note, may want a second one with the same entries.
      const wanted = ofItsKind.filter(({ record }) => record && record === one.record).length || 1;
      const earlier = ofItsKind.flatMap((other) => other.stored).filter((other) => other !== stored);
      const latest = earlier.sort((a, b) => b.at - a.at)[0];
      const isLate = earlier.some((other) => other.isLate);
      const cause = isLate ? NOBODY_CAN_HELP.late : latest ? causeOf(latest, stored) : 'app';
      const text = `${one.kind} of #${one.no} exists ${count} times`;
      if (count > Math.max(wanted, one.earlier) + one.agreed) this.world.accuse('doubled', cause, text);
    }
    one.most = Math.max(count, one.most);
  }
}
