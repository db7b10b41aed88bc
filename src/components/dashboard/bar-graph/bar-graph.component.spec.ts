/*
 * Renders the bar with real inputs and checks its text and tone in the DOM.
 */
import { TestBed } from '@angular/core/testing';
import { BarGraphComponent, type BarGraphData } from './bar-graph.component';
import { barLabel } from './bar-label';

/**
 * Waits until the fixture is stable, since the inputs reach the template only with change
 * detection.
 */
async function draw(data: Partial<BarGraphData>): Promise<HTMLElement> {
  const fixture = TestBed.createComponent(BarGraphComponent);
  const shown = { percentage: 0, progress: true, activateAnimations: true, ...data };
  fixture.componentRef.setInput('data', shown);
  await fixture.whenStable();
  return fixture.nativeElement as HTMLElement;
}

// The cases stand at the limits of the tones. The tone comes from the unrounded figure: 49.9 reads
// 50% but is still "danger", and 75.6 reads 76% but is still "warning".
it.each([
  [49.9, false, '50%', 'danger'],
  [50, false, '50%', 'warning'],
  [75.6, false, '76%', 'warning'],
  [76, false, '76%', 'success'],
  [10, true, '10%', 'info'],
])(
  'a bar of %d (in the neutral colour: %s) reads %s and is "%s"',
  async (percentage, colorDefault, text, tone) => {
    const bar = await draw({ percentage, colorDefault });
    expect(bar.textContent.trim()).toBe(text);
    expect(bar.querySelector('[data-tone]')?.getAttribute('data-tone')).toBe(tone);
  },
);

it('shows a name as it was typed', async () => {
  // The name goes through `innerHTML`, so the exact text comes back only if its markup was escaped
  // once.
  const bar = await draw({ description: barLabel('Vão < 2 m <img src="x">', '(1/2)') });
  expect(bar.textContent).toContain('Vão < 2 m <img src="x"> (1/2)');
});
