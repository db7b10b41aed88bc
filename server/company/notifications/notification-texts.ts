/*
 * A fixed table of the notifications that a company's people can receive, with their Portuguese
 * texts. Each entry joins what is shown, the title and body, to the conditions for sending it: the
 * audience, an optional permission and an optional status of the store in the manual. The subject
 * says which records belong to it, since the texts are constant and have no placeholders for names
 * or dates. There is no logic here; whoever reads the table has to pick the records and apply the
 * conditions.
 */
import type { Permission } from '../../../src/interfaces/account/permission.ts';

/** Who receives a notification. */
export type Audience = 'store' | 'office' | 'carrier';

/** What it is about, and therefore which records it names. */
type Subject =
  | 'announcement'
  | 'past announcement'
  | 'manual'
  | 'execution'
  | 'task comment'
  | 'photo comment'
  | 'delivery'
  | 'item comment'
  | 'top ten'
  | 'nothing';

/**
 * The two optional fields narrow the audience further, and each works without the other. An entry
 * that leaves out both, such as the one for a new comment on a task, sets no condition beyond its
 * audience. No entry has both at present: permissions go with announcements, deliveries and two of
 * the kinds without a subject, statuses with manuals, executions and the top ten.
 */
export interface Kind {
  /**
   * The key of the entry, different for each one in the table. It is a plain string, so the
   * compiler notices neither a misspelt nor a repeated one.
   */
  readonly type: string;
  /**
   * One text serves everybody listed, so an entry for several audiences has to read well for each
   * of them. Where the wording differs by reader there are separate kinds, as for an unread
   * announcement: two for head office and one for the store.
   */
  readonly audience: readonly Audience[];
  /**
   * With "nothing" the notification stands by its text alone and names no record, like the
   * reminder that no manual was made this month. "manual" and "execution" differ in scope: the
   * first is the whole manual, the second one store's work in it, which is why every entry about
   * an execution also gives a status.
   */
  readonly subject: Subject;
  /**
   * Plain text, unlike `body`, so tags do not belong in it.
   */
  readonly title: string;
  /** Markup. */
  readonly body: string;
  /** Who lacks it cannot open the subject, and is not told. */
  readonly needs?: Permission;
  /** Of the store in the manual that it tells about. */
  readonly status?: 'NI' | 'EM' | 'PE' | 'AA' | 'RP' | 'AP';
}

/**
 * These three lists are shared by reference among many entries. `readonly` guards them at compile
 * time only; a change to one at run time would alter every kind that uses it.
 */
const OFFICE: readonly Audience[] = ['office'];
const STORE: readonly Audience[] = ['store'];
/**
 * Despite three audiences, this leaves out carriers. The one kind that reaches them, a comment on
 * an item of a delivery, spells out its own list.
 */
const BOTH: readonly Audience[] = ['office', 'store'];

