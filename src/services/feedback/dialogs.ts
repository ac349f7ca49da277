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
  /** Works with what was typed. The dialog closes only if this gives true, so a failure loses no entry. */
  attempt?: (typed: DialogValues) => Promise<boolean> | boolean;
}

interface Choice extends Pick<DialogChoices, 'chosen'> {
  title: string;
  options: readonly (string | DialogChoices['options'][number])[];
  /** Keeps the dialog open until an option is marked. */
  required?: boolean;
  /** The text of the button beside "Cancel". */
  submit: string;
}

/** The question of a dialog, which stands at the end of its message. */
function questionOf({ title = '', message = [] }: Dialog<unknown>): string {
  const last = [message].flat().at(-1);
  return (typeof last === 'string' ? last : last?.text) ?? title;
}

const textOfPart = (part: MessagePart) =>
  typeof part === 'string' ? part : [part.strong, part.text, part.list].flat().filter(Boolean).join('. ');

/**
 * Opens the dialogs of a view. Once the user has left the view, a dialog that only has to be read names its
 * site, and a question isn't asked any more: over another site's screen, a YES would be meant for that site.
 */
@Injectable({ providedIn: 'root' })
export class Dialogs {
  static readonly isOfEachView = true;

  private readonly overlays = inject(Overlays);
  private readonly toasts = inject(Toasts);
  private readonly loader = inject(Loader);
  private readonly views = inject(OpenViews);
  private readonly view = inject(OpenView);
  /** The name of the view's site, if the user could take a dialog to be about another one. */
  readonly about = computed(() => this.views.nameFor(this.view));

  /**
   * Opens any dialog. Resolves with the `result` of the pressed button, or with nothing when the user
   * closed the dialog otherwise, or had left its view.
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

  /**
   * Whether a step that had to wait may go on. If the user has left its view meanwhile, it may not, and a
   * toast says so.
   */
  mayGoOn(question?: string): boolean {
    if (!this.view.isLeft()) return true;
    const asked = question ? ` before it asked: ${question}` : '.';
    this.toasts.showToast(`This step was not sent, as you had left${asked}`);
    return false;
  }

  /** Asks a question with NO and YES. Resolves with nothing when the user doesn't answer. */
  ask(message: Message, title?: string, cssClass?: string): Promise<boolean | undefined> {
    const buttons = [
      { text: 'NO', result: false },
      { text: 'YES', result: true },
    ];
    return this.open({ title, message, buttons, cssClass });
  }

  /** As `ask`, for a question whose YES loses what was typed. */
  askToDiscard(message: Message): Promise<boolean | undefined> {
    const buttons = [
      { text: 'NO', result: false },
      { text: 'YES', result: true, danger: true },
    ];
    return this.open({ message, buttons });
  }

  /**
   * Asks a question in the middle of a write, which knows only its site: the view whose step is being sent
   * asks it. The loader closes meanwhile, since it would cover the question.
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

  /** As `ask`, but stays pending when the user doesn't answer, so that the caller's step doesn't go on. */
  confirmationAlert(message: Message): Promise<boolean> {
    return whenAnswered(this.ask(message));
  }

  /** Shows the tick of a completed step. Only its button closes the dialog. */
  async successAlert(message: Message, button = 'OK'): Promise<true> {
    await this.open({ tick: true, message, buttons: [{ text: button }], backdropDismiss: false });
    return true;
  }

  /**
   * Asks for one or more texts. Resolves with what was typed, or with nothing after "Cancel". A tap outside
   * doesn't close it.
   */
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

  /**
   * Offers a choice of one option. Resolves with the marked value, with "" when none is marked, or with
   * nothing after "Cancel".
   */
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
