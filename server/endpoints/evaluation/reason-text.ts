import { REASON_LENGTH } from '../../../src/interfaces/evaluation/reasons.ts';
import { Refusal } from '../../refusal.ts';

/** Refuses the text of a reason that is empty, too long, or one of `taken` in whatever case. */
export function checkReasonText(text: string, taken: readonly string[]): void {
  if (!text || text.length > REASON_LENGTH) throw new Refusal(406, `Use de 1 a ${REASON_LENGTH} caracteres`);
  if (taken.some((other) => other.toLowerCase() === text.toLowerCase())) {
    throw new Refusal(406, 'Este motivo já existe');
  }
}
