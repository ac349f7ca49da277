import { computed, inject, signal } from '@angular/core';
import { DevicePosition } from '@services/device/device-position';
import { Dialogs } from '@services/feedback/dialogs';
import { Toasts } from '@services/feedback/toasts';
import { fileKind } from '@services/files/file-names';
import { AS_PHOTO, Uploads } from '@services/files/uploads';
import { followWrites } from '@services/navigation/follow-writes';
import { PopoverService } from '@services/openers/popover.service';
import { type CommentFilter, Comments } from '@services/records/documents/comments';
import {
  type DocumentComment,
  type DocumentGroup,
  hasNewerKit,
  isWebLink,
  timeOf,
} from '@services/records/documents/document-comment';
import type { LeadInfo } from '@services/records/leads/lead';
import { noneIfRefused } from '@services/requests/replies';
import { UserService } from '@services/session/user.service';
import { distinctStamp } from '@services/values/dates';
import { rowSubmitter, submitter } from '@services/writes/submitter';
import { ToldLookup } from '../../ui/state/told-lookup';
import type { OpenedPicture } from '../viewer/viewed-picture';

const TITLE = 'DC_DOCUMENTS';
const ADDED = 'Document Added Successfully.';
const KIT_ONLY = "You can upload .kit file only in 'MAIN DESIGN KIT FILE' segment.";
/** Ends the stamp of a photo or a drive link. A chosen file has its position among the chosen ones there. */
const SINGLE = 10;

interface LeadDocumentsSettings {
  siteId: () => string;
  lead: () => LeadInfo | undefined;
  /** The group of documents to show; by default "OTHER_DOCUMENTS". */
  group?: () => DocumentGroup;
  /** Reads other documents than those of the group, for a host that only shows them. */
  read?: () => Promise<DocumentComment[]>;
  /** Who is named as the author of a document; by default the lead's dealer code. */
  commentedBy?: () => string;
  /** The value of a document's key "UPLOADED_BY"; by default the lead's owner. */
  uploadedBy?: () => string;
  /** The value of a document's key "STATUS", in place of the chosen document type. */
  status?: string;
  fileLoc?: (file: File) => string;
  linkPlaceholders?: readonly [link: string, name: string];
  /** For documents of a later stage: how they are found and filed, in place of the group and its keys. */
  shelf?: () => Shelf;
}

export interface Shelf {
  filter: CommentFilter;
  commentOf: (lead: LeadInfo, file: { link: string; stamp: string }) => DocumentComment;
}

/** A picture of the list that the user has tapped. */
export type OpenedDocument = OpenedPicture & { document: DocumentComment };

interface Filing {
  suffix: number;
  file?: string;
  drive?: { link: string; name: string };
}

/**
 * One group of a lead's documents, which are stored as comments, with the ways to add and delete them. Create it in the
 * screen's class, and show it with `<app-document-board>` and `<app-document-bar>`, or with `<app-documents-segment>`,
 * which is both. Documents outside the design groups have a `shelf`, as in `closure-files/`.
 */
export class LeadDocuments {
  private readonly comments = inject(Comments);
  private readonly uploads = inject(Uploads);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(Toasts);
  private readonly user = inject(UserService);
  private readonly position = inject(DevicePosition);
  private readonly popovers = inject(PopoverService);
  private readonly submit = submitter();
  private readonly submitOf = rowSubmitter();

  /** Whether the oldest document stands first: from a check for old kit files until the next load. */
  private readonly isOldestFirst = signal(false);

  readonly lookup = new ToldLookup<DocumentComment[]>();
  readonly documentsList = computed(() => {
    const list = this.lookup.shown() ?? [];
    return this.isOldestFirst()
      ? list.toSorted((one, other) => timeOf(one).localeCompare(timeOf(other)))
      : list;
  });
  readonly othersDocType = signal('ISM Copy');

  constructor(readonly settings: LeadDocumentsSettings) {
    followWrites(settings.siteId, () => this.lookup.retry());
  }

  get flagName(): DocumentGroup {
    return this.settings.group?.() ?? 'OTHER_DOCUMENTS';
  }

  /** Call it when the user opens the group. It loads the documents, and presets the document type. */
  enter(): Promise<void> {
    if (this.flagName === 'OTHER_DOCUMENTS' && this.user.DESIGNATION() === 'RM')
      this.othersDocType.set('Site Photos');
    return this.getImgList();
  }

  async getImgList(): Promise<void> {
    const { siteId, shelf } = this.settings;
    const filter = {
      BLOCK_ID: siteId(),
      ...(shelf?.().filter ?? { COMMENT_TITLE: TITLE, COMMENT_BODY: this.flagName }),
    };
    this.isOldestFirst.set(false);
    const { read = () => this.comments.findComments(filter) } = this.settings;
    await this.lookup.load(() => read().catch(noneIfRefused));
  }

  async uploadFiles(chosen: readonly File[]): Promise<void> {
    const files = chosen.filter(
      ({ name }) => this.flagName !== 'MAIN_DESIGN_KIT_FILE' || /\.(kit|KIT)$/.test(name),
    );
    await this.store(files);
    if (files.length < chosen.length) await this.dialogs.failureAlert(KIT_ONLY);
  }

