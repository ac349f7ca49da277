declare const turn: unique symbol;

/** Proves that a write has its turn. Only `Writes` gives one, so nothing can be stored past it. */
export interface Turn {
  readonly [turn]: true;
}

/** The path of an operation that stores something a person has asked for. */
export class WritePath {
  readonly path: string;

  constructor(path: string) {
    this.path = path;
  }
}
