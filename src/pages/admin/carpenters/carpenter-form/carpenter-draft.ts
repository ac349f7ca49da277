import { computed, inject, signal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { CarpenterRoster } from '@services/admin/carpenters/carpenter-roster';
import {
  carpenterRecord,
  folderName,
  NO_CARPENTER,
  proofComment,
} from '@services/admin/carpenters/carpenter-rules';
import { type EvidenceSlot, EvidenceSlots } from '@services/admin/uploads/evidence-slots';
import { type PickedFile, UNNAMED_WAYS } from '@services/admin/uploads/upload-settings';
import { DeviceStorage } from '@services/device/device-storage';
import { AdminUser } from '@services/session/admin-user';
import { writeDate } from '@services/values/dates';
import { SentOnce } from '@services/writes/sent-once';
import type { Once } from '@services/writes/submitter';

export type TypeDoc = 'CarpenterDetail' | 'HelperDetail';

/** A row begins as a picked file, whose link stays with it whatever becomes of the other rows. */
export class IdProofRow {
  readonly proofType = signal('');
  /** These two only of a helper. */
  readonly helperName = signal('');
  readonly helperPrimaryMob = signal('');

  constructor(
    readonly slot: EvidenceSlot,
    readonly isHelper: boolean,
  ) {}
}

/** A new carpenter with his proofs and helpers, until all of it is stored. Create it in the form's class. */
export class CarpenterDraft {
  private readonly roster = inject(CarpenterRoster);
  private readonly storage = inject(DeviceStorage);
  private readonly user = inject(AdminUser);

  readonly entries = signal(NO_CARPENTER);
  readonly fields = form(this.entries);
  private readonly rows = signal<IdProofRow[]>([]);
  readonly MyIdProof = computed(() => this.rows().filter(({ isHelper }) => !isHelper));
  readonly MyHelper = computed(() => this.rows().filter(({ isHelper }) => isHelper));
  /** While he is on his way, and once he may be stored: a row added then would belong to nobody. */
  private readonly sent = new SentOnce();
  readonly isLocked = this.sent.isLocked;
  readonly evidence = new EvidenceSlots({
    operation: 'uploadFile',
    ways: UNNAMED_WAYS,
    folder: () =>
      [writeDate(new Date(), 'yyyyMMdd'), folderName(this.entries().custName), this.typeDoc()].join('/'),
  });

  /** Whether there is anything that is not stored yet. */
  readonly hasEntries = computed(
    () => Object.values(this.entries()).some(Boolean) || this.evidence.hasUnrecorded(),
  );

  constructor(private readonly typeDoc: () => TypeDoc) {}

  /** Each file gets a row on the tab that shows. */
  addRows(files: PickedFile[]): void {
    const isHelper = this.typeDoc() === 'HelperDetail';
    const added = this.evidence.add(files).map((slot) => new IdProofRow(slot, isHelper));
    this.rows.update((rows) => [...rows, ...added]);
  }

  removeRow(row: IdProofRow): void {
    this.rows.update((rows) => rows.filter((other) => other !== row));
    this.evidence.remove(row.slot);
  }

  save(once: Once): Promise<void> {
    return this.sent.during(() => this.store(once));
  }

  private async store(once: Once): Promise<void> {
    const userName = (await this.storage.get('USERNAME')) ?? '';
    const helpers = this.MyHelper().map((row) => ({
      HELPER_NAME: row.helperName(),
      HELPER_MOBILE: row.helperPrimaryMob(),
    }));
    // By this id the roster finds him again. The name is "ADMIN" for everybody.
    const record = carpenterRecord(this.entries(), helpers, this.user.PCode());
    const id = await once(JSON.stringify(record), () => this.roster.saveCarpenter(record));
    await this.evidence.record((slot) => proofComment(String(id), userName, this.ownerOf(slot)));
  }

  private ownerOf(slot: EvidenceSlot): string[] {
    const row = this.rows().find((other) => other.slot === slot);
    const { custName, primaryMob } = this.entries();
    return row?.isHelper
      ? ['Helper', row.helperName(), row.helperPrimaryMob(), row.proofType()]
      : ['Carpenter', custName, primaryMob, row?.proofType() ?? ''];
  }
}
