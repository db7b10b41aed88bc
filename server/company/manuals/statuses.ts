import { statuses } from '../status.ts';

/** Of a manual, as head office sees it. */
export const MANUAL_STATUSES = statuses({
  RS: ['Rascunho', 'dark'],
  AT: ['Ativo', 'good'],
  FZ: ['Finalizado', 'quiet'],
});

/** Of one store in a manual. */
export const STORE_STATUSES = statuses({
  NI: ['Não iniciado', 'quiet'],
  VS: ['Visualizado', 'dark'],
  EM: ['Em montagem', 'open'],
  PE: ['Pronto para enviar', 'ready'],
  AA: ['Aguardando aprovação', 'waiting'],
  PA: ['Em avaliação', 'waiting'],
  AP: ['Aprovado', 'good'],
  RP: ['Refazer', 'bad'],
});
