import type { Signal } from '@angular/core';

/** One of a paragraph (line feeds break it), a heading, a list, or a line of values behind bold captions. */
export interface MessageBlock {
  text?: string;
  strong?: string;
  list?: string[];
  captions?: Record<string, string | undefined>;
  /** Parts that scroll by themselves when they are many, so that the rest of the message stays in sight. */
  scrolling?: MessagePart[];
  cssClass?: string;
}

/** Dialogs take texts only, never markup. */
export type MessagePart = string | MessageBlock;
export type Message = MessagePart | MessagePart[];

export interface DialogInput {
  name: string;
  label: string;
  type?: 'text' | 'password' | 'textarea';
  inputmode?: 'numeric';
  value?: string;
  placeholder?: string;
  maxlength?: number;
  readonly?: boolean;
}

/** Radio buttons or check boxes. A marked radio button's value reaches the handler as `choice`. */
export interface DialogChoices {
  type: 'radio' | 'checkbox';
  options: readonly { value: string; label: string }[];
  chosen?: string;
}

export type DialogValues = Record<string, string>;

export interface DialogButton<Result> {
  text: string;
  /** What the dialog resolves with. */
  result?: Result;
  /** The button that Enter presses; the last one unless another says so. */
  primary?: boolean;
  disabled?: Signal<boolean>;
  /** Gets what was typed, without the blanks around it. Returning false keeps the dialog open. */
  handler?: (values: DialogValues) => unknown;
}

export interface Dialog<Result> {
  /** Tells it apart from other dialogs, if not its texts. */
  key?: string;
  title?: string;
  /** Shows the tick of a completed step. */
  tick?: boolean;
  message?: Message;
  inputs?: DialogInput[];
  choices?: DialogChoices;
  buttons: DialogButton<Result>[];
  cssClass?: string;
  backdropDismiss?: boolean;
  /** It only offers what has become ready, so it may come late. */
  isOffer?: boolean;
}
