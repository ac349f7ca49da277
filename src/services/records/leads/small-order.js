/** A small order is spared most of what a stage asks for. The saved project type counts, not a chosen one. */
export const isProjectTypeSmall = (lead) => lead?.PROJECT_TYPE?.toLowerCase() === 'small order';
