/*
 * Presses the button without and with phones, and follows the press through `PhoneCallService` to
 * the address that is opened. The platform, the option sheet and the loading notice are replaced,
 * so the test itself runs the handlers that the sheet was given.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService, type SheetOption } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';
import { CallButtonComponent } from './call-button.component';

it('offers the phones of a store with their area codes, and dials without brackets', () => {
  const choose = vi.fn<(options: SheetOption[]) => void>();
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: PlatformService, useValue: { isApp: true } },
      { provide: OptionSheetService, useValue: { choose } },
      { provide: NoticeService, useValue: { whileLoading: (work: () => unknown) => work() } },
    ],
  });
  const fixture = TestBed.createComponent(CallButtonComponent);
  // Both inputs are required, so they are set before the first change detection, which would throw
  // without them.
  const press = (phones?: object) => {
    fixture.componentRef.setInput('storeName', 'Centro');
    fixture.componentRef.setInput('phones', phones);
    fixture.detectChanges();
    fixture.nativeElement.querySelector('button').click();
  };

  // No phones leave the button disabled, and a click on a disabled button fires no event.
  press(undefined);
  expect(choose).not.toHaveBeenCalled();

  press([
    { ddd: '11', phone: '32001000' },
    { ddd: null, phone: '08001234' },
  ]);
  const [options] = choose.mock.lastCall!;
  expect(options.map(({ text }) => text)).toEqual([{ plain: '(11) 32001000' }, { plain: '08001234' }]);
  // The addresses are read without waiting, so each handler has to open its own synchronously.
  for (const { handler } of options) void handler();
  expect(open.mock.calls.map(([address]) => address)).toEqual(['tel:1132001000', 'tel:08001234']);
  open.mockRestore();
});
