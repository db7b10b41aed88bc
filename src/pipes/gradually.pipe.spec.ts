/*
 * Renders a list through the pipe and records its length after each change of the page, so the
 * steps of drawing can be compared.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { GraduallyPipe } from './gradually.pipe';

const LONG = Array.from({ length: 250 }, (_, row) => row);

@Component({ imports: [GraduallyPipe], template: '@for (row of rows() | gradually; track row) {<hr />}' })
class SampleList {
  readonly rows = signal(LONG);
}

it('a long list comes bit by bit, stays whole when it is read anew, and begins again after a search', async () => {
  const fixture = TestBed.createComponent(SampleList);
  const page: HTMLElement = fixture.nativeElement;
  const lengths: number[] = [];
  new MutationObserver(() => lengths.push(page.childElementCount)).observe(page, { childList: true });
  const show = async (rows: number[]) => {
    lengths.length = 0;
    fixture.componentInstance.rows.set(rows);
    // The count alone would not do: when 250 rows replace 250, it matches before anything was
    // redrawn.
    await vi.waitUntil(() => page.childElementCount === rows.length && lengths.length);
    return lengths;
  };
  // The length doubles from 25 to 100, then grows by 100, and the last step is cut at 250.
  expect(await show(LONG)).toEqual([25, 50, 100, 200, 250]);
  expect(await show([...LONG.slice(1), 250])).toEqual([250]);
  expect(await show(LONG.slice(0, 12))).toEqual([12]);
  expect(await show(LONG)).toEqual([25, 50, 100, 200, 250]);
});
