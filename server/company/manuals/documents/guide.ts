/*
 * Offers a manual's assembly guide as a PDF and writes it on demand. `guideAddress` registers a
 * callback with the uploads once per manual. When called, it goes from cover, deadline and
 * orientation to a table of contents, then through the spaces with their tasks and photos.
 */
import { type Pdf, plainText } from '../../../pdf.ts';
import { readable } from '../../dates.ts';
import type { Manual } from '../manual.ts';
import type { ManualSpace, Task } from '../outline.ts';
import { beginManualPdf } from './manual-pdf.ts';

const PHOTO = { columns: 1, height: 280 };
const DETAILS = { columns: 3, height: 120 };

const CONTENTS = [
  { title: 'Espaço', share: 0.45 },
  { title: 'Opção de', share: 0.4 },
  { title: 'Tarefas', share: 0.15 },
];

/**
 * Keyed by the manual object, so repeated requests get the same address; the map by itself does
 * not keep a manual alive.
 */
const addresses = new WeakMap<Manual, string>();

/** Where a manual's assembly guide is. It is written when it is fetched, and so shows the manual as it stands then. */
export function guideAddress(manual: Manual): string {
  if (!addresses.has(manual))
    addresses.set(
      manual,
      manual.network.world.uploads.offer(() => writeGuide(manual), '.pdf'),
    );
  return addresses.get(manual)!;
}

async function writeGuide(manual: Manual): Promise<Buffer> {
  const { cover, orientation, storeEnd } = manual.settings;
  const pdf = await beginManualPdf('Guia de montagem', manual);
  if (cover) await pdf.photos([{ url: cover }], PHOTO);
  pdf.subheading(`Prazo das lojas: ${readable(storeEnd)}`);
  pdf.text(plainText(orientation));
  writeContents(pdf, manual);
  // One space at a time, because they all write into the same document and their order is that of
  // the outline.
  for (const space of manual.outline.spaces) await writeSpace(pdf, manual, space);
  return pdf.end();
}

function writeContents(pdf: Pdf, { outline }: Manual): void {
  pdf.heading('O que montar');
  pdf.table(
    CONTENTS,
    outline.spaces.map((one) => [one.space.name, outline.dynamicOf(one)?.name ?? '–', `${one.tasks.length}`]),
  );
}

async function writeSpace(pdf: Pdf, { outline }: Manual, space: ManualSpace): Promise<void> {
  const { groups, tasks } = space;
  const dynamic = outline.dynamicOf(space);
  // Room for the heading and notes comes on top of the first task: 480 + 50 = 530 if that task has
  // details, 320 + 50 = 370 if not.
  pdf.heading(space.space.name, roomFor(tasks[0]) + 50);
  if (dynamic) pdf.note(`Uma das opções de “${dynamic.name}”: cada loja monta só a que escolher.`);
  if (groups.length) pdf.note(`Só para: ${groups.map(({ name }) => name).join(', ')}`);
  // `entries` counts from 0, so the first of four tasks is titled "Tarefa 1 de 4".
  for (const [place, task] of tasks.entries()) {
    const { picture, orientation, details } = task;
    pdf.subheading(`Tarefa ${place + 1} de ${tasks.length}`, roomFor(task));
    pdf.text(plainText(orientation));
    await pdf.photos([picture], PHOTO);
    await pdf.photos(
      details.map(({ picture, caption }) => ({ url: picture.url, caption: plainText(caption) })),
      DETAILS,
    );
  }
}

/** In points: a task's first details stay on the page of its photo. A draft's space may have no task yet. */
function roomFor(task?: Task): number {
  // Each row of photos is reckoned with 40 more than its height: 280 + 40 = 320, and 120 + 40 =
  // 160 for details. Without a task only the 320 remain.
  return PHOTO.height + 40 + (task?.details.length ? DETAILS.height + 40 : 0);
}
