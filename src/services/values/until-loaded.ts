/** Milliseconds. It stays the same, or a line that was down for long would cost as long again. */
const PAUSE = 3000;

/** For a part of the app that nobody asks for, and so nobody can ask for again: it is fetched until it comes. */
export async function untilLoaded<Part>(load: () => Promise<Part>): Promise<Part> {
  for (;;) {
    try {
      return await load();
    } catch (failure) {
      console.warn('A part of the app could not be loaded, and is fetched again', failure);
      await new Promise((resume) => setTimeout(resume, PAUSE));
    }
  }
}

/** Milliseconds. */
const LIMIT = 60_000;

/** Ends with a download, however that ends. One that hangs holds up the next for a minute only. */
export async function endOf(download: Promise<unknown>): Promise<void> {
  await Promise.race([download.catch(() => undefined), new Promise((resolve) => setTimeout(resolve, LIMIT))]);
}
