/*
 * Builds the companies that the server works with, all through one helper that fills in defaults,
 * and tells which sub-companies belong to a company.
 */
import type { Company } from '../../../src/interfaces/account/user.ts';

/** A network of its own, and one that works in sub-companies. */
export const HORIZONTE: Company = company(1, 'Rede Horizonte', 'horizonte', { color_back_app: '#063dfe' });
export const GRUPO_MARE: Company = company(2, 'Grupo Maré', 'mare', { has_sub_companies: true });

export const SUB_COMPANIES: readonly Company[] = [
  company(21, 'Maré Moda', 'moda', { color_back_app: '#7a3cff' }),
  company(22, 'Maré Casa', 'casa', { color_back_app: '#0d8f6f' }),
  company(23, 'Maré Esporte', 'esporte', { color_back_app: '#d9480f' }),
];

/**
 * The flag alone decides: a company that has it gets this one shared list, whichever its id, and
 * the others get an empty list.
 */
export function subCompaniesOf({ has_sub_companies }: Company): readonly Company[] {
  return has_sub_companies ? SUB_COMPANIES : [];
}

/**
 * `other` is spread last and wins over the defaults. This has to stay a hoisted function
 * declaration, since the constants above call it while the module loads.
 */
function company(id: number, name: string, logo: string, other: Partial<Company> = {}): Company {
  return {
    id,
    nm_company: name,
    has_sub_companies: false,
    color_back_app: '#66ccff',
    color_text_app: '#ffffff',
    logo_app: `/files/logos/${logo}.svg`,
    logo_provisional: `/files/logos/${logo}.svg`,
    ...other,
  };
}
