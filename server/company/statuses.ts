import type { Status } from '../../src/interfaces/status.ts';

const DRAFT = status('RS', 'Rascunho', '#2b3d54');
const ACTIVE = status('AT', 'Ativo', '#1b7a3a');
const FINISHED = status('FZ', 'Finalizado', '#5f6b7a');

/** Of a manual, as head office sees it. */
export const MANUAL_STATUSES = { RS: DRAFT, AT: ACTIVE, FZ: FINISHED };

/** Of one store in a manual. */
export const STORE_STATUSES = {
  NI: status('NI', 'Não iniciado', '#5f6b7a'),
  VS: status('VS', 'Visualizado', '#2b3d54'),
  EM: status('EM', 'Em montagem', '#ffce22', '#1e2834'),
  PE: status('PE', 'Pronto para enviar', '#063dfe'),
  AA: status('AA', 'Aguardando aprovação', '#7a3cff'),
  PA: status('PA', 'Em avaliação', '#7a3cff'),
  AP: status('AP', 'Aprovado', '#1b7a3a'),
  RP: status('RP', 'Refazer', '#c62828'),
};

export const ANNOUNCEMENT_STATUSES = {
  RS: DRAFT,
  PB: status('PB', 'Publicado', '#1b7a3a'),
  FZ: FINISHED,
};

/** Of one store that reads an announcement. */
export const READING_STATUSES = {
  NV: status('NV', 'Não visualizado', '#c62828'),
  AB: status('AB', 'Aberto', '#ffce22', '#1e2834'),
  LD: status('LD', 'Lido', '#1b7a3a'),
};

export const SHIPMENT_STATUSES = { RS: DRAFT, AT: ACTIVE, FZ: FINISHED };

/** Of one store's part of a shipment. */
export const PART_STATUSES = {
  PD: status('PD', 'A conferir', '#ffce22', '#1e2834'),
  FZ: FINISHED,
};

function status(code: string, name: string, backColor: string, textColor = '#ffffff'): Status {
  return { code, name, backColor, textColor };
}
