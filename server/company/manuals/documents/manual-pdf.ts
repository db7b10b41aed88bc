import dayjs from 'dayjs';
import { Pdf } from '../../../pdf.ts';
import type { Manual } from '../manual.ts';

export function printedTime(time: string | number): string {
  return dayjs(time).format('DD/MM/YYYY HH:mm');
}

/** A document about a manual, headed with its name, company and period. */
export async function beginManualPdf(kind: string, { settings, network }: Manual): Promise<Pdf> {
  const pdf = await Pdf.begin(kind, settings.name, network.world.uploads);
  pdf.note(
    `${network.company.nm_company} · de ${printedTime(settings.start)} a ${printedTime(settings.end)}`,
  );
  return pdf;
}
