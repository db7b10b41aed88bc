import { statuses } from '../status.ts';

export const SHIPMENT_STATUSES = statuses({
  RS: ['Rascunho', 'dark'],
  AT: ['Ativo', 'good'],
  FZ: ['Finalizado', 'quiet'],
});

/** Of one store's part of a shipment. */
export const PART_STATUSES = statuses({
  PD: ['A conferir', 'open'],
  FZ: ['Finalizado', 'quiet'],
});
