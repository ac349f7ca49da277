import { holds, isAlike, type Known, valueIn } from '../../requests/reader';
import { readDate } from '../../values/dates';
import { isAbsent } from '../../values/held';
import { CANT_TELL, type Found } from '../../writes/writes';

/** The members that the service gives back under another name than it takes. */
const GIVEN_BACK_AS: Readonly<Record<string, string>> = {
  CUST_STORE_VISIT_DATE: 'CUSTOMER_STORE_VISIT_DATE_FORMATED',
  CUST_CALLING_DATE: 'CUSTOMER_CALLING_DATE_FORMATED',
  ISM_DATE: 'ISM_DATE_FORMATED',
  TARGET_SLA_REMARKS: 'TARGET_SLA_REASON',
};

/** The members that the service doesn't always give back. */
const UNTOLD = ['LAST_UPDATED_BY', 'DC_REFERBACK_REMARKS', 'HO_TECH_REJECTED_REASON', 'OL_REJECTED_REASON'];

/** The members that tell which step was the last on a lead, and whose it was. Each step replaces them. */
const SIGNATURE = ['LAST_UPDATE_ACTIVITY', 'LAST_UPDATED_BY'];

/**
 * The members that an update changes on a lead, as far as the reader knows them. `AGENT_CODE` doesn't count,
 * since it only tells who sends the update.
 */
const changesIn = ({ fields }: Known, update: object, before: object): [name: string, value: unknown][] =>
  Object.entries(update)
    .map(([name, value]): [string, unknown] => [GIVEN_BACK_AS[name] ?? name, value])
    .filter(([name]) => name in fields && name !== 'AGENT_CODE')
    .filter(
      ([name, value]) => SIGNATURE.includes(name) || !isAlike(fields[name], value, valueIn(before, name)),
    );

/**
 * What the user changes with a step, by which a second try is recognized. The old values belong to it: once
 * a colleague has changed one, setting it again is another change.
 */
export function changeBy(reader: Known, update: object, seen: object) {
  const to = changesIn(reader, update, seen);
  const from = to.flatMap(([name]) => (SIGNATURE.includes(name) ? [] : [[name, valueIn(seen, name)]]));
  // Members that are never given back can't be looked for, but they tell a correction from a second try.
  const unread = Object.entries(update).filter(([name]) => !(name in reader.fields));
  return { from: Object.fromEntries(from) as object, to: Object.fromEntries([...to, ...unread]) as object };
}

/**
 * Whether a step is stored, that is, whether the lead has had all its values at some time since it was read
 * `before`. That can be `now` or, if others have changed the lead again, after one of the later steps in its
 * `history`. Gives `CANT_TELL` when the history is needed, but incomplete.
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
  // The service keeps some values that a step has emptied. So these count only if nothing else has changed.
  const isEmptied = ([name, value]: [string, unknown]) => !SIGNATURE.includes(name) && isAbsent(value);
  const emptied = Object.fromEntries(changes.filter(isEmptied));
  const left = Object.fromEntries(changes.filter((change) => !isEmptied(change)));
  // If the same user saves twice in a row, both steps leave the same activity and name. Then only a newer
  // step proves that the second save is stored.
  const wasLeftBefore = holds(reader, before, left);
  if (holds(reader, now, wasLeftBefore ? emptied : left)) return true;

  const stampOf = (one: object) => readDate(valueIn(one, 'UPDATION_DATE') as string)?.getTime();
  const [read, latest] = [stampOf(before), stampOf(now)];
  if (!read || !latest) {
    // Without time stamps, only the lead itself can tell. Its last step can be a colleague's by now, so only
    // the other values are compared.
    const values = Object.keys(left).filter((name) => !SIGNATURE.includes(name));
    return wasLeftBefore ? CANT_TELL : holds(reader, now, left, values);
  }
  if (latest <= read) return false;
  const steps = await history().catch(() => []);
  const newer = steps.filter((step) => (stampOf(step) ?? 0) > read);
  // The lead was saved after it was read, so a history without a newer step is incomplete.
  if (!newer.length) return CANT_TELL;
  const sinceRead = wasLeftBefore ? newer : steps.filter((step) => (stampOf(step) ?? 0) >= read);
  if (sinceRead.some((step) => holds(reader, step, left))) return true;
  // The history may lack some of a step's members. If the others fit, nobody can tell.
  const given = (step: object) => Object.keys(left).filter((name) => !isAbsent(valueIn(step, name)));
  return newer.some((step) => holds(reader, step, left, given(step))) && CANT_TELL;
}
