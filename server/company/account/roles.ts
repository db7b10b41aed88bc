/*
 * Decides what a user of each role may do and how the role is named on screen. Shared lists of
 * permissions are combined into the table of roles, where newUser looks up the description and the
 * permissions for a user. A role that takes a list unspread, as COMERCIAL does with READING,
 * shares that very array with it, so no list may be changed at run time.
 */
import type { Permission } from '../../../src/interfaces/account/permission.ts';
import type { User } from '../../../src/interfaces/account/user.ts';

interface Role {
  /** As the application shows it. */
  readonly description: string;
  readonly permissions: readonly Permission[];
}

/**
 * An entry added here reaches ADM, SUPER ADM, APROVADOR, COMERCIAL, CRIADOR and DIRETOR, but not
 * VISUALIZADOR or EXECUTOR, which spell out their own lists.
 */
const READING: readonly Permission[] = [
  'list_manuals',
  'list_manual_stores',
  'view_dashboard',
  'view-five-stars',
  'view_photo_report',
  'generate_daily_report',
  'generate_end_report',
  'evolution_report',
  'list_announcements',
  'view_announcement',
  'view_announcement_results_group',
  'view_announcement_results_supervisor',
  'view_announcement_results_commercial',
  'form_list',
  'checklist_list',
  'checklist_list_stores',
  'checklist_view',
  'checklist_dashboard_view',
  'view-chat',
];

const WRITING: readonly Permission[] = [
  'create_manual',
  'edit_manual',
  'remove_manual',
  'publish_manual',
  'add_announcement',
  'edit_announcement',
  'remove_announcement',
  'publish_announcement',
  'advenced_announcement_video',
  'advenced_announcement_audio',
  'form_create',
  'checklist_create',
  'checklist_edit',
  'checklist_remove',
  'checklist_export_import',
  'item_create',
  'item_edit',
  'item_delete',
];

const EVALUATING: readonly Permission[] = [
  'evaluate_manual',
  'five-stars',
  'manage_evaluation_reasons',
  'advanced_filters',
];

/**
 * These are not all permissions: 'execute_manual', 'form_answer' and 'checklist_answer' are held
 * by EXECUTOR alone, and the two for deliveries by CARRIER alone.
 */
const ADMINISTRATION: readonly Permission[] = [
  ...READING,
  ...WRITING,
  ...EVALUATING,
  'generate_sheet_report',
  'checklist_answer_store',
];

/**
 * The keys come from the type of `roleParent`, so a role added to that type without an entry here
 * does not compile.
 */
export const ROLES: Readonly<Record<User['roleParent'], Role>> = {
  ADM: { description: 'Administrador', permissions: ADMINISTRATION },
  'SUPER ADM': { description: 'Super administrador', permissions: ADMINISTRATION },
  APROVADOR: { description: 'Aprovador', permissions: [...READING, ...EVALUATING] },
  COMERCIAL: { description: 'Comercial', permissions: READING },
  CRIADOR: { description: 'Criador', permissions: [...READING, ...WRITING] },
  DIRETOR: { description: 'Diretor', permissions: [...READING, 'generate_sheet_report'] },
  VISUALIZADOR: {
    description: 'Visualizador',
    permissions: ['list_manuals', 'list_manual_stores', 'view_dashboard', 'view-five-stars'],
  },
  EXECUTOR: {
    description: 'LOJA',
    permissions: [
      'list_manuals',
      'execute_manual',
      'view-five-stars',
      'view_dashboard',
      'generate_daily_report',
      'list_announcements',
      'view_announcement',
      'form_answer',
      'checklist_list',
      'checklist_answer',
      'checklist_list_stores',
      'view-chat',
    ],
  },
};

/**
 * It stands outside ROLES because it is no value of `roleParent`. The sample carrier is a
 * VISUALIZADOR whose description and permissions are replaced by these.
 */
export const CARRIER: Role = {
  description: 'Transportadora',
  permissions: [
    'checklist_list',
    'checklist_list_stores',
    'checklist_view',
    'checklist_dashboard_view',
    'checklist_delivery_list',
    'checklist_delivery_create',
    'checklist_export_import',
    'checklist_answer_store',
  ],
};
