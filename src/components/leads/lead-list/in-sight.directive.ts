import { DestroyRef, Directive, ElementRef, inject, output } from '@angular/core';

/** Tells when its element comes into sight; also when it is there from the start, which no scroll event does. */
@Directive({ selector: '[appInSight]' })
export class InSightDirective {
  readonly appInSight = output();

  constructor() {
    const observer = new IntersectionObserver((entries) => {
      if (entries.at(-1)?.isIntersecting) this.appInSight.emit();
    });
    observer.observe(inject<ElementRef<Element>>(ElementRef).nativeElement);
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }
}
