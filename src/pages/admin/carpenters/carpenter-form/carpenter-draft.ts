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
import { EntryLock } from '@services/writes/entry-lock';
import type { Once } from '@services/writes/half-done';

export type TypeDoc = 'CarpenterDetail' | 'HelperDetail';

/** One proof of identity. It begins as a picked file, and keeps its `slot` when other rows are deleted. */
export class IdProofRow {
  readonly proofType = signal('');
  /** Only a helper's proof has this name and phone number. */
  readonly helperName = signal('');
  readonly helperPrimaryMob = signal('');

  constructor(
    readonly slot: EvidenceSlot,
    readonly isHelper: boolean,
  ) {}
}

/** A new carpenter with his proofs and helpers, until all is stored. Create it in the form's class. */
export class CarpenterDraft {
  private readonly roster = inject(CarpenterRoster);
  private readonly storage = inject(DeviceStorage);
  private readonly user = inject(AdminUser);

  readonly entries = signal(NO_CARPENTER);
  readonly fields = form(this.entries);
  private readonly rows = signal<IdProofRow[]>([]);
  readonly MyIdProof = computed(() => this.rows().filter(({ isHelper }) => !isHelper));
  readonly MyHelper = computed(() => this.rows().filter(({ isHelper }) => isHelper));
  /** Locks the form once the carpenter is being stored: a row that is added later would belong to nobody. */
  private readonly lock = new EntryLock();
  readonly isLocked = this.lock.isLocked;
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

  /** Adds a row for each file, on the tab that is open. */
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
    return this.lock.during(() => this.store(once));
  }

  private async store(once: Once): Promise<void> {
    const userName = (await this.storage.get('USERNAME')) ?? '';
    const helpers = this.MyHelper().map((row) => ({
      HELPER_NAME: row.helperName(),
      HELPER_MOBILE: row.helperPrimaryMob(),
    }));
    // The roster finds the carpenter by this code, and not by the user's name, which is always "ADMIN".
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
