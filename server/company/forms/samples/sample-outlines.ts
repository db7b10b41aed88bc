/*
 * Holds the questions of the sample forms as plain data, which `writeSections` turns into pages.
 * The outer list has the pages, the inner ones their categories. Topic names must be in the
 * company's catalogue, a subcategory's under its own category. An outline can serve several forms,
 * as each writing makes new objects with new ids.
 */
import { FormsEnum } from '../../../../src/Enums/forms.enum.ts';
import type { Outline, QuestionOutline } from './outline.ts';

/**
 * Just the two kinds of text, since a question without a kind is a choice.
 */
const { SMALL_TEXT, BIG_TEXT } = FormsEnum;

/**
 * Shared by several outlines, each of which puts it last. It is optional, so a sheet can be sent
 * without it.
 */
const REMARKS: QuestionOutline = { text: 'Algo mais a relatar?', kind: BIG_TEXT, isOptional: true };

/** Has every kind of question, two pages, and categories with and without subcategories. */
export const WINDOW: Outline = [
  [
    {
      topic: 'Fachada',
      questions: [
        { text: 'O letreiro está limpo e aceso?', takesPhotos: true },
        { text: 'Os adesivos da campanha estão aplicados?', mayNotApply: true },
        { text: 'Quem conferiu a fachada?', kind: SMALL_TEXT },
      ],
    },
    {
      topic: 'Vitrine',
      subcategories: [
        {
          topic: 'Manequins',
          note: 'Compare com o manual da coleção em vigor.',
          questions: [
            {
              text: 'Os manequins vestem os looks da semana?',
              note: 'Fotografe de frente, sem reflexo no vidro.',
              takesPhotos: true,
            },
            { text: 'Quais peças foram substituídas, e por quê?', kind: BIG_TEXT, isOptional: true },
          ],
        },
        { topic: 'Iluminação', questions: [{ text: 'Todos os spots estão funcionando?' }] },
      ],
    },
  ],
  [
    {
      topic: 'Salão de vendas',
      questions: [{ text: 'A mesa de entrada repete os produtos da vitrine?', mayNotApply: true }, REMARKS],
    },
  ],
];

/**
 * Serves two samples, the active stock form and the inactive inventory. Three of its four
 * questions are required; the number of boxes is a text, so any words pass.
 */
export const STOCK: Outline = [
  [
    {
      topic: 'Estoque',
      questions: [
        { text: 'Os corredores estão livres?', takesPhotos: true },
        { text: 'Quantas caixas aguardam conferência?', kind: SMALL_TEXT },
        { text: 'As peças com defeito estão separadas?', mayNotApply: true },
        REMARKS,
      ],
    },
  ],
];

/**
 * All four questions are required, the one on maintenance too: a store with nothing to repair
 * still has to write something before it can send the sheet.
 */
export const CLEANING: Outline = [
  [
    {
      topic: 'Limpeza',
      questions: [
        { text: 'O piso e os espelhos estão limpos?', takesPhotos: true },
        { text: 'Quem acompanhou a limpeza?', kind: SMALL_TEXT },
        { text: 'O que precisa de manutenção?', kind: BIG_TEXT },
      ],
    },
    { topic: 'Equipe', questions: [{ text: 'A copa e os armários estão em ordem?', mayNotApply: true }] },
  ],
];

/**
 * The shortest to fill in: no photos, and its two choices offer only "Não" and "Sim".
 */
export const OPENING: Outline = [
  [
    {
      topic: 'Salão de vendas',
      questions: [{ text: 'Luzes e som estão ligados?' }, { text: 'As araras foram repostas?' }],
    },
    { topic: 'Equipe', questions: [{ text: 'Quantas pessoas abriram a loja?', kind: SMALL_TEXT }, REMARKS] },
  ],
];

/**
 * Has a text that takes photos, which the export shows in two columns. `finishSheet` asks for the
 * text alone, so the sheet can be sent without a photo.
 */
export const TILL: Outline = [
  [
    {
      topic: 'Caixa',
      questions: [
        { text: 'O valor contado confere com o sistema?' },
        { text: 'Qual é o número do lacre do malote?', kind: SMALL_TEXT, takesPhotos: true },
        REMARKS,
      ],
    },
  ],
];

/**
 * Mixes a category that only holds subcategories with one that has its question directly. They are
 * asked in the order "Abordagem", "Provadores", "Equipe".
 */
export const VISIT: Outline = [
  [
    {
      topic: 'Atendimento',
      subcategories: [
        { topic: 'Abordagem', questions: [{ text: 'O cliente é recebido no primeiro minuto?' }] },
        {
          topic: 'Provadores',
          questions: [{ text: 'Os provadores estão livres de peças?', takesPhotos: true }],
        },
      ],
    },
    { topic: 'Equipe', questions: [{ text: 'O que foi combinado com a gerência?', kind: BIG_TEXT }] },
  ],
];

/**
 * Has questions in subcategories only. `questionsIn` reaches them there, so they count when the
 * draft is activated.
 */
export const SAFETY: Outline = [
  [
    {
      topic: 'Segurança',
      subcategories: [
        { topic: 'Alarmes', questions: [{ text: 'As antenas da porta disparam no teste?' }] },
        {
          topic: 'Extintores',
          note: 'Confira o lacre e o manômetro de cada um.',
          questions: [{ text: 'Qual é a validade mais próxima?', kind: SMALL_TEXT, takesPhotos: true }],
        },
      ],
    },
  ],
];