  async takePhoto(): Promise<void> {
    if (this.flagName === 'MAIN_DESIGN_KIT_FILE') return this.dialogs.failureAlert(KIT_ONLY);
    // Takes the group now, as the user can change the tab before the camera hands over its photo.
    const postImage = this.filer();
    await this.store(await this.uploads.takePhoto(), SINGLE, postImage);
  }

  async presentLinkInputAlert(): Promise<void> {
    const postImage = this.filer();
    const [forLink, forName] = this.settings.linkPlaceholders ?? [
      'drivelink',
      'Please enter a name to show for link',
    ];
    await this.dialogs.prompt({
      message: 'Please input valid drive link for bulk files',
      inputs: [
        { name: 'driveLink', label: 'Drive link', placeholder: forLink },
        { name: 'folderName', label: 'Name', placeholder: forName },
      ],
      submit: 'Submit',
      attempt: ({ driveLink: link = '', folderName: name = '' }) =>
        this.submit({
          checks: [
            [isWebLink(link), 'Please upload a valid drive link!'],
            [!!name.trim(), 'Please Enter a valid name!'],
          ],
          send: () => postImage({ suffix: SINGLE, drive: { link, name } }),
          toast: ADDED,
        }),
    });
  }

  openImage({ document, ...picture }: OpenedDocument, eventType: string, readOnly: boolean): void {
    const remove = () => this.delete(document);
    void this.popovers.openImageViewer({ ...picture, eventType, readOnly, remove });
  }

  readonly askAndDelete = (document: DocumentComment) => this.confirmAlert(document);

  async confirmAlert(document: DocumentComment): Promise<void> {
    await this.submitOf(document.COMMENT_DETAILS.CREATE_TIMESTAMP)({
      confirm: 'Are you sure you want to delete the image?',
      send: () => this.delete(document),
      toast: 'Document Deleted Successfully.',
    });
  }

  /** Deletes a document without asking. Rejects when the document is still there. */
  delete(document: DocumentComment): Promise<unknown> {
    return this.comments.deleteDocument(this.settings.siteId(), document, this.settings.lead());
  }

  /** Whether to download the file. If it is a kit file but not the newest one, the user is asked. */
  checkforOLDFiles(document: DocumentComment, link: string): true | Promise<boolean | undefined> {
    if (fileKind(link) !== 'kit') return true;
    this.isOldestFirst.set(true);
    if (!hasNewerKit(document, this.documentsList())) return true;
    return this.dialogs.ask('You are downloading the old kit file. Do you want to do that?', 'Alert !!');
  }

  private async store(files: readonly File[], suffix?: number, postImage = this.filer()): Promise<void> {
    const { siteId, fileLoc } = this.settings;
    const recorded = await this.uploads.uploadFiles(files, {
      ...AS_PHOTO,
      siteId: siteId(),
      fileLoc,
      again: (unsent) => this.store(unsent, suffix, postImage),
      stored: (file) => postImage({ suffix: suffix ?? file.position, file: file.assetUrl }),
    });
    if (recorded.length) this.toasts.showToast(ADDED);
  }

  /**
   * Gives the function that stores a document. Lead, group and type are those of now, as the user may have
   * moved on before an upload is done.
   */
  private filer(): (filing: Filing) => Promise<unknown> {
    const { commentedBy, uploadedBy, status } = this.settings;
    const lead = this.settings.lead();
    if (!lead) return () => Promise.reject(new Error('The lead is not loaded'));
    const shelf = this.settings.shelf?.();
    const group = this.flagName;
    const isOther = group === 'OTHER_DOCUMENTS';
    const keys = [
      { ID: uploadedBy?.() ?? lead.OWNER ?? '', TYPE: 'UPLOADED_BY' },
      { ID: status ?? (isOther ? this.othersDocType() : 'PENDING'), TYPE: 'STATUS' },
      ...(isOther ? [{ ID: 'OTHER', TYPE: 'DOCUMENT_TYPE_OTHER' }] : []),
    ];
    return ({ suffix, file, drive }) => {
      const stamp = `${distinctStamp()}${suffix}`;
      if (shelf && file) return this.comments.add(shelf.commentOf(lead, { link: file, stamp }));
      const document = this.comments.newComment(lead, {
        title: TITLE,
        body: group,
        page: drive?.name ?? 'DesigndetailviewPage',
        links: file ? [file] : [],
        keys,
        by: commentedBy?.(),
        tags: [`#${group}`],
        more: {
          COMMENTED_BY_USER: undefined,
          COMMNENTED_BY_DESIGNATION: this.user.DESIGNATION(),
          CREATE_TIMESTAMP: stamp,
          UPDATE_TIMESTAMP: stamp,
          LOCATION: `${this.position.currentLatitude}${this.position.currentLongitude}`,
          WEB_URL: drive?.link ?? '',
        },
      });
      return this.comments.add(document, drive ? { kind: 'drive link' } : {});
    };
  }
}
