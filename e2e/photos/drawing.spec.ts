/*
 * Draws on plain photos and checks single pixels of the saved result, where a colour other than
 * the photo's own betrays a mark. A pad is opened on a photo, drawn on and saved, which puts the
 * picture into the evaluation as a data URL; drawing again starts from there. Two systems of
 * coordinates meet: strokes are given as offsets from the middle, the spots looked at as pixels
 * from the top left corner.
 */
import { drawAgain, DrawingPad, drawOn } from '../support/drawing-pad.ts';
import { chooseFiles } from '../support/files.ts';
import { lookAt, plainPhoto, type Spot } from '../support/pictures.ts';
import { pressAndWait } from '../support/press.ts';
import { type App, expect, PHONE, test } from '../support/test.ts';

const evaluatedPhoto = (app: App) => app.dialog.locator('pm-evaluated-photo img');

async function saved(app: App, pad: DrawingPad): Promise<string> {
  await pad.save();
  // Retries until the picture is there, which getAttribute below does not do for its value.
  await expect(evaluatedPhoto(app)).toHaveAttribute('src', /^data:/);
  return (await evaluatedPhoto(app).getAttribute('src'))!;
}

async function chooseBrush(app: App, tool: 'Cor' | 'Espessura', choice: string): Promise<void> {
  await new DrawingPad(app).press(tool);
  // Without exact, a name matches as a part of another: '5 px' would also find '15 px'.
  await pressAndWait(app.page.getByRole('button', { name: choice, exact: true }));
}

for (const [width, height] of [
  [4000, 3000],
  [1201, 1599],
  [200, 100],
]) {
  test(`a drawing is saved in its photo's ${width} × ${height} pixels, with clean edges, whatever the window does`, async ({
    app,
    page,
  }) => {
    const pad = await drawOn(app, await plainPhoto(page, width, height));
    await chooseBrush(app, 'Cor', '#e74c3c');
    await chooseBrush(app, 'Espessura', '15 px');
    // Resizes the window while the pad is open and before the stroke, to 850 for a width of 4000
    // (remainder 3) and to 900 for 1201 and 200 (remainder 4).
    await page.setViewportSize({ width: 700 + (width % 7) * 50, height: 700 });
    await pad.stroke();
    const spots: Spot[] = [
      [width / 2, height / 2],
      [0, 0],
      [width - 1, height - 1],
    ];
    // The stroke crosses the middle. The first and the very last pixel must still be the photo's
    // yellow, so no rim may be left blank or blended.
    expect(await lookAt(page, await saved(app, pad), spots)).toEqual({
      size: `${width} × ${height}`,
      colors: ['red', 'yellow', 'yellow'],
    });
  });
}

test('a photo whose marks are all undone comes back untouched, and going back gives nothing', async ({
  app,
  page,
}) => {
  const pad = await drawOn(app, await plainPhoto(page, 400, 300));
  await app.checkAccess();
  await pad.stroke([0, -60], [0, 60]);
  const photo = await saved(app, pad);

  await drawAgain(app);
  // Nothing has been drawn since the pad was reopened, so this undo must not reach the stroke that
  // is already part of the photo.
  await pad.press('Desfazer');
  await pad.stroke();
  await pad.press('Círculo');
  await pad.press('Desfazer');
  await pad.press('Desfazer');
  // Compares the whole data URLs, so a picture that merely looks the same but was encoded into
  // other bytes fails.
  expect(await saved(app, pad)).toBe(photo);

  // No stray key throws a drawing away, nor a click the evaluation that has one.
  await page.keyboard.press('Escape');
  await page.mouse.click(5, 5);
  await drawAgain(app);
  await pad.stroke();
  await pad.press('Círculo');
  await page.keyboard.press('Escape');
  // Shows that the pad still works after Escape. Going back then leaves it unsaved, and the
  // evaluation keeps the earlier photo.
  await pad.press('Círculo');
  await page.goBack();
  await expect(evaluatedPhoto(app)).toHaveAttribute('src', photo);
});