/** Every kind that the server sends. */
export const NOTIFICATIONS: readonly Kind[] = [
  {
    type: 'NewManualNotification',
    audience: STORE,
    subject: 'manual',
    status: 'NI',
    title: 'Novo manual',
    body: '<p>Um novo manual chegou para a sua loja. <strong>Confira o prazo.</strong></p>',
  },
  {
    type: 'ReprovedManualNotification',
    audience: BOTH,
    subject: 'execution',
    status: 'RP',
    title: 'Fotos para refazer',
    body: '<p>Algumas fotos precisam ser refeitas. Veja os motivos em cada tarefa.</p>',
  },
  {
    type: 'NewResourceCommentNotification',
    audience: BOTH,
    subject: 'task comment',
    title: 'Novo comentário na tarefa',
    body: '<p>Há uma mensagem nova sobre a foto de referência.</p>',
  },
  {
    type: 'NewEvidenceCommentNotification',
    audience: BOTH,
    subject: 'photo comment',
    title: 'Novo comentário na foto',
    body: '<p>Há uma mensagem nova sobre a foto enviada pela loja.</p>',
  },
  {
    type: 'NewAnnouncementNotification',
    audience: STORE,
    subject: 'announcement',
    needs: 'view_announcement',
    title: 'Novo comunicado',
    body: '<p>Leia e confirme a leitura.</p>',
  },
  {
    type: 'NewDeliveryNotification',
    audience: STORE,
    subject: 'delivery',
    needs: 'checklist_list',
    title: 'Materiais entregues',
    body: '<p>Confira os itens que chegaram e registre o que faltar.</p>',
  },
  {
    type: 'NewChecklistCommentNotification',
    audience: ['office', 'store', 'carrier'],
    subject: 'item comment',
    needs: 'checklist_list',
    title: 'Novo comentário no envio',
    body: '<p>Há uma mensagem nova sobre um item do envio.</p>',
  },
  {
    type: 'ManualSendNotification',
    audience: OFFICE,
    subject: 'execution',
    status: 'AA',
    title: 'Manual enviado para avaliação',
    body: '<p>Uma loja terminou a montagem e espera a sua avaliação.</p>',
  },
  {
    type: 'ManualStoresToApproveNotification',
    audience: OFFICE,
    subject: 'nothing',
    title: 'Lojas aguardando aprovação',
    body: '<p>Há lojas esperando avaliação nos manuais ativos.</p>',
  },
  {
    type: 'AnnouncementAdminNotReadNotification',
    audience: OFFICE,
    subject: 'announcement',
    needs: 'view_announcement',
    title: 'Comunicado pouco lido',
    body: '<p>Menos da metade das lojas confirmou a leitura.</p>',
  },
  {
    type: 'AnnouncementSupervisorNotReadNotification',
    audience: OFFICE,
    subject: 'announcement',
    needs: 'view_announcement',
    title: 'Suas lojas não leram um comunicado',
    body: '<p>Fale com as lojas que ainda não confirmaram a leitura.</p>',
  },
  {
    type: 'AnnouncementStoreNotReadNotification',
    audience: STORE,
    subject: 'announcement',
    needs: 'view_announcement',
    title: 'Comunicado por ler',
    body: '<p>A sua loja ainda não confirmou a leitura.</p>',
  },
  {
    type: 'AnnouncementFinishedNotification',
    audience: BOTH,
    subject: 'past announcement',
    needs: 'view_announcement',
    title: 'Comunicado encerrado',
    body: '<p>O período de leitura terminou.</p>',
  },
  {
    type: 'ManualViewerExpirationNotification',
    audience: OFFICE,
    subject: 'manual',
    title: 'Manual perto do fim',
    body: '<p>Acompanhe as lojas que ainda não terminaram.</p>',
  },
  {
    type: 'ManualCommercialExpirationNotification',
    audience: OFFICE,
    subject: 'manual',
    title: 'Suas lojas estão no fim do prazo',
    body: '<p>Algumas lojas da sua carteira ainda não terminaram a montagem.</p>',
  },
  {
    type: 'ManualAdminExpirationNotification',
    audience: OFFICE,
    subject: 'manual',
    title: 'Prazo do manual termina em breve',
    body: '<p>Veja quantas lojas faltam.</p>',
  },
  {
    type: 'ManualCommercialNotDoneNotification',
    audience: OFFICE,
    subject: 'manual',
    title: 'Manual não realizado',
    body: '<p>Há lojas da sua carteira que não realizaram o manual.</p>',
  },
  {
    type: 'ManualExpirationNotification',
    audience: STORE,
    subject: 'execution',
    status: 'EM',
    title: 'O prazo está acabando',
    body: '<p>Termine as tarefas e envie o manual para avaliação.</p>',
  },
  {
    type: 'ManualPendingSpacesNotification',
    audience: STORE,
    subject: 'execution',
    status: 'EM',
    title: 'Faltam espaços',
    body: '<p>Alguns espaços do manual ainda não têm foto.</p>',
  },
  {
    type: 'SendManualtoApproveNotification',
    audience: STORE,
    subject: 'execution',
    status: 'PE',
    title: 'Envie o manual',
    body: '<p>Todas as tarefas estão prontas. Falta enviar para avaliação.</p>',
  },
  {
    type: 'ManualActivityNotification',
    audience: OFFICE,
    subject: 'nothing',
    needs: 'create_manual',
    title: 'Nenhum manual novo este mês',
    body: '<p>Que tal preparar a próxima campanha?</p>',
  },
  {
    type: 'ManualEndReportNotification',
    audience: OFFICE,
    subject: 'nothing',
    needs: 'generate_end_report',
    title: 'Resultados prontos',
    body: '<p>Já é possível gerar o relatório de resultados do último manual.</p>',
  },
  {
    type: 'DailyManualRejectionNotification',
    audience: BOTH,
    subject: 'manual',
    status: 'RP',
    title: 'Ainda há fotos para refazer',
    body: '<p>Refaça as fotos devolvidas antes do fim do prazo.</p>',
  },
  {
    type: 'ManualRejectionExpirationNotification',
    audience: STORE,
    subject: 'nothing',
    title: 'Último dia para refazer fotos',
    body: '<p>Veja na lista de manuais o que foi devolvido.</p>',
  },
  {
    type: 'EvidenceInTopNotification',
    audience: BOTH,
    subject: 'top ten',
    status: 'AP',
    title: 'Sua foto está entre as dez mais curtidas',
    body: '<p>As outras lojas gostaram da sua execução: parabéns</p>',
  },
  {
    type: 'ManualEndNotification',
    audience: STORE,
    subject: 'manual',
    status: 'AP',
    title: 'Manual finalizado',
    body: '<p>A avaliação terminou. Parabéns a toda a equipe!</p>',
  },
];
