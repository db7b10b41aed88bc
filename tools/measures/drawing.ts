/*
 * Measures the drawing pad on a large photo: how long its export freezes the page, whether the
 * waiting notice is seen before that, and what repeated drawings leave in memory. The two parts
 * use windows of their own, so the patched canvas method of the first does not reach the second.
 */
import type { Page } from '@playwright/test';
import { drawAgain, drawOn } from '../../e2e/support/drawing-pad.ts';
import { plainPhoto } from '../../e2e/support/pictures.ts';
import type { Bench } from './support/bench.ts';
import { liveCanvases, usedMemory } from './support/memory.ts';

const OPENINGS = 20;
/** In kB; one drawing that stayed would hold more for its photo alone. */
const ALLOWED_GROWTH = 100;

export default async function measureDrawing(bench: Bench): Promise<void> {
  await measureExport(bench);
  await measureMemory(bench);
}

/** The export of a camera's photo must not keep its own waiting notice from being seen. */
async function measureExport(bench: Bench): Promise<void> {
  const app = await bench.newWindow();
  const pad = await drawOn(app, await plainPhoto(app.page, 4000, 3000));
  await pad.stroke();
  // The watch comes first in the list, so its script is sent to the page before the press that
  // starts the export.
  const [{ framesWithNotice, stall }] = await Promise.all([watchExport(app.page), pad.press('Salvar')]);
  bench.report('Export of a 4000 x 3000 drawing', stall, 'ms');
  bench.report('Waiting notice before that export', framesWithNotice, 'frames', { atLeast: 1 });
}

async function measureMemory(bench: Bench): Promise<void> {
  const app = await bench.newWindow({ forMemory: true, reducedMotion: 'reduce' });
  const pad = await drawOn(app, await plainPhoto(app.page, 4000, 3000));
  const afterOpenings = async () => {
    for (let opening = 0; opening < OPENINGS; opening++) {
      await pad.stroke();
      await pad.press('Quadrado');
      await pad.press('Voltar');
      await drawAgain(app);
    }
    return { memory: await usedMemory(app.page), canvases: await liveCanvases(app.page) };
  };
  // The first twenty openings are a warm-up: what is loaded once and kept falls into this figure,
  // and only growth during the second twenty is reported.
  const before = await afterOpenings();
  const after = await afterOpenings();
  const left = `Left by ${OPENINGS} drawings`;
  bench.report(left, after.memory - before.memory, 'kB', { atMost: ALLOWED_GROWTH });
  bench.report(left, after.canvases - before.canvases, 'canvases', { atMost: 0 });
}

/** Counts the frames that show the waiting notice until a canvas is encoded, and times the gap that follows them. */
function watchExport(page: Page): Promise<{ framesWithNotice: number; stall: number }> {
  return page.evaluate(
    () =>
      new Promise((resolve) => {
        let framesWithNotice = 0;
        let lastFrame = performance.now();
        const count = () => {
          const notice = document.querySelector('ion-loading .loading-wrapper');
          if (notice?.checkVisibility() && Number(getComputedStyle(notice).opacity) > 0.5) framesWithNotice++;
          // Noted for frames without the notice too, so the stall runs from the last frame of
          // whatever kind.
          lastFrame = performance.now();
          requestAnimationFrame(count);
        };
        count();
        const encode = HTMLCanvasElement.prototype.toDataURL;
        // A plain function, not an arrow, since it needs the canvas as its "this" to hand on to
        // the real method.
        HTMLCanvasElement.prototype.toDataURL = function (...format) {
          const picture = encode.apply(this, format);
          // Taken after the encoding, which thus counts as part of the stall: a last frame at 1000
          // ms and an encoding done at 1450 ms give 450.
          resolve({ framesWithNotice, stall: performance.now() - lastFrame });
          return picture;
        };
      }),
  );
}
