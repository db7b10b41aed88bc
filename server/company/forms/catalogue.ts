import { companyState } from '../state.ts';

/** A subject on which forms ask. */
export interface Topic {
  readonly id: number;
  readonly name: string;
  /** A subtopic has none. */
  readonly subtopics: readonly Topic[];
}

const TOPICS: Readonly<Record<string, readonly string[]>> = {
  Atendimento: ['Abordagem', 'Provadores', 'Pós-venda'],
  Caixa: [],
  Equipe: ['Uniforme', 'Escala'],
  Estoque: ['Recebimento', 'Organização'],
  Fachada: [],
  Limpeza: [],
  'Salão de vendas': ['Araras', 'Mesas', 'Comunicação visual'],
  Segurança: ['Alarmes', 'Extintores', 'Saídas de emergência'],
  Vitrine: ['Manequins', 'Iluminação', 'Preços'],
};

/** The categories and subcategories from which all forms of a company choose. */
export const topicsOf = companyState((_, { nextId }): Topic[] =>
  Object.entries(TOPICS).map(([name, subtopics]) => ({
    id: nextId(),
    name,
    subtopics: subtopics.map((subtopic) => ({ id: nextId(), name: subtopic, subtopics: [] })),
  })),
);
