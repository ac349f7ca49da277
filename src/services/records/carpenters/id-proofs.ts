import type { CarpenterRecord, IdProofImage } from './carpenter';

/** Reads a JSON text with one proof or a list of them. An invalid text gives none. */
function convertJsonString(text: string): IdProofImage[] {
  try {
    const entries = [JSON.parse(text) as IdProofImage | IdProofImage[] | null].flat();
    return entries.filter((entry): entry is IdProofImage => typeof entry?.ASSET_URL === 'string');
  } catch {
    return [];
  }
}

/**
 * Gives the ID proofs of a carpenter and, in one list, of his helpers. After a helper without proofs, that
 * list starts anew.
 */
export function proofsOf(record: CarpenterRecord): { carpenter: IdProofImage[]; helper: IdProofImage[] } {
  const lists = record.HELPER_ASSIGNED.map(({ HELPER_IMAGE = [] }) =>
    HELPER_IMAGE.flatMap(convertJsonString),
  );
  return {
    carpenter: convertJsonString(record.CARPENTER_IMAGE_UPLOAD),
    helper: lists.slice(lists.findLastIndex((list) => !list.length) + 1).flat(),
  };
}
