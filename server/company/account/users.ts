/*
 * Defines the user as the server keeps it, creates users from a few given fields and answers what
 * they may do. A user starts from the defaults of its role, and whatever the caller gives replaces
 * them. Permissions are copied from the role at creation, so a later change of `roleParent` does
 * not bring new ones.
 */
import type { Permission } from '../../../src/interfaces/account/permission.ts';
import type { Company, User } from '../../../src/interfaces/account/user.ts';
import { Refusal } from '../../refusal.ts';
import { GRUPO_MARE, HORIZONTE } from './companies.ts';
import { CARRIER, ROLES } from './roles.ts';

/**
 * Lifts `readonly` from the properties themselves, but not from what they hold: a readonly array
 * can be replaced, not changed in place.
 */
type Writable<T> = { -readonly [Key in keyof T]: T[Key] };

/** A user with what only the server knows. */
export interface StoredUser extends Writable<Omit<User, 'token' | 'modules' | 'company'>> {
  /**
   * Left out of the Omit above and declared again, so that it stays readonly while the inherited
   * fields become writable.
   */
  readonly company: Company;
  phone: string;
  password: string;
  regid: string | null;
  /** An administrator can switch a user off. */
  active: boolean;
}

type NewUser = Pick<StoredUser, 'id' | 'userName' | 'email' | 'roleParent' | 'company'> & Partial<StoredUser>;

/** Every sample user signs in with it. */
export const SAMPLE_PASSWORD = 'pelomar';

/**
 * `user` is spread last, so a given field beats the default, even when it is given as undefined.
 */
export function newUser(user: NewUser): StoredUser {
  const { description, permissions } = ROLES[user.roleParent];
  return {
    roles: user.roleParent,
    roleParentDesc: description,
    permissions,
    language: 'pt-br',
    avatar: null,
    isSupplier: false,
    introViewed: true,
    phone: '(11) 3555-0100',
    password: SAMPLE_PASSWORD,
    regid: null,
    active: true,
    ...user,
  };
}

/** Those who hold a permission. */
export function holders(people: readonly StoredUser[], permission: Permission): StoredUser[] {
  return people.filter(({ permissions }) => permissions.includes(permission));
}

/**
 * Goes by the role and not by permissions: a user given every administrator's permission under
 * another role is still refused.
 */
export function checkAdministrator({ roleParent }: StoredUser): void {
  if (roleParent !== 'ADM' && roleParent !== 'SUPER ADM')
    throw new Refusal(403, 'Só um administrador pode fazer isto');
}

/** One user of each kind. */
export function sampleUsers(): StoredUser[] {
  // Each call makes new objects. As storeOf compares users by identity, a store's `responsible`
  // must come from the same call as the user who is looked up.
  return [
    sample(1, 'Helena Prado Lima', 'admin', 'ADM'),
    sample(2, 'Marcos Teixeira', 'aprovador', 'APROVADOR'),
    sample(3, 'Bianca Rocha', 'comercial', 'COMERCIAL'),
    sample(4, 'Loja Jardim Paulista', 'loja', 'EXECUTOR'),
    sample(5, 'Caio Menezes', 'criador', 'CRIADOR'),
    sample(6, 'Sílvia Andrade', 'diretor', 'DIRETOR'),
    sample(7, 'Otávio Reis', 'visualizador', 'VISUALIZADOR'),
    sample(8, 'Renata Vasques', 'rede', 'SUPER ADM', { company: GRUPO_MARE }),
    sample(9, 'Transportes Andorinha', 'transportadora', 'VISUALIZADOR', {
      isSupplier: true,
      roleParentDesc: CARRIER.description,
      permissions: CARRIER.permissions,
    }),
  ];
}

function sample(
  id: number,
  userName: string,
  login: string,
  roleParent: StoredUser['roleParent'],
  other: Partial<StoredUser> = {},
): StoredUser {
  // `other` can replace even the company, which is how the SUPER ADM comes to GRUPO_MARE instead
  // of HORIZONTE.
  return newUser({
    id,
    userName,
    email: `${login}@pelomar.example`,
    roleParent,
    company: HORIZONTE,
    ...other,
  });
}
