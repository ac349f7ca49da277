import { computed, inject, Injectable } from '@angular/core';
import type { Held } from '../values/held';
import { OpenView } from '../views/open-view';
import { OpenViews } from '../views/open-views';
import { Overlays } from '../views/overlays';
import type { Dialog, DialogChoices, DialogValues, Message, MessagePart } from './dialog';
import { DialogComponent } from './dialog.component';
import { Loader } from './loader';
import { Toasts } from './toasts';

const READ_ONLY = 'You can read this, but not change it.';

/** Resolves with an answer, and stays pending for good when there is none. */
export async function whenAnswered<Result>(result: Promise<Result | undefined>): Promise<Result> {
  return (await result) ?? new Promise<never>(() => undefined);
}

interface Prompt extends Pick<Dialog<unknown>, 'title' | 'message' | 'inputs'> {
  /** The text of the button beside "Cancel". */
  submit: string;
  /** Shows the values, and says that they can't be changed. */
  readonly?: boolean;
  /** Works with what was typed. Unless it gives true the dialog stays, so that a failure costs no entry. */
  attempt?: (typed: DialogValues) => Promise<boolean> | boolean;
}

interface Choice extends Pick<DialogChoices, 'chosen'> {
  title: string;
  options: readonly (string | DialogChoices['options'][number])[];
  /** Keeps the dialog open until one is marked. */
  required?: boolean;
  /** The text of the button beside "Cancel". */
  submit: string;
}

/** What a dialog asks stands at the end of its message. */
function questionOf({ title = '', message = [] }: Dialog<unknown>): string {
  const last = [message].flat().at(-1);
  return (typeof last === 'string' ? last : last?.text) ?? title;
}

const textOfPart = (part: MessagePart) =>
  typeof part === 'string' ? part : [part.strong, part.text, part.list].flat().filter(Boolean).join('. ');

/**
 * In a view, the dialogs are the view's own. Once that was left, what only has to be read names its site, and what asks for
 * an answer doesn't come up any more: over another site's screen, a YES would be meant for that.
 */
@Injectable({ providedIn: 'root' })
export class Dialogs {
  static readonly isOfEachView = true;

  private readonly overlays = inject(Overlays);
  private readonly toasts = inject(Toasts);
  private readonly loader = inject(Loader);
  private readonly views = inject(OpenViews);
  private readonly view = inject(OpenView);
  /** The name of the view's site, where that isn't plain. */
  readonly about = computed(() => this.views.nameFor(this.view));

  /**
   * Opens any alert. Resolves with the `result` of the button pressed, or with nothing when it was left, or could not be
   * asked any more.
   */
  async open<Result>(dialog: Dialog<Result>): Promise<Result | undefined> {
    const isQuestion = !dialog.isOffer && (dialog.buttons.length > 1 || !!dialog.inputs);
    if (isQuestion && !this.mayGoOn(questionOf(dialog))) return undefined;
    const title = dialog.title ?? (dialog.tick ? 'Done' : undefined);
    const said = [this.about(), title, ...[dialog.message ?? []].flat().map(textOfPart)].filter(Boolean);
    return this.overlays.present(DialogComponent, {
      kind: 'alert',
      label: said.join('. '),
      title,
      key: dialog.key ?? JSON.stringify([this.about(), title, dialog.message]),
      inputs: { dialog, about: this.about },
      cssClass: dialog.cssClass,
      backdropDismiss: dialog.backdropDismiss,
    });
  }

  /** Whether a step that had to wait still meets its view, or else ends. The person hears of that. */
  mayGoOn(question?: string): boolean {
    if (!this.view.isLeft()) return true;
    const asked = question ? ` before it asked: ${question}` : '.';
    this.toasts.showToast(`This step was not sent, as you had left${asked}`);
    return false;
  }

  /** NO or YES, for a caller that must also go on when the question is left unanswered. */
  ask(message: Message, title?: string, cssClass?: string): Promise<boolean | undefined> {
    const buttons = [
      { text: 'NO', result: false },
      { text: 'YES', result: true },
    ];
    return this.open({ title, message, buttons, cssClass });
  }

  /**
   * A question in the middle of a write, which knows only its site: it is asked for the view whose step that is. The loader
   * would cover it.
   */
  async askAmidst(question: string, siteId: Held): Promise<boolean> {
    const dialogs = this.views.workingOn(siteId).get(Dialogs);
    const loading = dialogs.view.isLeft() ? undefined : this.loader.loading();
    if (loading) this.loader.dismissLoader();
    const isAgreed = (await dialogs.ask(question)) === true;
    if (isAgreed && loading) this.loader.showLoader(loading);
    return isAgreed;
  }

  /** As `ask`, with "No" and "Yes", as the administrator build mostly writes them. */
  confirm(message: Message): Promise<boolean | undefined> {
    return this.open({ message, buttons: [{ text: 'No' }, { text: 'Yes', result: true }] });
  }

  /** As `confirm`, with "Yes" before "No". */
  confirmYesFirst(message: Message): Promise<boolean | undefined> {
    return this.open({ message, buttons: [{ text: 'Yes', result: true, primary: true }, { text: 'No' }] });
  }

  /** NO or YES. Leaving the question is not a NO: the caller's step doesn't go on. */
  confirmationAlert(message: Message): Promise<boolean> {
    return whenAnswered(this.ask(message));
  }

  /** The tick of a completed step; only OK closes it. */
  async successAlert(message: Message, button = 'OK'): Promise<true> {
    await this.open({ tick: true, message, buttons: [{ text: button }], backdropDismiss: false });
    return true;
  }

  /** Resolves with what was typed, or with nothing after "Cancel". A tap outside doesn't close it. */
  async prompt({
    submit,
    readonly = false,
    attempt = () => true,
    inputs,
    message,
    ...texts
  }: Prompt): Promise<DialogValues | undefined> {
    let typed: DialogValues | undefined;
    const handler = async (values: DialogValues) => {
      if (!(await attempt(values))) return false;
      typed = values;
      return true;
    };
    await this.open({
      ...texts,
      message: readonly ? [message ?? [], READ_ONLY].flat() : message,
      inputs: inputs?.map((input) => ({ readonly, ...input })),
      buttons: [{ text: 'Cancel' }, ...(readonly ? [] : [{ text: submit, handler }])],
      backdropDismiss: false,
    });
    return typed;
  }

  /** Resolves with the marked value, with "" when none is marked, or with nothing after "Cancel". */
  async choose({ title, options, chosen, required, submit }: Choice): Promise<string | undefined> {
    let marked: string | undefined;
    const handler = ({ choice = '' }) => (required && !choice ? false : (marked = choice));
    const labelled = options.map((one) => (typeof one === 'string' ? { value: one, label: one } : one));
    await this.open({
      title,
      choices: { type: 'radio', options: labelled, chosen },
      buttons: [{ text: 'Cancel' }, { text: submit, handler }],
    });
    return marked;
  }

  async notice(title: string | undefined, message?: Message, button = 'OK'): Promise<void> {
    await this.open({ title, message, buttons: [{ text: button }] });
  }

  /** Says why something was not done; only OK closes it. */
  async failureAlert(message: Message): Promise<void> {
    await this.open({ message, buttons: [{ text: 'OK' }], backdropDismiss: false });
  }
}
