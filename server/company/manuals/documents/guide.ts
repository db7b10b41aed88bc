import { type Pdf, plainText } from '../../../pdf.ts';
import type { Manual } from '../manual.ts';
import type { ManualSpace } from '../outline.ts';
import { beginManualPdf, printedTime } from './manual-pdf.ts';

const COVER = { columns: 1, height: 280 };
/** Two tasks fit on a page, each under the heading of a space. */
const PHOTO = { columns: 1, height: 230 };
const DETAILS = { columns: 3, height: 110 };

const CONTENTS = [
  { title: 'Espaço', share: 0.45 },
  { title: 'Opção de', share: 0.4 },
  { title: 'Tarefas', share: 0.15 },
];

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
  if (cover) await pdf.photos([{ url: cover }], COVER);
  pdf.subheading(`Prazo das lojas: ${printedTime(storeEnd)}`);
  pdf.text(plainText(orientation));
  writeContents(pdf, manual);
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
  pdf.heading(space.space.name, PHOTO.height + 70);
  if (dynamic) pdf.note(`Uma das opções de “${dynamic.name}”: cada loja monta só a que escolher.`);
  if (groups.length) pdf.note(`Só para: ${groups.map(({ name }) => name).join(', ')}`);
  for (const [place, { picture, orientation, details }] of tasks.entries()) {
    pdf.subheading(`Tarefa ${place + 1} de ${tasks.length}`, PHOTO.height + 40);
    pdf.text(plainText(orientation));
    await pdf.photos([picture], PHOTO);
    await pdf.photos(
      details.map(({ picture, caption }) => ({ url: picture.url, caption: plainText(caption) })),
      DETAILS,
    );
  }
}
