import { DestroyRef, Directive, ElementRef, inject, output } from '@angular/core';

/** Emits when its element comes into sight, and also if it is in sight from the start. */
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
