import { companyState } from '../state.ts';

/** Why a photo is approved with reservation ("AP") or rejected ("RP"). */
export interface Reason {
  readonly id: number;
  readonly type: 'AP' | 'RP';
  description: string;
  /** The percent that it takes off the photo's score, as a negative number. */
  weight: number;
}

/** Why a task does not apply to a store. */
export interface NotApplicableReason {
  readonly id: number;
  name: string;
  /** It stands for any other reason, and the store says which. */
  readonly others: boolean;
}

/** Every company begins with these; the sample evaluations name them. */
export const SAMPLE_REASONS = {
  lighting: { id: 1, type: 'AP', description: 'Iluminação pode melhorar', weight: -10 },
  alignment: { id: 2, type: 'AP', description: 'Alinhar melhor os produtos', weight: -15 },
  tags: { id: 3, type: 'AP', description: 'Etiquetas à mostra', weight: -5 },
  creases: { id: 4, type: 'AP', description: 'Peças amassadas', weight: -25 },
  dark: { id: 5, type: 'RP', description: 'Foto escura', weight: -100 },
  crooked: { id: 6, type: 'RP', description: 'Foto torta', weight: -100 },
  blurred: { id: 7, type: 'RP', description: 'Foto desfocada', weight: -100 },
  cluttered: { id: 8, type: 'RP', description: 'Montagem inacabada, com caixas à vista', weight: -100 },
} as const satisfies Record<string, Reason>;

export const SAMPLE_NOT_APPLICABLE: readonly Readonly<NotApplicableReason>[] = [
  { id: 11, name: 'A loja não tem este espaço', others: false },
  { id: 12, name: 'Material não chegou', others: false },
  { id: 13, name: 'Espaço em reforma', others: false },
  { id: 14, name: 'Outro motivo', others: true },
];

/** A company's two catalogues. An answer keeps the reasons as they were when it got them. */
export const reasonsOf = companyState(() => ({
  evaluation: Object.values(SAMPLE_REASONS).map((reason): Reason => ({ ...reason })),
  notApplicable: SAMPLE_NOT_APPLICABLE.map((reason): NotApplicableReason => ({ ...reason })),
}));
