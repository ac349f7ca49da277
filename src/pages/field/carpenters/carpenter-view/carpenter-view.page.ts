import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { CARPENTER_TABS, type Owner } from '@components/carpenters/carpenter-tabs';
import { IdProofsComponent } from '@components/carpenters/id-proofs.component';
import { FormPageComponent } from '@components/ui/form/form-page.component';
import { TabBarComponent } from '@components/ui/segments/tab-bar.component';
import { EmptyStateComponent } from '@components/ui/state/empty-state.component';
import { ToldLookup } from '@components/ui/state/told-lookup';
import { Loader } from '@services/feedback/loader';
import type { CarpenterId, CarpenterRecord, HelperRecord } from '@services/records/carpenters/carpenter';
import { Carpenters } from '@services/records/carpenters/carpenters';
import { proofsOf } from '@services/records/carpenters/id-proofs';
import { UserService } from '@services/session/user.service';
import { convertDateStamp } from '@services/values/dates';

const fact = (label: string, value: string, isStarred = true) => ({ label, value, isStarred });

const carpenterFacts = (carpenter: CarpenterRecord) => [
  fact('Name', carpenter.CARPENTER_NAME),
  fact('Phone Number', carpenter.CARPENTER_MOBILE),
  fact('Address', carpenter.CARPENTER_ADDRESS),
  fact('Email ID', carpenter.CARPENTER_EMAIL),
  fact('Working Since', convertDateStamp(carpenter.CARPENTER_JOINING_DATE), false),
  fact('Type Of Carpenter', carpenter.CARPENTER_TYPE, false),
];

const helperFacts = (helper: HelperRecord) => [
  fact('Name', helper.HELPER_NAME || 'NA'),
  fact('Phone Number', helper.HELPER_MOBILE || 'NA'),
  fact('Id Proof Type', helper.HELPER_IDTYPE || 'NA'),
];

/** One carpenter of the user's roster, with his helpers. */
@Component({
  selector: 'page-carpenter-view',
  imports: [EmptyStateComponent, FormPageComponent, IdProofsComponent, TabBarComponent],
  templateUrl: './carpenter-view.page.html',
  styles: '@media (width < 768px) { .facts { grid-template-columns: 1fr; } }',
})
export class CarpenterViewPage implements OnInit {
  readonly param = input.required<CarpenterId>();

  private readonly carpenters = inject(Carpenters);
  private readonly loader = inject(Loader);
  private readonly user = inject(UserService);

  protected readonly tabs = CARPENTER_TABS;
  protected readonly selectedSegment = signal<Owner>('carpenter');
  protected readonly carpenterInfo = new ToldLookup<CarpenterRecord | undefined>();
  /** The facts and proofs of the people on the open tab. */
  protected readonly blocks = computed(() => {
    const [carpenter, tab] = [this.carpenterInfo.value(), this.selectedSegment()];
    if (!carpenter) return [];
    const people =
      tab === 'carpenter' ? [carpenterFacts(carpenter)] : carpenter.HELPER_ASSIGNED.map(helperFacts);
    return people.map((facts) => ({ facts, proofs: proofsOf(carpenter)[tab] }));
  });

  ngOnInit(): void {
    void this.carpenterInfo.load(() => this.loader.during(this.getCarpenterById()));
  }

  private async getCarpenterById(): Promise<CarpenterRecord | undefined> {
    return (
      await this.carpenters.select({ CARPENTER_ID: this.param(), CREATED_BY: this.user.USERNAME() })
    )[0];
  }
}
