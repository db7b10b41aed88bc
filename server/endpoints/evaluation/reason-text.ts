import { REASON_LENGTH } from '../../../src/interfaces/evaluation/reasons.ts';
import { Refusal } from '../../refusal.ts';

/** Refuses the text of a reason that is blank, too long, or one of `taken` but for its case and the blanks around it. */
export function checkReasonText(text: string, taken: readonly string[]): void {
  const wanted = text.trim().toLowerCase();
  if (!wanted || text.length > REASON_LENGTH)
    throw new Refusal(406, `Use de 1 a ${REASON_LENGTH} caracteres`);
  if (taken.some((other) => other.trim().toLowerCase() === wanted)) {
    throw new Refusal(406, 'Este motivo já existe');
  }
}
