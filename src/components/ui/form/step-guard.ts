/**
 * Lets a control hold back a step because of its own text. Once the returned function was called, each tap on a step
 * of the form, stage detail or desk around the control first asks `stops`. `takeAfterAll` repeats the tap. Buttons
 * outside the footer that send entries need `data-sends-entries`.
 */
export function stepGuard(
  control: () => HTMLElement,
  stops: (takeAfterAll: () => void) => boolean,
): () => void {
  const guard = (event: Event) => {
    const button =
      event instanceof SubmitEvent
        ? event.submitter
        : (event.target as Element).closest<HTMLElement>('.footer .button, [data-sends-entries]');
    const isStep = event.type === 'submit' || !!button;
    const takeAfterAll = () =>
      event.type === 'submit' ? (event.target as HTMLFormElement).requestSubmit(button) : button?.click();
    if (!isStep || !control().isConnected || !stops(takeAfterAll)) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  return () => {
    const steps = control().closest('form, app-detail-frame, app-desk-detail');
    steps?.addEventListener(steps.matches('form') ? 'submit' : 'click', guard, { capture: true });
  };
}
