/*
 * Renders the component once per row and compares the text of `.period`.
 */
import { TestBed } from '@angular/core/testing';
import { ManualInfoComponent } from './manual-info.component';

const MANUAL = {
  id: 1,
  photo: null,
  name: 'Natal',
  start: '2026-12-01 08:00:00',
  end: '2026-12-24 23:59:00',
  endstore: '2026-12-20 20:00:00',
};

// Same manual, different end: the 24th for head office, the 20th for stores, and the start alone
// when `endstore` is empty.
it.each([
  [false, MANUAL, /^01 \w+ 2026 - 20 \w+ 2026$/],
  [true, MANUAL, /^01 \w+ 2026 - 24 \w+ 2026$/],
  [false, { ...MANUAL, endstore: '' }, /^01 \w+ 2026$/],
])('ends the period for head office (%s) or for stores', (isAdm, manual, period) => {
  const card = TestBed.createComponent(ManualInfoComponent);
  card.componentRef.setInput('manual', manual);
  card.componentRef.setInput('isAdm', isAdm);
  // Comes after both inputs, since rendering reads the required `manual`.
  card.detectChanges();
  expect(card.nativeElement.querySelector('.period').textContent.trim()).toMatch(period);
});
