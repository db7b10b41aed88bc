import { Pdf } from '../../../pdf.ts';
import { readable } from '../../dates.ts';
import type { Manual } from '../manual.ts';

/** A document about a manual, headed with its name, company and period. */
export async function beginManualPdf(kind: string, { settings, network }: Manual): Promise<Pdf> {
  const pdf = await Pdf.begin(kind, settings.name, network.world.uploads);
  pdf.note(`${network.company.nm_company} · de ${readable(settings.start)} a ${readable(settings.end)}`);
  return pdf;
}
