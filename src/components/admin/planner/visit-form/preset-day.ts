import { today } from '@services/values/dates';
import { untilChanged } from '@services/values/until-changed';

/** The day that a planner hands over. Where that is the present day, it goes on with the days until somebody changes it. */
export function presetDay(passed: () => readonly { DATE: string }[]) {
  const openedOn = today();
  return untilChanged(() => {
    const day = passed()[0]?.DATE ?? '';
    return day === openedOn ? today() : day;
  });
}
