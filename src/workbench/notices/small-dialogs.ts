/*
 * Opens the small notification dialogs, one button for each notification type plus two dialogs
 * opened by name. The typed ones go through the alert service with data looked up by type, the
 * named ones through the navigation service. Each method awaits its dialog and writes the result
 * to the shared answer log.
 */
import { Component, inject, signal } from '@angular/core';
import { type ModalNotification, TypeNotificationEnum } from '@/interfaces/modal-notification';
import { AlertService } from '@/util/alert/alert.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { Actions } from './actions';
import { Answers } from './answers';

@Component({
  selector: 'workbench-small-dialogs',
  imports: [Actions],
  template: `
    <workbench-actions title="Small dialogs" [actions]="dialogs" />
    <p>Votes: {{ evidence.vote() }}</p>
  `,
})
export class SmallDialogs {
  private readonly navigation = inject(NavigationService);
  private readonly alerts = inject(AlertService);
  private readonly answers = inject(Answers);

  /**
   * The template and the data for the stars type share this one object, so a vote that the dialog
   * writes to the signal shows in the paragraph at once.
   */
  protected readonly evidence = { vote: signal(0) };
  /**
   * Types without an entry get undefined as their data in notify(). This field has to stay below
   * evidence: initializers run in order, and it reads this.evidence.
   */
  private readonly data: Partial<Record<TypeNotificationEnum, ModalNotification['data']>> = {
    delete: { id: 7 },
    image: { image: 'assets/imgs/image-modal-5-star.svg' },
    stars: { evidence: this.evidence },
    status_change: { textBTN: 'Cancel and return', alertText: 'The comments and reasons will be lost.' },
  };

  /**
   * The first buttons are built from the values of the enum, so a new type gets its button without
   * a change here; the value delete gives 'type delete'.
   */
  protected readonly dialogs = {
    ...Object.fromEntries(
      Object.values(TypeNotificationEnum).map((type) => [`type ${type}`, () => void this.notify(type)]),
    ),
    information: () => void this.inform(),
    'file import': () => void this.offerModel(),
  };

  /**
   * Texts are the same for all types apart from the title. Only leave gets a link label, and the
   * data depends on the type.
   */
  private async notify(type: TypeNotificationEnum): Promise<void> {
    const result = await this.alerts.notify({
      type,
      title: `Of type ${type}`,
      message: 'The evaluation will change from <b>approved</b> to <b>rejected</b>.',
      button: 'Go on',
      link: type === 'leave' ? 'Leave anyway' : undefined,
      data: this.data[type],
    });
    this.answers.note(result);
  }

  private async inform(): Promise<void> {
    const notification = {
      messageTitle: 'Quality',
      message: 'The average of the stars',
      textBtnConfirm: 'Close',
      data: {},
    };
    this.answers.note(await this.navigation.openDialog('InformationModal', { notification }));
  }

  private async offerModel(): Promise<void> {
    // The const assertion keeps literal types, such as 'file' for the icon, where plain inference
    // would widen them to string.
    const notification = {
      icon: 'file',
      messageTitle: 'Importar lojas',
      message:
        'Agora é possível importar arquivos .CSV e .XLS com as lojas selecionadas para o envio, faça o download do modelo.<p><b>É possível também selecionar as lojas manualmente.</b></p>',
      checkboxTitle: 'Não mostrar novamente.',
      textBtnConfirm: 'Fazer download do modelo',
      buttonIcon: 'download',
    } as const;
    const result = await this.navigation.openDialog('NotificationFileModal', { notification });
    this.answers.note(result);
  }
}
