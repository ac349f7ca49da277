/** One proof or a list of them. A text that is no valid JSON counts as none. */
function convertJsonString(text) {
    try {
        const entries = [JSON.parse(text)].flat();
        return entries.filter((entry) => typeof entry?.ASSET_URL === 'string');
    }
    catch {
        return [];
    }
}
/** The helpers share one list, which a helper without proofs starts anew. */
export function proofsOf(record) {
    const lists = record.HELPER_ASSIGNED.map(({ HELPER_IMAGE = [] }) => HELPER_IMAGE.flatMap(convertJsonString));
    return {
        carpenter: convertJsonString(record.CARPENTER_IMAGE_UPLOAD),
        helper: lists.slice(lists.findLastIndex((list) => !list.length) + 1).flat(),
    };
}
