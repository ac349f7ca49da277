import type { LeadInfo, Stage } from './lead';

type StagedLead = Pick<LeadInfo, 'CURRENT_STAGE' | 'INSTALLATION_PHASE'>;

const STAGE_BADGES = new Map<Stage, string>([
  ['LEAD_CREATION', 'Lead Capture'],
  ['SITE_VISIT', 'Site Visit'],
  ['DESIGN', 'Design'],
  ['BOOK_KITCHEN', 'Book Kitchen'],
  ['D&O_APPROVAL', 'D&O Approval'],
  ['HO_TECH_CHECK', 'Ho Tech Check'],
  ['ORDER_LOGGING', 'Order Logging'],
  ['ORDER_LOG', 'Manufacturing'],
  ['DISPATCH', 'Dispatch'],
  ['SITE_CLOSURE', 'Site Closure'],
  ['CLOSED', 'Closed'],
  ['IN_SERVICE', 'Service'],
  ['CLOSED_SERVICE', 'Service Closed'],
]);

/** An installation starts with an empty phase. A row without the field doesn't say which phase it is in. */
const PHASE_BADGES = new Map([
  ['', 'Installation Phase 1'],
  ['INSTALLATION_PHASE_1', 'Installation Phase 1'],
  ['INSTALLATION_PHASE_2', 'Installation Phase 2'],
]);

/** The text of a lead's stage badge; empty where it has none, or its stage is not among those given. */
export function stageBadge(lead: StagedLead, stages?: readonly Stage[]): string {
  const { CURRENT_STAGE: stage, INSTALLATION_PHASE: phase } = lead;
  if (stages && !stages.includes(stage)) return '';
  if (stage !== 'INSTALLATION') return STAGE_BADGES.get(stage) ?? '';
  return ('INSTALLATION_PHASE' in lead && PHASE_BADGES.get(phase ?? '')) || '';
}

export function stagesExcept(...left: Stage[]): Stage[] {
  return [...STAGE_BADGES.keys(), 'INSTALLATION' as const].filter((stage) => !left.includes(stage));
}

/** The name of a stage, where there is no lead that tells its phase. */
export const stageName = (stage: Stage) =>
  stage === 'INSTALLATION' ? 'Installation' : (STAGE_BADGES.get(stage) ?? '');
