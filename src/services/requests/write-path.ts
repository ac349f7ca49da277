declare const turn: unique symbol;

/** Proves that it is a write's turn. Only `Writes` can give one, so nothing can be stored without it. */
export interface Turn {
  readonly [turn]: true;
}

/** The path of an operation that stores something that the user has asked for. */
export class WritePath {
  readonly path: string;

  constructor(path: string) {
    this.path = path;
  }
}
