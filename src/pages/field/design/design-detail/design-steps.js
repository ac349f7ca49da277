import { inject } from '@angular/core';
import { submitter } from '@services/feedback/submitter';
import { AlreadyTold, Toasts } from '@services/feedback/toasts';
import { screenMover } from '@services/navigation/screen-hooks';
import { isProjectTypeSmall } from '@services/records/leads/small-order';
import { UserService } from '@services/session/user.service';
import { compareDates } from '@services/values/dates';
import { checkNumbers } from './design';
import { designSave, kitchenBooking } from './design-requests';
/** The two steps that write the design form. */
export class DesignSteps {
    detail;
    design;
    gates;
    toasts = inject(Toasts);
    user = inject(UserService);
    moveOnTo = screenMover();
    submit = submitter();
    constructor(detail, design, gates) {
        this.detail = detail;
        this.design = design;
        this.gates = gates;
    }
    save(lead) {
        const design = this.design.entries();
        void this.submit({
            checks: checkNumbers(design, lead),
            send: () => this.detail.step((current) => designSave(current, this.design.onto(current), this.user.USERNAME())),
            toast: 'Data Saved Successfully.',
        });
    }
    bookKitchen(lead) {
        const design = this.design.entries();
        const isSmall = isProjectTypeSmall(lead);
        const question = [
            { strong: `Project Name : ${this.gates.finalizedProjInfo()?.name ?? ''} is finalized.` },
            "You won't be able to change it later!",
            'Do you still want to move this lead to book kitchen stage?',
        ];
        void this.submit({
            checks: [
                [compareDates(design.followUpDate), 'Followup date cannot be past date.'],
                ...checkNumbers(design, lead),
            ],
            confirm: isSmall ? undefined : question,
            send: async () => {
                if (isSmall)
                    await this.requireFinalizedDesign();
                return this.detail.step((current) => kitchenBooking(current, this.design.onto(current), this.user.USERNAME()));
            },
            success: 'The lead has been moved to book kitchen stage.',
            done: () => this.moveOnTo('KitchenBookingListPage'),
        });
    }
    async requireFinalizedDesign() {
        if (!(await this.gates.lacksFinalizedDesign()))
            return;
        this.toasts.showToast('Please finalize the design under Documents section to do BOOK KITCHEN.!!');
        throw new AlreadyTold();
    }
}
