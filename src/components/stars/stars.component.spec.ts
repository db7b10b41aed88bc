/*
 * Checks the borders at which a star turns half or full, by counting the rendered elements of each
 * class.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { StarsComponent } from './stars.component';

// At 0.25 the first star lacks 75 hundredths and is half; at 0.24 it lacks 76 and stays empty.
it.each([
  [0.24, 0, 0],
  [0.25, 0, 1],
  [3.24, 3, 0],
  [3.3, 3, 1],
  [4.74, 4, 1],
  [4.75, 5, 0],
])('shows an average of %d as %i full and %i half stars', (value, full, half) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const stars = TestBed.createComponent(StarsComponent);
  stars.componentRef.setInput('value', value);
  stars.detectChanges();
  const count = (fill: string) => stars.nativeElement.querySelectorAll(fill).length;
  expect([count('.full'), count('.half')]).toEqual([full, half]);
});
