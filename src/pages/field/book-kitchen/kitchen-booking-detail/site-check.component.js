import { __esDecorate, __runInitializers } from "tslib";
import { Component, computed, input } from '@angular/core';
import { dayText } from '@services/values/dates';
/** Where the technical site check stands, for the designer and the supervisor. Their own controls are its content. */
let SiteCheckComponent = (() => {
    let _classDecorators = [Component({
            selector: 'app-site-check',
            host: { class: 'card', role: 'region', 'aria-label': 'Technical Site Check' },
            template: `
    <div class="heading-row">
      <h2 class="required">Technical Site Check</h2>
    </div>
    <ng-content select="[appStepRow]" />
    <dl class="facts">
      @if (!forSupervisor()) {
        <div>
          <dt>Supervisor Confirmed Date</dt>
          <dd>{{ confirmedDate() }}</dd>
        </div>
      }
      <div>
        <dt>Actual Visit Date</dt>
        <dd>{{ visitDate() }}</dd>
      </div>
      <div>
        <dt>CRM ID</dt>
        <dd>{{ lead().CRM_LEAD_NUMBER || 'Not yet assigned' }}</dd>
      </div>
      @if (forSupervisor()) {
        <div>
          <dt>Finish Type</dt>
          <dd>{{ lead().FINISH_TYPE || '–' }}</dd>
        </div>
      } @else if (screen().state(); as state) {
        <div>
          <dt>HO Tech Check</dt>
          <dd>{{ state.techCheckValidation || 'Not requested' }}</dd>
        </div>
      }
    </dl>
    <ng-content />
  `,
        })];
    let _classDescriptor;
    let _classExtraInitializers = [];
    let _classThis;
    var SiteCheckComponent = class {
        static { _classThis = this; }
        static {
            const _metadata = typeof Symbol === "function" && Symbol.metadata ? Object.create(null) : void 0;
            __esDecorate(null, _classDescriptor = { value: _classThis }, _classDecorators, { kind: "class", name: _classThis.name, metadata: _metadata }, null, _classExtraInitializers);
            SiteCheckComponent = _classThis = _classDescriptor.value;
            if (_metadata) Object.defineProperty(_classThis, Symbol.metadata, { enumerable: true, configurable: true, writable: true, value: _metadata });
            __runInitializers(_classThis, _classExtraInitializers);
        }
        screen = input.required();
        lead = input.required();
        forSupervisor = input(false);
        confirmedDate = computed(() => dayText(this.screen().state()?.TECH_SITE_CHECK_DATE_SUPERVISOR ?? '–'));
        visitDate = computed(() => {
            const { imageArray, ACTUAL_VISIT_DATE } = this.screen().drawings;
            return imageArray.value() ? dayText(ACTUAL_VISIT_DATE()) || 'Not yet visited' : '–';
        });
    };
    return SiteCheckComponent = _classThis;
})();
export { SiteCheckComponent };
