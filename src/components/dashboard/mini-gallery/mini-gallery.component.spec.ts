/*
 * Checks how the gallery divides its five boxes between photos, a counter and empty places, and
 * which place each button reports.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { MiniGalleryComponent } from './mini-gallery.component';

// Covers both sides of the limit: 5 photos fill the row, while with 6 the counter takes the last
// box, so 4 are shown and 2 counted.
it.each([
  [0, 0, '', 5],
  [2, 2, '', 3],
  [5, 5, '', 0],
  [6, 4, '+2', 0],
  [12, 4, '+8', 0],
])('%d photos: %d are shown, "%s" are counted, %d boxes stay empty', async (count, shown, surplus, empty) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const fixture = TestBed.createComponent(MiniGalleryComponent);
  const pressed: number[] = [];
  fixture.componentInstance.clickPhoto.subscribe((place) => pressed.push(place));
  fixture.componentRef.setInput('photos', Array(count).fill({ path: 'a.jpg' }));
  await fixture.whenStable();
  const row = fixture.nativeElement as HTMLElement;

  expect(row.querySelectorAll('pm-photo-tile')).toHaveLength(shown);
  expect(row.textContent.trim()).toBe(surplus);
  expect(row.querySelectorAll('span')).toHaveLength(empty);
  for (const button of row.querySelectorAll('button')) button.click();
  // With 12 photos, four tiles and the counter report 0 to 4; with 2, the slice leaves [0, 1].
  expect(pressed).toEqual([0, 1, 2, 3, 4].slice(0, count));
});
