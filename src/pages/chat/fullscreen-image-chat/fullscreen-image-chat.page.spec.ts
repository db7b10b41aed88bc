import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { DrawingsService } from '@/icons/pm-icon/drawings.service';
import { PageRef } from '@/util/navigation/page-ref';
import { FullscreenImageChatPage } from './fullscreen-image-chat.page';

it.each([
  [1000, 1500, 'portrait'],
  [1000, 1000, 'even'],
  [1500, 1000, 'landscape'],
])('shows a picture of %i by %i as %s, also from an unknown sender', (width, height, orientation) => {
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: PageRef, useValue: {} },
      { provide: DrawingsService, useValue: { load: async () => '' } },
    ],
  });
  const page = TestBed.createComponent(FullscreenImageChatPage);
  page.componentRef.setInput('message', { type: 'image', attach: 'photo.jpg', sendDate: '09:05' });
  page.detectChanges();

  const image: HTMLImageElement = page.nativeElement.querySelector('main img');
  Object.defineProperties(image, { naturalWidth: { value: width }, naturalHeight: { value: height } });
  image.dispatchEvent(new Event('load'));
  page.detectChanges();
  expect(image.className).toBe(orientation);
  expect(page.nativeElement.querySelector('pm-profile-header-chat').textContent).toBe('09:05');
});
