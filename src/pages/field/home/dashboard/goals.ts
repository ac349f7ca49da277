import { id, optional, record, text, type ValueOf } from '@services/requests/reader';
import { rupees } from '@services/values/amounts';
import { textOf } from '@services/values/held';

/** A goal or a KPI, with its values as the service has written them. */
export const goal = record({
  Lable_Name: text,
  Count: optional(id),
  Amount: optional(id),
  Ratio: optional(id),
});

type Goal = ValueOf<typeof goal>;

/** The lines below a goal's title; the first is its figure. */
export type GoalLines = (goal: Goal) => string[];

const FINALIZATION_RATIO = 'YTD FINALIZATION RATIO';
const SITES_CLOSED = 'MONTHLY SITE CLOSED';

/** Some goals have no `Ratio`. Their ratio then stands in `Count`. */
export const designerGoal: GoalLines = ({ Lable_Name, Count, Amount, Ratio }) =>
  Lable_Name === FINALIZATION_RATIO
    ? [`${textOf(Ratio) || textOf(Count) || 0} %`]
    : [`${Count || 0} UNITS`, rupees(Amount || 0)];

export const dnoGoal: GoalLines = (line) =>
  line.Lable_Name === SITES_CLOSED ? [`${line.Count || 0} SITES`] : designerGoal(line);

export const supervisorKpi: GoalLines = ({ Lable_Name, Ratio }) => [
  Lable_Name === SITES_CLOSED ? `${Ratio || 0}` : `${Ratio || 0} %`,
];
