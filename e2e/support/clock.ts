/**
 * Moves the clock of Node, or of a page, by so many milliseconds. A page gets the function as text, so it
 * must not use anything from outside.
 */
export function moveClock(by: number): void {
  const now = Date.now;
  Date.now = () => now() + by;
  globalThis.Date = new Proxy(Date, {
    construct: (date, given: [], made) =>
      Reflect.construct(date, given.length ? given : [date.now()], made) as Date,
  });
}
