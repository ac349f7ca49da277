export const PROJECT_TYPES = ['Modular', 'Civil', 'Wardrobe'];
/** A site's SQ name for another project type: the type takes the place of what follows the last hyphen. */
export function sqNameFor(sqName, projectType) {
    const name = sqName ?? '';
    return name.slice(0, name.lastIndexOf('-') + 1) + projectType;
}
