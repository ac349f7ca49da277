import { __esDecorate, __runInitializers } from "tslib";
import { Component, ElementRef, inject, signal } from '@angular/core';
import { IconComponent } from '@components/ui/icon/icon.component';
import { PageHeaderComponent } from '@components/ui/page-header/page-header.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { LoadFailedComponent } from '@components/ui/state/load-failed.component';
import { IonContent } from '@ionic/angular/ion-content';
import { Loader } from '@services/feedback/loader';
import { Toasts } from '@services/feedback/toasts';
import { Navigation } from '@services/navigation/navigation';
import { onScreenEnter } from '@services/navigation/screen-hooks';
import { StageRouter } from '@services/navigation/stage-router';
import { Notifications } from '@services/records/home/notifications';
import { UserService } from '@services/session/user.service';
import { convertTimeStamp } from '@services/values/dates';
/** What others have done on the dealer's leads. A tap marks a notification read and opens its lead. */
let NotificationListPage = (() => {
    let _classDecorators = [Component({
            selector: 'page-notification-list',
            imports: [EmptyStateComponent, IconComponent, IonContent, LoadFailedComponent, PageHeaderComponent],
            templateUrl: './notification-list.page.html',
            styleUrl: './notification-list.page.css',
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var NotificationListPage = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            NotificationListPage = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        notifications = inject(Notifications);
        loader = inject(Loader);
        toasts = inject(Toasts);
        navigation = inject(Navigation);
        host = inject(ElementRef).nativeElement;
        router = inject(StageRouter);
        user = inject(UserService);
        reader = { userId: this.user.USERNAME(), dealerCode: this.user.DEALER_CODE() };
        convertTimeStamp = convertTimeStamp;
        /** Absent until a load has been answered. */
        notificationList = signal(undefined);
        loadFailed = signal(false);
        constructor() {
            onScreenEnter(() => this.getNotificationList());
        }
        isUnread(item) {
            return item.NOTIFICATION_VIEWED === 'UNREAD';
        }
        async makeRead(item) {
            try {
                if (this.isUnread(item))
                    await this.loader.during(this.notifications.markRead(item.NOTIFICATION_ID));
            }
            catch (failure) {
                return this.toasts.showFailure(failure);
            }
            if (this.navigation.isShowing(this.host))
                this.router.moveToSingleLead('notifications', item);
        }
        async getNotificationList() {
            try {
                this.notificationList.set(await this.loader.during(this.notifications.list(this.reader)));
            }
            catch (failure) {
                this.toasts.showFailure(failure);
                this.loadFailed.set(true);
            }
        }
    };
    return NotificationListPage = _classThis;
})();
export { NotificationListPage };
