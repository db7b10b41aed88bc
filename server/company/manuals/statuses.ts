import { statuses } from '../status.ts';

/** Of a manual, as head office sees it. */
export const MANUAL_STATUSES = statuses({
  RS: ['Rascunho', 'dark'],
  PP: ['Programado', 'dark'],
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

/** Of a space in one store. */
export const SPACE_STATUSES = statuses({
  AT: ['A fazer', 'quiet'],
  AA: ['Aguardando aprovação', 'waiting'],
  AP: ['Aprovado', 'good'],
  RP: ['Refazer', 'bad'],
});

export const EVIDENCE_STATUSES = statuses({
  AA: ['Aguardando aprovação', 'waiting'],
  NA: ['Não se aplica', 'waiting'],
  AP: ['Aprovado', 'good'],
  AN: ['Aprovado', 'good'],
  RP: ['Reprovado', 'bad'],
});
