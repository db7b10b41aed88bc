import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { ChecklistStoreItem, ItemReceipt } from '@/interfaces/shipments/checklist-store-item';

/** What a store says of one item line. A "yes" keeps, unseen, what was entered under "no". */
export interface ReceiptAnswer {
  readonly isReceived: 'yes' | 'no';
  /** Nothing has come. It excludes the next two, which go together. */
  readonly unreceived: boolean;
  /** Fewer units have come than were sent. */
  readonly absent: boolean;
  readonly defective: boolean;
  /** Null, as the next, while its field is empty. */
  readonly receivedQuantity: number | null;
  readonly defectiveQuantity: number | null;
  readonly justification: string;
  /** Data URLs, or the addresses of stored photos; absent until the first is added. */
  readonly photos?: readonly string[];
}

export type Problem = 'unreceived' | 'absent' | 'defective';

/** What the user is told about a "no", by the part of the form that it is about. */
export type Complaints = Readonly<Record<'problem' | 'received' | 'defective' | 'photos', readonly string[]>>;

export const NO_COMPLAINTS: Complaints = { problem: [], received: [], defective: [], photos: [] };

export function firstAnswer(quantity: number): ReceiptAnswer {
  return {
    isReceived: 'yes',
    unreceived: false,
    absent: false,
    defective: false,
    receivedQuantity: quantity,
    defectiveQuantity: 0,
    justification: '',
  };
}

/** The answer that a line's last status stands for. */
export function storedAnswer({ quantity, lastStatus }: ChecklistStoreItem): ReceiptAnswer {
  const { status, receivedQuantity, defectiveQuantity, justification, photos } = lastStatus;
  return {
    isReceived: status.code === ChecklistStatusEnum.RECEIVED ? 'yes' : 'no',
    unreceived: false,
    absent: (receivedQuantity ?? 0) < quantity,
    defective: (defectiveQuantity ?? 0) > 0,
    receivedQuantity,
    defectiveQuantity,
    justification: justification ?? '',
    photos: photos.map(({ path }) => path),
  };
}

/** A single unit cannot come short. */
export function canHave(problem: Problem, quantity: number): boolean {
  return problem !== 'absent' || quantity !== 1;
}

export function withProblemToggled(answer: ReceiptAnswer, problem: Problem, quantity: number): ReceiptAnswer {
  if (!canHave(problem, quantity)) return answer;
  if (answer[problem]) {
    const asSent = problem === 'defective' ? { defectiveQuantity: 0 } : { receivedQuantity: quantity };
    return { ...answer, [problem]: false, ...asSent };
  }
  if (problem === 'unreceived') {
    const nothing = { absent: false, defective: false, receivedQuantity: 0, defectiveQuantity: 0 };
    return { ...answer, ...nothing, unreceived: true };
  }
  const receivedQuantity = answer.absent ? answer.receivedQuantity : quantity;
  return { ...answer, [problem]: true, unreceived: false, receivedQuantity };
}

export function complaintsAbout(answer: ReceiptAnswer, quantity: number): Complaints {
  const { unreceived, absent, defective, receivedQuantity: received, defectiveQuantity: damaged } = answer;
  return {
    problem: those([!unreceived && !absent && !defective, 'Pelo menos um problema deve ser selecionado.']),
    received: those(
      [received === null, 'Deve ser informada a quantidade recebida.'],
      [absent && received !== null && received >= quantity, 'Deve ser menor que a quantidade prevista.'],
      [absent && received === 0, 'Se não recebeu nenhum item marque "Não recebi".'],
      [unreceived && received !== 0, 'Quantidade recebida deve ser zero.'],
    ),
    defective: [
      ...those(
        [damaged === null, 'Deve ser informado a quantidade de itens avariados.'],
        [defective && damaged === 0, 'Deve ser maior que zero.'],
      ),
      ...contradictionsIn(answer),
    ],
    photos: those([defective && !answer.photos?.length, 'Deve enviar fotos dos itens avariados.']),
  };
}

/** What is pointed out in a stored answer too. */
export function contradictionsIn({ receivedQuantity, defectiveQuantity }: ReceiptAnswer): string[] {
  return those([
    receivedQuantity !== null && receivedQuantity < (defectiveQuantity ?? 0),
    'Quantidade de avariados deve ser menor ou igual a de recebidos.',
  ]);
}

export function isValid(answer: ReceiptAnswer, quantity: number): boolean {
  return answer.isReceived === 'yes' || !Object.values(complaintsAbout(answer, quantity)).flat().length;
}

/** A quantity counts only under its problem, whatever its field still holds. */
export function receiptOf(answer: ReceiptAnswer, quantity: number): ItemReceipt {
  const notes = {
    justification: answer.justification,
    photos: answer.photos?.map((resource) => ({ resource })) ?? null,
  };
  if (answer.isReceived === 'yes') {
    return { status: ChecklistStatusEnum.RECEIVED, received: quantity, defective: 0, ...notes };
  }
  const counted = answer.absent ? (answer.receivedQuantity ?? 0) : quantity;
  return {
    status: ChecklistStatusEnum.PROBLEM,
    received: answer.unreceived ? 0 : counted,
    defective: answer.defective ? (answer.defectiveQuantity ?? 0) : 0,
    ...notes,
  };
}

function those(...complaints: (readonly [holds: boolean, text: string])[]): string[] {
  return complaints.filter(([holds]) => holds).map(([, text]) => text);
}
