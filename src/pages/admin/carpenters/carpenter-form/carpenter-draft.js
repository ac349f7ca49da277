import { computed, inject, signal } from '@angular/core';
import { form } from '@angular/forms/signals';
import { CarpenterRoster } from '@services/admin/carpenters/carpenter-roster';
import { carpenterRecord, folderName, proofComment, } from '@services/admin/carpenters/carpenter-rules';
import { EvidenceSlots } from '@services/admin/uploads/evidence-slots';
import { UNNAMED_WAYS } from '@services/admin/uploads/upload-settings';
import { DeviceStorage } from '@services/device/device-storage';
import { writeDate } from '@services/values/dates';
/** A row begins as a picked file, whose link stays with it whatever becomes of the other rows. */
export class IdProofRow {
    slot;
    proofType = signal('');
    constructor(slot) {
        this.slot = slot;
    }
}
export class HelperRow extends IdProofRow {
    helperName = signal('');
    helperPrimaryMob = signal('');
}
/** A new carpenter with his proofs and helpers, until all of it is stored. Create it in the form's class. */
export class CarpenterDraft {
    typeDoc;
    roster = inject(CarpenterRoster);
    storage = inject(DeviceStorage);
    entries = signal({
        custName: '',
        primaryMob: '',
        presentAddress: '',
        email: '',
        fromDate: '',
        carpenterType: '',
    });
    fields = form(this.entries);
    MyIdProof = signal([]);
    MyHelper = signal([]);
    /** Known once the carpenter is stored. From then on only his missing comments are sent. */
    carpenterId = signal(undefined);
    /** While he is on his way, and once he is stored: a row added then would belong to nobody. */
    isLocked = signal(false);
    evidence = new EvidenceSlots({
        operation: 'uploadFile',
        ways: UNNAMED_WAYS,
        folder: () => [writeDate(new Date(), 'yyyyMMdd'), folderName(this.entries().custName), this.typeDoc()].join('/'),
    });
    hasUnfiledProofs = computed(() => this.evidence.slots().some(({ state }) => state() === 'stored'));
    constructor(typeDoc) {
        this.typeDoc = typeDoc;
    }
    /** Each file gets a row on the tab that shows. */
    addRows(files) {
        const slots = this.evidence.add(files);
        if (this.typeDoc() === 'HelperDetail')
            this.MyHelper.update((rows) => [...rows, ...slots.map((slot) => new HelperRow(slot))]);
        else
            this.MyIdProof.update((rows) => [...rows, ...slots.map((slot) => new IdProofRow(slot))]);
    }
    removeRow(list, row) {
        list.update((rows) => rows.filter((other) => other !== row));
        this.evidence.remove(row.slot);
    }
    /** Empty once the picture has been removed. */
    picturesOf(row) {
        return this.evidence.slots().filter((slot) => slot === row.slot);
    }
    async save() {
        this.isLocked.set(true);
        await this.store().finally(() => this.isLocked.set(this.carpenterId() !== undefined));
    }
    async store() {
        const userName = (await this.storage.get('USERNAME')) ?? '';
        const helpers = this.MyHelper().map((row) => ({
            HELPER_NAME: row.helperName(),
            HELPER_MOBILE: row.helperPrimaryMob(),
        }));
        const id = this.carpenterId() ??
            String(await this.roster.saveCarpenter(carpenterRecord(this.entries(), helpers, userName)));
        this.carpenterId.set(id);
        await this.evidence.record((slot) => proofComment(id, userName, this.ownerOf(slot)));
    }
    ownerOf(slot) {
        const helper = this.MyHelper().find((row) => row.slot === slot);
        if (helper)
            return ['Helper', helper.helperName(), helper.helperPrimaryMob(), helper.proofType()];
        const { custName, primaryMob } = this.entries();
        const proof = this.MyIdProof().find((row) => row.slot === slot);
        return ['Carpenter', custName, primaryMob, proof?.proofType() ?? ''];
    }
}
