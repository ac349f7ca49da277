const TONES = new Map([
    ['NO COLOR', 'white'],
    ['RED', 'red'],
    ['YELLOW', 'yellow'],
    ['GREEN', 'green'],
]);
/** The colour of a site's card, or nothing where it gets no card. A viewer without a group gets none at all. */
export function toneOf(site, ownGroup, look) {
    if (!ownGroup)
        return undefined;
    if (site.OWNER_GROUP === ownGroup)
        return TONES.get(site.COLOR_CODE);
    return look.greyCards ? 'grey' : undefined;
}
