import type { TypedDeletion } from '@/util/notice/question.service';

interface Deletion {
  /** As it follows "Excluir". */
  readonly subject: string;
  /** What else goes with it. */
  readonly loss?: string;
  readonly notDeleted: string;
}

/** The question before a page, a subcategory or a question is deleted. */
export function typedDeletion({ subject, loss = '', notDeleted }: Deletion): TypedDeletion {
  return {
    title: { plain: `Excluir ${subject}? Digite "excluir" no campo abaixo para confirmar. ${loss}`.trim() },
    word: 'excluir',
    confirm: 'Excluir',
    cancel: 'Cancelar',
    notDeleted,
    mistyped: 'Você não digitou a confirmação corretamente!',
  };
}
