import { statuses } from '../status.ts';

export const ANNOUNCEMENT_STATUSES = statuses({
  RS: ['Rascunho', 'dark'],
  PB: ['Publicado', 'good'],
  FZ: ['Finalizado', 'quiet'],
});

/** Of one store that reads an announcement. */
export const READING_STATUSES = statuses({
  NV: ['Não visualizado', 'bad'],
  AB: ['Aberto', 'open'],
  LD: ['Lido', 'good'],
});
