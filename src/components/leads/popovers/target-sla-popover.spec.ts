import { TestBed } from '@angular/core/testing';
import { OverlayRef, Overlays } from '@services/feedback/overlays';
import { HttpHelper } from '@services/requests/http-helper';
import { today } from '@services/values/dates';
import { expect, it, vi } from 'vitest';
import { TargetSlaPopoverComponent } from './target-sla-popover.component';

it('an unplanned site gets its new target with one of the fixed reasons', async () => {
  const putMethod = vi.fn().mockResolvedValue({ SUCCESS: '1' });
  const close = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: HttpHelper, useValue: { putMethod } },
      { provide: OverlayRef, useValue: { close } },
      { provide: Overlays, useValue: {} },
    ],
  });
  const fixture = TestBed.createComponent(TargetSlaPopoverComponent);
  fixture.componentRef.setInput('data', {
    siteId: '240001',
    slaDate: today(),
    slaReason: 'An earlier reason',
    currentStage: 'INSTALLATION',
    isOverdue: 'YES',
    from: 'unplanned-sites',
  });
  await fixture.whenStable();
  const popover = fixture.nativeElement as HTMLElement;
  const done = popover.querySelector<HTMLButtonElement>('.primary')!;
  expect(done.disabled).toBe(true);

  popover.querySelector<HTMLElement>('[type=radio]')!.click();
  await fixture.whenStable();
  done.click();
  await vi.waitFor(() => expect(close).toHaveBeenCalledWith(expect.objectContaining({ SLA_OVERDUE: 'NO' })));
  expect(putMethod).toHaveBeenCalledWith(
    'update_site',
    expect.objectContaining({
      TARGET_SLA_REMARKS: 'Material Unavailability',
      SLA_TYPE: 'UNPLANNED_TARGET_SLA',
    }),
  );
});
