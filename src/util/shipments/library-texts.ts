/*
 * Holds the Portuguese wording of notices and questions as constants. `as const` makes each pair a
 * read-only tuple of exactly two texts, so it can be spread into a call that takes a title and a
 * text; a plain array of strings would not pass the type check there.
 */
import type { Question } from '@/util/notice/question.service';

// What the library's page and its dialogs both say, each a title and a text.

export const ITEMS_NOT_FOUND = [
  'Ops!',
  'Os itens não foram encontrados, tente novamente mais tarde.',
] as const;
export const ITEMS_NOT_CHOSEN = [
  'Erro ao atualizar',
  'Não foi possível atualizar a lista de itens do envio, este envio já pode ter sido recebido por alguma loja e não poderá ser alterado.',
] as const;
export const ITEM_CREATED = ['Item criado!', 'O novo item foi adicionado com sucesso.'] as const;
export const ITEM_NOT_SAVED = ['Ops!', 'Não foi possível salvar os dados do item.'] as const;
export const ITEM_DELETED = ['Item excluído!', 'Item excluído com sucesso.'] as const;
export const NAME_TAKEN = ['Item já cadastrado', 'Já existe um item com esse mesmo nome.'] as const;

/**
 * Also spread into the removal question below, so a new label here changes that one too.
 */
export const YES_OR_NO = { confirm: 'Sim', cancel: 'Não' } as const;

export const ITEM_REMOVAL: Question = {
  title: 'Deseja mesmo excluir o item?',
  message: 'Após a exclusão os dados serão perdidos e não poderão ser recuperados',
  destructive: true,
  ...YES_OR_NO,
};
