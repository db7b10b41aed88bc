/*
 * Checks that status bar and orientation follow the wishes of what is shown. Page and dialog add
 * theirs on entering and withdraw them on leaving or being destroyed, and spies on `phoneFrame`
 * record what the phone is told.
 */
import { Component, signal, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { type Orientation, phoneFrame } from '@/util/device/phone-frame';
import { PlatformService } from '@/util/platform/platform.service';
import { PhoneFrameService, usePhoneFrame } from './phone-frame.service';

const orientation = signal<Orientation>('portrait');

@Component({ selector: 'page-sample', template: '' })
class Page {
  constructor() {
    usePhoneFrame({ statusBar: 'blue', orientation });
  }
}

@Component({ template: '' })
class Dialog {
  constructor() {
    usePhoneFrame({ orientation: 'free' });
  }
}

afterEach(() => vi.restoreAllMocks());

it('the frame follows what is shown, and is as usual again however that goes', () => {
  const colour = vi.spyOn(phoneFrame, 'colourStatusBar').mockResolvedValue();
  const turn = vi.spyOn(phoneFrame, 'turn').mockResolvedValue();
  const frame = () => {
    // The service works through effects, which have to run before the last calls are read.
    TestBed.tick();
    return [colour.mock.lastCall?.[0], turn.mock.lastCall?.[0]];
  };
  const show = (component: Type<unknown>) => {
    const fixture = TestBed.createComponent(component);
    fixture.nativeElement.dispatchEvent(new Event('ionViewWillEnter'));
    return fixture;
  };
  // Outside the installed app `start` returns at once, and nothing would be recorded.
  TestBed.configureTestingModule({ providers: [{ provide: PlatformService, useValue: { isApp: true } }] });
  TestBed.inject(PhoneFrameService).start();

  const page = show(Page);
  expect(frame()).toEqual(['#063dfe', 'portrait']);
  orientation.set('landscape');
  expect(frame()).toEqual(['#063dfe', 'landscape']);
  const dialog = show(Dialog);
  // Each aspect is looked up by itself: the dialog wishes no colour, so the page's blue stays
  // under its orientation.
  expect(frame()).toEqual(['#063dfe', 'free']);
  dialog.destroy();
  expect(frame()).toEqual(['#063dfe', 'landscape']);
  page.nativeElement.dispatchEvent(new Event('ionViewWillLeave'));
  // No wish is left, so both fall back to the usual.
  expect(frame()).toEqual(['#66ccff', 'portrait']);
});
