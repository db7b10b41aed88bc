import { expect, type Locator } from '@playwright/test';
import type { SentFile } from './files.ts';
import { sampleExecution } from './manuals.ts';
import { asDataUrl } from './pictures.ts';
import { pressAndWait } from './press.ts';
import { TaskPage } from './task-page.ts';
import type { App } from './test.ts';

/** From the middle of the canvas, which is the middle of the photo, in the screen's pixels. */
type Offset = readonly [right: number, down: number];

/** The drawing dialog as a test drives it. */
export class DrawingPad {
  readonly shown: Locator;
  readonly canvas: Locator;

  constructor(app: App) {
    this.shown = app.dialog.locator('modal-drawing-photo');
    this.canvas = this.shown.locator('canvas').last();
  }

  button(name: string): Locator {
    return this.shown.getByRole('button', { name, exact: true });
  }

  async press(name: string): Promise<void> {
    await this.button(name).click();
  }

  /** Draws a line, or drags what lies there. By default it goes across the middle. */
  async stroke(from: Offset = [-60, 0], to: Offset = [60, 0]): Promise<void> {
    const { mouse } = this.canvas.page();
    // A hover waits until the canvas lies still: it follows a resized window a frame later.
    await this.canvas.hover();
    const { width, height } = (await this.canvas.boundingBox())!;
    const at = ([right, down]: Offset) => ({ position: { x: width / 2 + right, y: height / 2 + down } });
    await this.canvas.hover(at(from));
    await mouse.down();
    await this.canvas.hover(at(to));
    await mouse.up();
  }

  async save(): Promise<void> {
    await pressAndWait(this.button('Salvar'));
  }
}

/** Lets the sample store answer with exactly this photo, which an approver begins to reject and draws on. */
export async function drawOn(app: App, photo: SentFile): Promise<DrawingPad> {
  const { world } = app.server;
  const execution = sampleExecution(world.networks[0], 'AA');
  const [evidence] = execution.work.answersTo(execution.work.spaces[0].tasks[0]);
  evidence.answer = { photo: world.uploads.keepPicture(asDataUrl(photo)) };
  const tasks = new TaskPage(app);
  await tasks.openAs('aprovador', execution);
  await tasks.card.getByRole('button', { name: 'Reprovar', exact: true }).click();
  return drawAgain(app);
}

/** From the dialog of an evaluation, on the photo as it stands there. */
export async function drawAgain(app: App): Promise<DrawingPad> {
  await app.dialog.getByRole('button', { name: 'Desenhar na foto' }).click();
  const pad = new DrawingPad(app);
  await expect(pad.canvas).toBeVisible();
  return pad;
}
