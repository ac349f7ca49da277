import type { Signal } from '@angular/core';

/** A part of a message: a paragraph (line feeds break it), a heading, a list, or values with captions. */
export interface MessageBlock {
  text?: string;
  strong?: string;
  list?: string[];
  captions?: Record<string, string | undefined>;
  /** Parts that scroll by themselves when there are many, so that the rest of the message stays in sight. */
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
  /** Whether Enter presses this button. If no button says so, it presses the last one. */
  primary?: boolean;
  /** Shows the button in red, because pressing it loses something. */
  danger?: boolean;
  disabled?: Signal<boolean>;
  /** Gets what was typed, without blanks around it. If it returns false, the dialog stays open. */
  handler?: (values: DialogValues) => unknown;
}

export interface Dialog<Result> {
  /** Tells the dialog apart from others, so that it opens only once at a time. By default, its texts do. */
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
  /** Marks an offer, such as a finished file. It also opens after the user has left its view. */
  isOffer?: boolean;
}
