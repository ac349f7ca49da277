import { inject, Injectable } from '@angular/core';
import { HttpHelper } from '../requests/http-helper';
import { Turns } from '../values/turns';

/** Over a weak line, more of them would all run out of time together. */
const AT_ONCE = 3;

/** A few files at a time go into the store, whichever screens they come from, and the clock of each starts with its turn. */
@Injectable({ providedIn: 'root' })
export class UploadTurns {
  private readonly http = inject(HttpHelper);
  private turns = new Turns(AT_ONCE);
  private generation = 0;

  take<Reply>(upload: () => Promise<Reply>): Promise<Reply> {
    // What was on its way at a logout never ends, and what was waiting behind it is not sent.
    if (this.generation !== this.http.currentGeneration) {
      this.generation = this.http.currentGeneration;
      this.turns = new Turns(AT_ONCE);
    }
    return this.turns.take(upload);
  }
}
