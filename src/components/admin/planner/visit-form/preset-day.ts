import { today } from '@services/values/dates';
import { untilChanged } from '@services/values/until-changed';

/**
 * The day that a planner passes to a form. If that is today and the form stays open overnight, it becomes the
 * new day, unless the user has changed it.
 */
export function presetDay(passed: () => readonly { DATE: string }[]) {
  const openedOn = today();
  return untilChanged(() => {
    const day = passed()[0]?.DATE ?? '';
    return day === openedOn ? today() : day;
  });
}
