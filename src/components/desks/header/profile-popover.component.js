import { __esDecorate, __runInitializers } from "tslib";
import { Component, inject } from '@angular/core';
import { Dialogs } from '@services/feedback/dialogs';
import { OverlayRef } from '@services/feedback/overlays';
import { UnsentFiles } from '@services/files/unsent-files';
import { Navigation } from '@services/navigation/navigation';
import { LOGOUT_QUESTION, Session } from '@services/session/session';
import { UserService } from '@services/session/user.service';
import { IconComponent } from '../../ui/icon/icon.component';
let ProfilePopoverPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-profile-popover',
            imports: [IconComponent],
            host: { class: 'sheet' },
            template: `
    <p><span class="muted">Name : </span>{{ user.fullName() }}</p>
    <p><span class="muted">Designation : </span>{{ user.DESIGNATION().replaceAll('_', ' ') }}</p>
    <button type="button" class="button" (click)="logoutConfirm()"><app-icon name="logout" />Log Out</button>
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var ProfilePopoverPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            ProfilePopoverPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        overlay = inject(OverlayRef);
        dialogs = inject(Dialogs);
        session = inject(Session);
        navigation = inject(Navigation);
        unsent = inject(UnsentFiles);
        user = inject(UserService);
        async logoutConfirm() {
            const answer = await this.dialogs.confirmationAlert([...this.unsent.warning(), LOGOUT_QUESTION]);
            this.overlay.close();
            if (!answer)
                return;
            await this.session.logoutLocally();
            await this.navigation.startOver();
        }
    };
    return ProfilePopoverPage = _classThis;
})();
export { ProfilePopoverPage };
