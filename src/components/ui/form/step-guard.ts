/**
 * Most steps take values and know no form, so they can't see what is wrong with a control. This gives the function that has
 * `stops` asked at each later step of the form, stage detail or desk around the control, before that begins. A step that was
 * stopped can be taken after all. A button outside the footer that sends the entries too is marked `data-sends-entries`.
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
