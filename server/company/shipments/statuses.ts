import { statuses } from '../status.ts';

export const SHIPMENT_STATUSES = statuses({
  RS: ['Rascunho', 'dark'],
  AT: ['Ativo', 'good'],
  FZ: ['Finalizado', 'quiet'],
});

/** Of one store's part of a shipment, as that store sees it. */
export const PART_STATUSES = statuses({
  PD: ['A conferir', 'open'],
  FZ: ['Finalizado', 'quiet'],
});

/** Where the delivery to a store stands. The application compares these names. */
export const STAGES = statuses({
  ET: ['Em transporte', 'quiet'],
  PD: ['Falta conferir', 'open'],
  PB: ['Problema reportado', 'bad'],
  RN: ['Reenviado', 'ready'],
  RC: ['Entregue', 'good'],
});

export type Stage = keyof typeof STAGES;

export const LINE_STATUSES = statuses({
  PD: ['A conferir', 'open'],
  RC: ['Recebido', 'good'],
  PB: ['Problema reportado', 'bad'],
  AN: ['Em análise', 'waiting'],
  RN: ['Reenviado', 'ready'],
  CN: ['Cancelado', 'dark'],
});

export type LineCode = keyof typeof LINE_STATUSES;
