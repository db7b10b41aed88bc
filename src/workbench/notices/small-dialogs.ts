import { Component, inject, signal } from '@angular/core';
import { type ModalNotification, TypeNotificationEnum } from '@/interfaces/modal-notification';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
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
  private readonly answers = inject(Answers);
  private readonly options = { cssClass: inject(PlatformService).isWeb ? '' : 'custom-modal-mobile' };

  protected readonly evidence = { vote: signal(0) };
  private readonly data: Partial<Record<TypeNotificationEnum, ModalNotification['data']>> = {
    delete: { id: 7 },
    image: { image: 'assets/imgs/image-modal-5-star.svg' },
    stars: { evidence: this.evidence },
    status_change: { textBTN: 'Cancel and return', alertText: 'The comments and reasons will be lost.' },
  };

  protected readonly dialogs = {
    ...Object.fromEntries(
      Object.values(TypeNotificationEnum).map((type) => [`type ${type}`, () => void this.notify(type)]),
    ),
    information: () => void this.inform(),
    'file import': () => void this.offerModel(),
  };

  private async notify(type: TypeNotificationEnum): Promise<void> {
    const notification: ModalNotification = {
      type,
      messageTitle: `Of type ${type}`,
      message: 'The evaluation will change from <b>approved</b> to <b>rejected</b>.',
      textBtnConfirm: 'Go on',
      footerLink: type === 'leave' ? 'Leave anyway' : undefined,
      data: this.data[type],
    };
    const result = await this.navigation.openDialog('NotificationModal', { notification }, this.options);
    this.answers.note(result);
  }

  private async inform(): Promise<void> {
    const notification = {
      messageTitle: 'Quality',
      message: 'The average of the stars',
      textBtnConfirm: 'Close',
      data: {},
      heightWeb: 438,
    };
    this.answers.note(await this.navigation.openDialog('InformationModal', { notification }, this.options));
  }

  private async offerModel(): Promise<void> {
    const notification = {
      icon: 'file',
      messageTitle: 'Importar lojas',
      message:
        'Agora é possível importar arquivos .CSV e .XLS com as lojas selecionadas para o envio, faça o download do modelo.<p><b>É possível também selecionar as lojas manualmente.</b></p>',
      checkboxTitle: 'Não mostrar novamente.',
      textBtnConfirm: 'Fazer download do modelo',
      buttonIcon: 'download',
      heightWeb: 440,
    } as const;
    const result = await this.navigation.openDialog('NotificationFileModal', { notification }, this.options);
    this.answers.note(result);
  }
}
