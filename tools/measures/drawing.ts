import type { Page } from '@playwright/test';
import { drawOn } from '../../e2e/support/drawing-pad.ts';
import { plainPhoto } from '../../e2e/support/pictures.ts';
import type { App } from '../../e2e/support/test.ts';
import { liveCanvases, usedMemory } from './memory.ts';

const OPENINGS = 20;
/** In kB; one drawing that stayed would hold more for its photo alone. */
const ALLOWED_GROWTH = 100;

/** Prints how the export of a camera's photo goes; fails when it keeps its own waiting notice from being seen. */
export async function measureDrawingExport(app: App): Promise<void> {
  await app.openWorkbench('drawing');
  const pad = await drawOn(app, await plainPhoto(app.page, 4000, 3000));
  await pad.stroke();
  const [{ framesWithNotice, stall }] = await Promise.all([watchExport(app.page), pad.press('Salvar')]);
  console.log(
    `Export of a 4000 x 3000 drawing: ${stall.toFixed(0)} ms, after ${framesWithNotice} frames with its waiting notice`,
  );
  if (!framesWithNotice) throw new Error('The export of a drawing begins before its notice is painted');
}

/** Prints what the drawing dialog leaves in memory; fails when that is anything. */
export async function measureDrawingMemory(app: App): Promise<void> {
  await app.openWorkbench('drawing');
  const photo = await plainPhoto(app.page, 4000, 3000);
  const afterOpenings = async () => {
    for (let opening = 0; opening < OPENINGS; opening++) {
      const pad = await drawOn(app, photo);
      await pad.stroke();
      await pad.press('Quadrado');
      await pad.press('Voltar');
      await app.seeNoDialog();
    }
    return { memory: await usedMemory(app.page), canvases: await liveCanvases(app.page) };
  };
  const before = await afterOpenings();
  const after = await afterOpenings();
  console.log(
    `Drawing dialog: ${before.memory.toFixed(0)} kB and ${before.canvases} canvases, ` +
      `after ${OPENINGS} more openings ${after.memory.toFixed(0)} kB and ${after.canvases}`,
  );
  if (after.memory - before.memory > ALLOWED_GROWTH || after.canvases > before.canvases) {
    throw new Error('Drawings stay in memory after their dialog was left');
  }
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
          lastFrame = performance.now();
          requestAnimationFrame(count);
        };
        count();
        const encode = HTMLCanvasElement.prototype.toDataURL;
        HTMLCanvasElement.prototype.toDataURL = function (...format) {
          const picture = encode.apply(this, format);
          resolve({ framesWithNotice, stall: performance.now() - lastFrame });
          return picture;
        };
      }),
  );
}