test('a crop takes the marks into the photo and outlasts every undo', async ({ app, page }) => {
  const pad = await drawOn(app, await plainPhoto(page, 1000, 500));
  await pad.stroke();
  await pad.press('Recortar');
  await expect(app.dialog.locator('.cropper-point').first()).toBeVisible();
  await pressAndWait(app.dialog.getByRole('button', { name: 'Salvar' }));
  await pad.press('Desfazer');
  await pad.press('Desfazer');
  // The crop box starts at 80% of each side, which makes 1000 × 500 into 800 × 400. The middle,
  // now at 400, 200, is still black after two undos: the stroke belongs to the photo.
  expect(await lookAt(page, await saved(app, pad), [[400, 200]])).toEqual({
    size: '800 × 400',
    colors: ['black'],
  });
});

test.describe('on a phone', () => {
  test.use(PHONE);
  // As wide as the screen, so that a pixel of the photo is one of the canvas.
  const SIDE = PHONE.viewport.width;
  // Turns a pixel counted from the photo's corner into the offset from the middle that stroke
  // takes; the corner 0, 0 becomes minus half of SIDE both ways.
  const fromCorner = (x: number, y: number) => [x - SIDE / 2, y - SIDE / 2] as const;

  test('shapes and pictures appear at the corner of the photo and can be moved, strokes cannot', async ({
    app,
    page,
  }) => {
    const pad = await drawOn(app, await plainPhoto(page, SIDE, SIDE));
    await pad.stroke(fromCorner(100, 350), fromCorner(200, 350));
    await pad.press('Mover');
    // Tries to drag the stroke up by 50. Its old place at 150, 350 has to stay black.
    await pad.stroke(fromCorner(150, 350), fromCorner(150, 300));

    await pad.press('Inserir imagem');
    const picture = await plainPhoto(page, 400, 200, 'green');
    await chooseFiles(page, () => app.sheet.choose('Escolher da galeria'), picture);
    // The picture appears some time after it is chosen, so the pointer is put there again and
    // again until the cursor shows something that can be moved.
    await expect
      .poll(() =>
        pad.canvas
          .hover({ position: { x: 70, y: 210 } })
          .then(() => pad.canvas.evaluate(({ style }) => style.cursor)),
      )
      .toBe('move');
    // Drags the picture by 200 to the right and 200 down. The spots at x 315 and 326 then enclose
    // its right edge.
    await pad.stroke(fromCorner(70, 45), fromCorner(270, 245));
    await pad.press('Seta');
    await pad.stroke(fromCorner(60, 30), fromCorner(60, 180));
    // The colour changes after the arrow is placed, so the arrow must stay black while the square
    // turns out red, and yellow within its outline.
    await chooseBrush(app, 'Cor', '#e74c3c');
    await pad.press('Quadrado');
    await expect(pad.button('Quadrado')).toHaveAttribute('aria-pressed', 'true');

    const spots = {
      stroke: [150, 350],
      picture: [315, 265],
      besidePicture: [326, 265],
      shaft: [30, 180],
      head: [163, 175],
      outline: [22, 50],
      inside: [50, 50],
    } as const;
    // Object.values keeps the order in which the spots are written, and the expected colours
    // follow it.
    const { colors } = await lookAt(page, await saved(app, pad), Object.values(spots));
    expect(colors).toEqual(['black', 'green', 'yellow', 'black', 'black', 'red', 'yellow']);
  });

  test('a text is asked for, typed on in place and given another contrast', async ({ app, page }) => {
    const pad = await drawOn(app, await plainPhoto(page, SIDE, SIDE));
    await pad.press('Adicionar texto');
    // Confirms with nothing typed. The prompt must stay open, as the next line fills it.
    await app.notice.shown.getByRole('button', { name: 'OK' }).click();
    await app.notice.shown.getByRole('textbox').fill('i');
    await app.notice.answer('OK');
    // Start and end are the same, which makes this a press on the text that lets the keyboard type
    // into it.
    await pad.stroke(fromCorner(230, 32), fromCorner(230, 32));
    await page.keyboard.type('\ni');
    await pad.press('Contraste do texto');
    await pad.press('Contraste do texto');
    // The box stands in the middle and has grown by a line.
    const { colors } = await lookAt(page, await saved(app, pad), [
      [150, 30],
      [150, 65],
      [140, 30],
    ]);
    // Black at y 65 shows the second line, yellow at x 140 that the box begins to the right of it.
    expect(colors).toEqual(['black', 'black', 'yellow']);
  });
});
