import type { CommentRecord } from '@services/records/documents/comment';
import { Comments } from '@services/records/documents/comments';
import { ImageLists } from '@services/records/documents/image-lists';
import { distinctStamp } from '@services/values/dates';
import { readImageList } from '../../../../backend/store/image-lists.ts';
import type { Deed } from '../intent';
import type { Occasion, Situation } from './situation';

const commentsOn = (
  { store, siteId }: Situation,
  isOne: (details: CommentRecord['COMMENT_DETAILS']) => boolean,
) => store.comments.filter(({ COMMENT_DETAILS: one }) => one.BLOCK_ID === siteId && isOne(one));

function note(at: Situation): Deed {
  const body = `note ${at.luck.number()}`;
  const comments = at.get(Comments);
  const comment = () => comments.newComment(at.lead, { title: 'TEST', body, page: 'ADD_DISCUSSION_NOTES' });
  return {
    kind: 'a note',
    count: () => commentsOn(at, ({ COMMENT_BODY }) => COMMENT_BODY === body).length,
    record: body,
    step: () => ({ send: () => comments.add(comment(), { kind: 'note', another: 'repeats' }) }),
    isNewEachTime: true,
  };
}

function document(at: Situation): Deed {
  const link = `http://localhost:3000/store/${at.luck.number()}.pdf`;
  const comments = at.get(Comments);
  const kind = { title: 'DOC', body: 'RORI', page: 'X', link, stamp: distinctStamp() };
  const record = comments.newDocument(at.lead, kind);
  return {
    kind: 'a document',
    count: () => commentsOn(at, ({ ATTACHMENT_URL }) => ATTACHMENT_URL.includes(link)).length,
    record: link,
    step: () => ({ send: () => comments.add(record) }),
    isNewEachTime: true,
  };
}

function deletion(at: Situation): Deed | undefined {
  const gone = at.luck.pick(commentsOn(at, ({ COMMENT_TITLE }) => COMMENT_TITLE === 'DOC'));
  if (!gone) return undefined;
  const [link = ''] = gone.COMMENT_DETAILS.ATTACHMENT_URL;
  const count = () => commentsOn(at, ({ ATTACHMENT_URL }) => ATTACHMENT_URL.includes(link)).length;
  // The highest number of copies so far, since a try that comes late may store the document again.
  let most = 0;
  return {
    kind: 'the deletion of a document',
    isThere: () => count() < (most = Math.max(most, count())),
    record: link,
    step: () => ({ send: () => at.get(Comments).deleteDocument(at.siteId, gone, at.now()) }),
  };
}

const LIST = { AGENT_CODE: 'DL001', IMAGE_EVENT_TYPE: 'LEAD_CREATION' };

const picturesOf = ({ store, siteId }: Situation) => readImageList(store, siteId, LIST.IMAGE_EVENT_TYPE);

function picture(at: Situation): Deed {
  const IMAGE_PATH = `p${at.luck.number()}.png`;
  const list = { ...LIST, SITE_ID: at.siteId, USER_ID: at.userId };
  const added = [{ IMAGE_PATH, IMAGE_CAPTION: '', UPLOADED_DATE: '', latitude: '', longitude: '' }];
  return {
    kind: 'a picture',
    count: () => picturesOf(at).filter((one) => one.IMAGE_PATH === IMAGE_PATH).length,
    record: IMAGE_PATH,
    step: () => ({ send: () => at.get(ImageLists).change(list, list, { added }) }),
  };
}

function removedPicture(at: Situation): Deed | undefined {
  const removed = at.luck.pick(picturesOf(at));
  if (!removed) return undefined;
  const list = { ...LIST, SITE_ID: at.siteId, USER_ID: at.userId };
  return {
    kind: 'the removal of a picture',
    isThere: () => !picturesOf(at).some(({ IMAGE_PATH }) => IMAGE_PATH === removed.IMAGE_PATH),
    record: removed.IMAGE_PATH,
    step: () => ({ send: () => at.get(ImageLists).change(list, list, { removed }) }),
  };
}

export const DOCUMENTS: Occasion[] = [
  { deed: note },
  { deed: document },
  { deed: deletion },
  { deed: picture },
  { deed: removedPicture },
];
