/*
 * Checks on one rendered card that a new address under the same attachment id leaves the audio
 * element's `src` alone, while a new id replaces it.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { CardAttachedComponent } from './card-attached.component';

it('keeps its player on the first address of an audio', () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const card = TestBed.createComponent(CardAttachedComponent);
  const played = (attachment_id: number, resource: string) => {
    card.componentRef.setInput('attach', {
      attachment_id,
      resource,
      type: 'audio',
      resource_display: 'a.mp3',
    });
    // The input reaches the DOM with this pass; reading `src` earlier would give the previous
    // state.
    card.detectChanges();
    return card.nativeElement.querySelector('audio').getAttribute('src');
  };
  expect([played(1, 'a?1'), played(1, 'a?2'), played(2, 'b')]).toEqual(['a?1', 'a?1', 'b']);
});
