/** Milliseconds between two tries. They don't grow, so that the part comes soon after a long failure. */
const PAUSE = 3000;

/**
 * Downloads a part of the app that no tap has asked for, such as the side menu. Since nobody could tap to try
 * again, it tries until the download works.
 */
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

/** Resolves when a download has ended or failed. One that hangs holds up the next for a minute only. */
export async function endOf(download: Promise<unknown>): Promise<void> {
  await Promise.race([download.catch(() => undefined), new Promise((resolve) => setTimeout(resolve, LIMIT))]);
}
