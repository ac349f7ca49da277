import {
  createEnvironmentInjector,
  ElementRef,
  type EnvironmentInjector,
  runInInjectionContext,
  signal,
} from '@angular/core';
import { SiteDetail } from '@components/admin/detail/site-detail';
import type { Draft } from '@components/leads/draft';
import { LoadedLead } from '@components/leads/loaded-lead';
import { olderSubmitter } from '@services/admin/requests/older-submitter';
import type { SiteRecord } from '@services/admin/sites/site-record';
import type { LeadInfo } from '@services/records/leads/lead';
import type { LeadField } from '@services/records/leads/lead-form';
import { OpenView } from '@services/views/open-view';
import { type Submit, submitter } from '@services/writes/submitter';
import type { Device } from './device';
import type { Luck } from './luck';

/** One screen over a lead. */
export abstract class Screen<Lead extends Partial<LeadInfo> | SiteRecord = LeadInfo | SiteRecord> {
  protected readonly injector: EnvironmentInjector;
  private readonly host = document.createElement('div');
  abstract readonly submit: Submit;

  constructor(
    readonly device: Device,
    readonly leadId: string,
  ) {
    this.host.dataset['screen'] = 'lead';
    this.injector = createEnvironmentInjector(
      [
        { provide: ElementRef, useValue: new ElementRef(this.host) },
        { provide: OpenView, useValue: new OpenView() },
      ],
      device.injector,
    );
    device.top = this.host;
  }

  abstract load(): Promise<unknown>;
  /** The lead as the screen shows it. Nothing before it is loaded. */
  abstract lead(): Lead | undefined;
  abstract hasMoved(): boolean;

  make<Made>(how: () => Made): Made {
    return runInInjectionContext(this.injector, how);
  }

  leave(): void {
    if (this.device.top === this.host) this.device.top = undefined;
    this.injector.destroy();
  }
}

/** A screen of the field app. It makes each of its forms once. */
export class LeadScreen extends Screen<LeadInfo> {
  readonly submit = this.make(submitter);
  readonly loaded = this.make(() => new LoadedLead(signal(this.leadId), signal('DL001')));
  private readonly forms = new Map<unknown, unknown>();

  load = () => this.loaded.load();
  lead = () => this.loaded.lead();
  hasMoved = () => this.loaded.hasMoved();

  form<Entries extends object>(table: LeadField<Entries, string>): Form<Entries> {
    const form = this.forms.get(table) ?? new Form(this, table);
    this.forms.set(table, form);
    return form as Form<Entries>;
  }
}

/** A screen of the administrator build. */
export class SiteScreen extends Screen<SiteRecord> {
  readonly submit = this.make(olderSubmitter) as Submit;
  private readonly detail = this.make(
    () => new SiteDetail({ name: '', site: signal({ SITE_ID: this.leadId }) }),
  );

  load = () => this.detail.reload();
  lead = () => (this.detail.site().CURRENT_STAGE ? this.detail.site() : undefined);
  hasMoved = () => this.detail.hasMovedOn();
}

/** A form that a person fills in. What was typed has to stay there until it is saved. */
export class Form<Entries extends object> {
  readonly draft: Draft<Entries>;
  private typed: Record<string, string> = {};

  constructor(
    private readonly screen: LeadScreen,
    private readonly table: LeadField<Entries, string>,
  ) {
    this.draft = screen.make(() => screen.loaded.draft(table));
  }

  /** Fills in one to three of its entries. */
  fill(luck: Luck, choices: Partial<Record<keyof Entries & string, readonly string[]>>): void {
    const chosen: Record<string, string> = {};
    for (let count = 1 + luck.below(3); count > 0; count--) {
      const [name, values] = luck.pick(
        Object.entries<readonly string[]>(choices as object as Record<string, string[]>),
      );
      chosen[name] = luck.pick(values);
    }
    for (const [name, value] of Object.entries(chosen)) {
      if (this.entry(name) === value) continue;
      this.draft.entries.update((entries) => ({ ...entries, [name]: value }));
      this.typed[name] = value;
    }
  }

  /** The typed values, by the lead's members. Reports a typed value that the form no longer shows. */
  wants = (): Record<string, unknown> => {
    for (const [name, value] of Object.entries(this.typed)) {
      if (this.entry(name) === value) continue;
      const text = `${name}: typed ${value}, shows ${String(this.entry(name))}`;
      this.screen.device.world.accuse('vanished', 'app', text);
      delete this.typed[name];
    }
    const entries = this.draft.entries();
    const without = Object.fromEntries(Object.keys(this.typed).map((name) => [name, '']));
    const blank = this.table.send({ ...entries, ...without });
    return Object.fromEntries(
      Object.entries(this.table.send(entries)).filter(([member, value]) => value !== blank[member]),
    );
  };

  saved = (): void => {
    this.typed = {};
  };

  private entry(name: string): unknown {
    return Reflect.get(this.draft.entries(), name);
  }
}
