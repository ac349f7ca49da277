import { ApplicationRef, createComponent, inject, Injectable, Injector, type Type } from '@angular/core';
import { type OverlayOptions, OverlayRef } from '@services/views/overlays';
import { vi } from 'vitest';

/** An open dialog, as a user meets it. */
export class TestDialog {
  constructor(
    private readonly element: HTMLElement,
    readonly options: OverlayOptions,
  ) {}

  /** The title and each block of the message. */
  get lines(): string[] {
    const blocks = [...this.element.querySelectorAll('h2, h3, p, li')];
    return blocks.map((block) => block.textContent.replace(/ +/g, ' ').trim());
  }

  field(placeholder: string): HTMLInputElement {
    const field = this.element.querySelector<HTMLInputElement>(`[placeholder="${placeholder}"]`);
    if (!field) throw new Error(`The dialog has no field "${placeholder}"`);
    return field;
  }

  button(text: string): HTMLButtonElement {
    const button = [...this.element.querySelectorAll('button')].find(
      (one) => (one.getAttribute('aria-label') ?? one.textContent.trim()) === text,
    );
    if (!button) throw new Error(`The dialog has no button "${text}"`);
    return button;
  }

  /** Types the values, by the placeholders of their fields, and presses the button. */
  press(text: string, values: Record<string, string> = {}): void {
    for (const [placeholder, value] of Object.entries(values)) this.field(placeholder).value = value;
    this.button(text).click();
  }
}

/** Stands in for `Overlays`: draws the real dialogs, but without Ionic's overlay around them. */
@Injectable()
export class TestOverlays {
  private readonly application = inject(ApplicationRef);

  readonly opened = new Set<TestDialog>();

  present(component: Type<unknown>, options: OverlayOptions): Promise<unknown> {
    return new Promise((resolve) => {
      const close = (result: unknown) => {
        this.opened.delete(dialog);
        view.destroy();
        resolve(result);
      };
      const hostElement = document.body.appendChild(document.createElement('div'));
      const view = createComponent(component, {
        hostElement,
        environmentInjector: this.application.injector,
        elementInjector: Injector.create({ providers: [{ provide: OverlayRef, useValue: { close } }] }),
      });
      for (const [name, value] of Object.entries(options.inputs ?? {})) view.setInput(name, value);
      this.application.attachView(view.hostView);
      const dialog = new TestDialog(hostElement, options);
      this.opened.add(dialog);
    });
  }

  /** Waits for the dialog that has this title, or begins with this line. */
  dialog(firstLine: string): Promise<TestDialog> {
    return vi.waitUntil(
      () => {
        this.application.tick();
        return [...this.opened].find(({ lines }) => lines[0] === firstLine);
      },
      { timeout: 10_000, interval: 5 },
    );
  }
}
