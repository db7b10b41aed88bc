/** The words of forms, as the server knows them. */
export const FormsEnum = {
  // Kinds of question
  MULTIPLE_SELECTION: 'multiple_selection',
  SMALL_TEXT: 'small_text',
  BIG_TEXT: 'big_text',
  MULTIPLE_SELECTION_BOX: 'multiple_selection_box',
  MULTIPLE_SELECTION_GRID: 'multiple_selection_grid',
  // What is done to a form, as its buttons say it
  ENABLE: 'Ativar',
  DISABLE: 'Desativar',
  // Statuses
  DRAFT: 0,
  ACTIVE: 1,
  INACTIVE: 2,
} as const;

export type FormStatus = (typeof FormsEnum)['DRAFT' | 'ACTIVE' | 'INACTIVE'];

export type QuestionTypeCode = (typeof FormsEnum)[
  'MULTIPLE_SELECTION' | 'SMALL_TEXT' | 'BIG_TEXT' | 'MULTIPLE_SELECTION_BOX' | 'MULTIPLE_SELECTION_GRID'];
