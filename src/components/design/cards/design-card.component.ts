import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import type { DesignProject } from '@services/records/design/design-project';
import { shownDay } from '@services/values/dates';
import { Overlays } from '@services/views/overlays';
import { IconComponent } from '../../ui/icon/icon.component';
import type { DesignActions } from './design-actions';
import { ACTION_ICONS, type DesignAction } from './design-host';
import { DesignMenuComponent } from './design-menu.component';

const PICTURE_LINK = /\.(jpg|jpeg|png|PNG)$/;

/** One design with its actions. Cards stand in a `.design-grid`. */
@Component({
  selector: 'app-design-card',
  imports: [IconComponent],
  templateUrl: './design-card.component.html',
  styleUrl: './design-card.component.css',
  host: { class: 'panel', role: 'article', '[attr.aria-label]': 'project().name' },
})
export class DesignCardComponent {
  readonly project = input.required<DesignProject>();
  readonly actions = input.required<DesignActions>();

  private readonly overlays = inject(Overlays);

  protected readonly icons = ACTION_ICONS;
  /** The buttons below. Voice control needs each word to be part of the button's full name. */
  protected readonly footer = [
    { name: 'openPlanner', word: '3D' },
    { name: 'downloadQuotation', word: 'Quotation' },
    { name: 'downloadRenders', word: 'Images' },
    { name: 'deleteProject', word: 'Delete' },
  ] as const;
  protected readonly marks = computed(() => this.actions().host.marks?.() ?? 'none');
  protected readonly createdOn = computed(() => shownDay(this.project().createdOn));
  /** The link of the design's picture; empty if there is none, or if it can't be loaded. */
  protected readonly picture = linkedSignal(() => {
    const link = this.project().imageUrl ?? '';
    return this.actions().host.showsAnyLink || PICTURE_LINK.test(link) ? link : '';
  });

  protected run(action: DesignAction): void {
    void this.actions().designService(action, this.project());
  }

  protected async openMenu(anchor: Event): Promise<void> {
    const { host, texts } = this.actions();
    const chosen = await this.overlays.present<DesignAction>(DesignMenuComponent, {
      kind: 'popover',
      label: 'Design actions',
      cssClass: 'design-menu',
      anchor,
      inputs: { actions: ['project2DReport', 'techCheckError', ...(host.menu?.() ?? [])], labels: texts },
    });
    if (chosen) this.run(chosen);
  }
}
