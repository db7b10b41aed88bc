/*
 * Renders the fullscreen page with a message that names no sender and checks that the picture and
 * the header still appear.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { DrawingsService } from '@/icons/pm-icon/drawings.service';
import { PageRef } from '@/util/navigation/page-ref';
import { FullscreenImageChatPage } from './fullscreen-image-chat.page';

it('shows a picture also from an unknown sender', () => {
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: PageRef, useValue: {} },
      { provide: DrawingsService, useValue: { load: async () => '' } },
    ],
  });
  const page = TestBed.createComponent(FullscreenImageChatPage);
  // There is neither from nor fromUser here. The header is left with the time alone, which is why
  // its whole text must equal '09:05'.
  page.componentRef.setInput('message', { type: 'image', attach: 'photo.jpg', sendDate: '09:05' });
  page.detectChanges();
  expect(page.nativeElement.querySelector('main img').getAttribute('src')).toBe('photo.jpg');
  expect(page.nativeElement.querySelector('pm-profile-header-chat').textContent).toBe('09:05');
});
