import { expect, type Locator } from '@playwright/test';
import { chooseFiles, type SentFile } from './files.ts';
import { pressAndWait } from './press.ts';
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
    await expect(this.canvas).toBeVisible();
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

/** Opens the dialog on exactly this photo, from the workbench's section "drawing". */
export async function drawOn(app: App, photo: SentFile): Promise<DrawingPad> {
  await chooseFiles(
    app.page,
    () => app.top.getByRole('button', { name: 'Draw', exact: true }).click(),
    photo,
  );
  const pad = new DrawingPad(app);
  await expect(pad.canvas).toBeVisible();
  return pad;
}
