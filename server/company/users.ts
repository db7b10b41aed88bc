/*
 * Defines the stored form of a user and makes the nine sample users, one per kind of access. A
 * small builder fills in what they have in common, while the calls give id, login, role and
 * permissions. Every call makes new user objects, but the permission and module lists are shared
 * between them, so a change to a list in place would reach other users too.
 */
import type { Company, CompanyModule, User } from '../../src/interfaces/user.ts';
import { GRUPO_MARE, HORIZONTE } from './companies.ts';

/** A user with what only the server knows. */
export interface StoredUser extends Omit<User, 'token'> {
  password: string;
  /**
   * Null in a fresh sample user.
   */
  regid: string | null;
}

const ALL_MODULES: readonly CompanyModule[] = [
  { code: 'manual' },
  { code: 'announcements' },
  { code: 'form' },
  { code: 'checklist' },
];

/** Every sample user signs in with it. */
export const SAMPLE_PASSWORD = 'pelomar';

/**
 * ADMINISTRATION is built from this list, so a permission added here reaches both.
 */
const HEAD_OFFICE = [
  'list_manuals',
  'publish_manual',
  'evaluate_manual',
  'view_dashboard',
  'view_photo_report',
  'generate_end_report',
  'evolution_report',
  'list_announcements',
  'form_list',
  'checklist_list',
];
const ADMINISTRATION = [...HEAD_OFFICE, 'manage_evaluation_reasons', 'advanced_filters'];
/**
 * Stores answer forms, where head office lists them.
 */
const STORE = ['list_manuals', 'list_announcements', 'form_answer', 'view_dashboard'];

/** One user of each kind. */
export function sampleUsers(): StoredUser[] {
  // Ids are written by hand and must stay distinct. In the last entry `isSupplier` has to follow
  // the spread, or the builder's false would overwrite it; it is what tells the carrier from the
  // other user with the same role.
  return [
    user(1, 'Helena Prado Lima', 'admin', 'ADM', 'Administrador', ADMINISTRATION),
    user(2, 'Marcos Teixeira', 'aprovador', 'APROVADOR', 'Aprovador', ADMINISTRATION),
    user(3, 'Bianca Rocha', 'comercial', 'COMERCIAL', 'Comercial', HEAD_OFFICE),
    user(4, 'Loja Jardim Paulista', 'loja', 'EXECUTOR', 'LOJA', STORE),
    user(5, 'Caio Menezes', 'criador', 'CRIADOR', 'Criador', HEAD_OFFICE),
    user(6, 'Sílvia Andrade', 'diretor', 'DIRETOR', 'Diretor', HEAD_OFFICE),
    user(7, 'Otávio Reis', 'visualizador', 'VISUALIZADOR', 'Visualizador', [
      'list_manuals',
      'view_dashboard',
    ]),
    user(8, 'Renata Vasques', 'rede', 'SUPER ADM', 'Super administrador', ADMINISTRATION, GRUPO_MARE),
    {
      ...user(9, 'Transportes Andorinha', 'transportadora', 'VISUALIZADOR', 'Transportadora', []),
      isSupplier: true,
    },
  ];
}

/**
 * The company may be left out, and only one sample user names another than the default.
 */
function user(
  id: number,
  userName: string,
  login: string,
  roleParent: User['roleParent'],
  roleParentDesc: string,
  permissions: readonly string[],
  company: Company = HORIZONTE,
): StoredUser {
  return {
    id,
    email: `${login}@pelomar.example`,
    userName,
    roleParent,
    roleParentDesc,
    language: 'pt-br',
    avatar: null,
    permissions,
    modules: ALL_MODULES,
    company,
    isSupplier: false,
    introViewed: true,
    password: SAMPLE_PASSWORD,
    regid: null,
  };
}
