const NOT_ASKED = {
  /** Whether a request is open. */
  HO_TECHCHECK_REQUEST: false,
  HO_TECHCHECK_REQUEST_APPROVED: false,
  HO_TECHCHECK_REQUEST_REJECTED: false,
  BY_PASS_HO_TECH_CHECKFlag: false,
  QueryRaisedFlag: false,
  /** The result of the last step, as people read it. */
  techCheckValidation: '',
};

/** The state of a booking's technical check at the head office. */
export type TechCheck = typeof NOT_ASKED;

const EFFECTS: Record<string, Partial<TechCheck>> = {
  BY_PASS_HO_TECH_CHECK: {
    BY_PASS_HO_TECH_CHECKFlag: true,
    techCheckValidation: 'Bypass HO Tech Check Done',
  },
  HO_TECHCHECK_REQUEST: {
    HO_TECHCHECK_REQUEST: true,
    techCheckValidation: 'HO Tech Check Requested',
  },
  HO_TECHCHECK_REQUEST_APPROVED: {
    HO_TECHCHECK_REQUEST_APPROVED: true,
    HO_TECHCHECK_REQUEST: false,
    techCheckValidation: 'HO Tech Check Done',
  },
  HO_TECHCHECK_REQUEST_REJECTED: {
    HO_TECHCHECK_REQUEST_REJECTED: true,
    HO_TECHCHECK_REQUEST: false,
    techCheckValidation: 'HO Tech Check Rejected',
  },
  QUERIES: { QueryRaisedFlag: true, techCheckValidation: 'HO Tech Team Raised Query' },
};

function afterStep(check: TechCheck, activity: string): TechCheck {
  const isOver = check.HO_TECHCHECK_REQUEST_APPROVED && check.HO_TECHCHECK_REQUEST_REJECTED;
  return activity === 'QUERIES' && isOver ? check : { ...check, ...EFFECTS[activity] };
}

/** Works out the state of the tech check from the steps of the booking stage, oldest first. */
export const techCheckAfter = (steps: readonly { LAST_UPDATE_ACTIVITY?: string | null }[]): TechCheck =>
  steps.reduce((check, step) => afterStep(check, step.LAST_UPDATE_ACTIVITY ?? ''), NOT_ASKED);
