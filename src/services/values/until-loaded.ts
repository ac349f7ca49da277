/** Milliseconds. */
const PAUSE = 2000;

/** For a part of the app that nobody asks for, and so nobody can ask for again: it is fetched until it comes. */
export async function untilLoaded<Part>(load: () => Promise<Part>): Promise<Part> {
  for (let pause = PAUSE; ; pause *= 2) {
    try {
      return await load();
    } catch (failure) {
      console.warn('A part of the app could not be loaded, and is fetched again', failure);
      await new Promise((resume) => setTimeout(resume, pause));
    }
  }
}
