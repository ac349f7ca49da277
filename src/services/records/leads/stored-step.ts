import { holds, isAlike, type Known, valueIn } from '../../requests/reader';
import { readDate } from '../../values/dates';
import { isAbsent } from '../../values/held';
import { CANT_TELL, type Found } from '../../writes/writes';

/** What the service gives back under another name than it takes. */
const GIVEN_BACK_AS: Readonly<Record<string, string>> = {
  CUST_STORE_VISIT_DATE: 'CUSTOMER_STORE_VISIT_DATE_FORMATED',
  CUST_CALLING_DATE: 'CUSTOMER_CALLING_DATE_FORMATED',
  ISM_DATE: 'ISM_DATE_FORMATED',
  TARGET_SLA_REMARKS: 'TARGET_SLA_REASON',
};

/** What the service need not give back. */
const UNTOLD = ['LAST_UPDATED_BY', 'DC_REFERBACK_REMARKS', 'HO_TECH_REJECTED_REASON', 'OL_REJECTED_REASON'];

/** By these a step is known. Whoever saves the lead next leaves others. */
const SIGNATURE = ['LAST_UPDATE_ACTIVITY', 'LAST_UPDATED_BY'];

/** The members of an update that the reader knows and that differ from the lead. A dealer's code only says who sends it. */
const changesIn = ({ fields }: Known, update: object, before: object): [name: string, value: unknown][] =>
  Object.entries(update)
    .map(([name, value]): [string, unknown] => [GIVEN_BACK_AS[name] ?? name, value])
    .filter(([name]) => name in fields && name !== 'AGENT_CODE')
    .filter(
      ([name, value]) => SIGNATURE.includes(name) || !isAlike(fields[name], value, valueIn(before, name)),
    );

/** What somebody changes with a step. Once a colleague has changed a value, to set it again is another step. */
export function changeBy(reader: Known, update: object, seen: object) {
  const to = changesIn(reader, update, seen);
  const from = to.flatMap(([name]) => (SIGNATURE.includes(name) ? [] : [[name, valueIn(seen, name)]]));
  // What isn't given back can't be found, but still tells a corrected entry from a second try.
  const unread = Object.entries(update).filter(([name]) => !(name in reader.fields));
  return { from: Object.fromEntries(from) as object, to: Object.fromEntries([...to, ...unread]) as object };
}

/**
 * Whether a step is stored: since the read `before` it, there has been a moment at which the lead had all that the step
 * leaves. That is `now`, or after one of the steps that the `history` has since then, if others have changed it again.
 * It can't tell where the history is needed, and lacks that.
 */
export async function isStepStored(
  reader: Known,
  update: object,
  before: object,
  now: object,
  history: () => Promise<readonly object[]>,
): Promise<Found> {
  const changes = changesIn(reader, update, before).filter(
    ([name]) => !UNTOLD.includes(name) || !isAbsent(valueIn(now, name)),
  );
  if (!changes.length) return true;
  // The service keeps some of what a step empties.
  const isEmptied = ([name, value]: [string, unknown]) => !SIGNATURE.includes(name) && isAbsent(value);
  const emptied = Object.fromEntries(changes.filter(isEmptied));
  const left = Object.fromEntries(changes.filter((change) => !isEmptied(change)));
  // After two saves in a row, the first has left the same activity and name: only a newer step proves the second.
  const wasLeftBefore = holds(reader, before, left);
  if (holds(reader, now, wasLeftBefore ? emptied : left)) return true;

  const stampOf = (one: object) => readDate(valueIn(one, 'UPDATION_DATE') as string)?.getTime();
  const [read, latest] = [stampOf(before), stampOf(now)];
  if (!read || !latest) {
    // Without stamps there is only the lead itself, on which somebody else's step may stand by now.
    const values = Object.keys(left).filter((name) => !SIGNATURE.includes(name));
    return wasLeftBefore ? CANT_TELL : holds(reader, now, left, values);
  }
  if (latest <= read) return false;
  const steps = await history().catch(() => []);
  const newer = steps.filter((step) => (stampOf(step) ?? 0) > read);
  // Somebody has saved, so a history without a newer step lacks some.
  if (!newer.length) return CANT_TELL;
  const sinceRead = wasLeftBefore ? newer : steps.filter((step) => (stampOf(step) ?? 0) >= read);
  if (sinceRead.some((step) => holds(reader, step, left))) return true;
  // A history may name no more of a step than its activity.
  const given = (step: object) => Object.keys(left).filter((name) => !isAbsent(valueIn(step, name)));
  return newer.some((step) => holds(reader, step, left, given(step))) && CANT_TELL;
}
