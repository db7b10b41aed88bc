/*
 * Ties the shared comments dialog to the comments on one item of one store. The dialog calls the
 * thread to list or send; both go to the service with the store's id and the item's id, and each
 * comment in the answers is turned into the entry that the dialog shows. No comments are kept
 * here.
 */
import { Component, inject, input } from '@angular/core';
import type {
  CommentThread,
  ThreadEntry,
  ThreadTexts,
} from '@/components/conversation/comments-dialog/comment-thread';
import { CommentsDialogComponent } from '@/components/conversation/comments-dialog/comments-dialog.component';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistComment } from '@/interfaces/shipments/checklist-comment';
import type { ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';
import { ChecklistCommentsService } from '@/providers/shipments/checklist-comments.service';
import { PlatformService } from '@/util/platform/platform.service';

/** What head office, the carrier and a store say to each other about one item line. */
@Component({
  selector: 'modal-checklists-comments',
  imports: [CommentsDialogComponent],
  template: '<pm-comments-dialog [thread]="thread" [texts]="texts" />',
})
export class ChecklistCommentsModal {
  readonly item = input.required<Pick<ChecklistStoreItem, 'id'>>();
  /** The id of the store's part of the shipment. */
  readonly storeId = input.required<number>();

  private readonly service = inject(ChecklistCommentsService);

  /**
   * The inputs are read inside the functions, when the dialog calls them. Read directly in this
   * initialiser they would throw, because a required input has no value yet while the class is
   * constructed.
   */
  protected readonly thread: CommentThread = {
    list: async () => recordOf(await this.service.getComments(this.storeId(), this.item().id)).map(toEntry),
    // The stored comment from the answer is returned, not the text that was typed, so a sent entry
    // has the same shape as a listed one.
    send: async (text, photo) =>
      toEntry(recordOf(await this.service.send(this.storeId(), this.item().id, text, photo))),
  };

  /** This dialog speaks Portuguese to everybody. */
  protected readonly texts: ThreadTexts = {
    locale: 'pt-br',
    heading: 'Comentários',
    noComments: 'Nenhum comentário<br>até agora!',
    yourComment: 'Seu comentário',
    takePhoto: 'Tirar foto',
    pickPhoto: 'Subir da galeria',
    cancel: 'Cancelar',
    confirmPhoto: 'Confirmar escolha',
    confirmPhotoMessage: 'A foto selecionada será enviada após sua confirmação',
    sendPhoto: 'Enviar',
    dropPhoto: 'Voltar',
    sharing: {
      copy: 'Copiar texto',
      share: 'Compartilhar texto',
      shareVia: 'Compartilhar via',
      cancel: 'Cancelar',
      copiedTitle: inject(PlatformService).isWeb ? 'Suceesso' : 'Sucesso',
      copied: 'Texto copiado!',
      notCopiedTitle: 'Ops!',
      notCopied: 'Não foi possível copiar agora. Tente depois!',
    },
  };
}

/**
 * The user must be present in a comment, but the photo may be missing: the avatar is then
 * undefined.
 */
function toEntry({ user, dateComment, comment, media }: ChecklistComment): ThreadEntry {
  return {
    authorId: user.id,
    author: user.userName,
    avatar: user.photo?.url,
    date: dateComment,
    text: comment,
    media,
  };
}
