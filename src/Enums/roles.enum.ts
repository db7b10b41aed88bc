/** The roles as the server names them in `User.roleParent`. */
export const RolesEnum = {
  ADM: 'ADM',
  APROVADOR: 'APROVADOR',
  COMERCIAL: 'COMERCIAL',
  /** A store user. The text "LOJA" is another field, `User.roleParentDesc`. */
  LOJA: 'EXECUTOR',
  CRIADOR: 'CRIADOR',
  DIRETOR: 'DIRETOR',
  VISUALIZADOR: 'VISUALIZADOR',
  SUPERADM: 'SUPER ADM',
} as const;

export type RolesEnum = (typeof RolesEnum)[keyof typeof RolesEnum];
