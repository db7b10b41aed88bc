import type { Locator } from '@playwright/test';

/** Drags along the top of some slides, from `from` pixels off their left edge. */
export async function swipeLeft(slides: Locator, from = 380): Promise<void> {
  const { mouse } = slides.page();
  await slides.hover({ position: { x: from, y: 40 } });
  const { x, y } = (await slides.boundingBox())!;
  await mouse.down();
  await mouse.move(x + 40, y + 40, { steps: 8 });
  await mouse.up();
}
