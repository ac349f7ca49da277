import { inject, signal } from '@angular/core';
import { FinishTypes } from '@components/design/finish-types';
import { ApiEndpoints } from '@services/requests/api-endpoints';
import { HttpHelper } from '@services/requests/http-helper';
import { Lookup } from '@services/requests/lookup';
import { answerOf } from '@services/requests/answers';
import { MasterData, masterRow } from '@services/requests/master-data';
import { list, record } from '@services/requests/reader';
const schemes = record({ SCHEME_1: list(masterRow), SCHEME_2: list(masterRow) });
const valuesOf = (rows) => rows.map((row) => row.VALUE);
/** The lists of the booking form. */
export class BookingOptions {
    masterData = inject(MasterData);
    http = inject(HttpHelper);
    lookup = new Lookup();
    projectTypeList = signal([]);
    typeOfCatelogueList = signal([]);
    finishTypes = new FinishTypes();
    scheme1List = signal([]);
    scheme2List = signal([]);
    typeOfOrderList = ['Standard', 'Non-Standard'];
    /** One after the other. After a failure the rest keep what they had. */
    getDropdownList(lead) {
        return this.lookup.load(async () => {
            this.projectTypeList.set(valuesOf(await this.masterData.masterList('PROJECT_TYPE')));
            this.typeOfCatelogueList.set(valuesOf(await this.masterData.masterList('TYPE_OF_CATALOGUE')));
            await this.finishTypes.getFinishTypeList(lead.PROJECT_TYPE);
            const { SCHEME_1, SCHEME_2 } = await this.http
                .getMethod(ApiEndpoints.getDropDown('SCHEME', {}))
                .then(answerOf(schemes));
            this.scheme1List.set(valuesOf(SCHEME_1));
            this.scheme2List.set(valuesOf(SCHEME_2));
        });
    }
}
