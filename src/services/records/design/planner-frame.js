/** The planner's setup for a design that it proposes itself. */
export function autoProposalData(size, layout, furnitureStyle) {
    return {
        styleVersion: 2,
        linearStyle: {},
        furnitureStyle,
        applyStyle: true,
        name: 'myKitchen',
        designFromScratch: false,
        templateTags: [{ required: [size, layout] }],
        nbMaxResultPerGroup: 5,
    };
}
export const PROJECT_LOCKED = 'Project is locked. you cannot save any changes now.!!';
export const NO_PLANNER = 'Unable to open Planner ,Please try again later.!!';
