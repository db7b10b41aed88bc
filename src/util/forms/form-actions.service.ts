import { inject, Injectable } from '@angular/core';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { FormsService } from '@/providers/forms/forms.service';
import { SessionService } from '@/providers/session/session.service';
import { AlertService } from '@/util/alert/alert.service';
import { FileExport } from '@/util/file/file-export';
import { safeCompleteAddress } from '@/util/markup/safe-address';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { SheetOption } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';
import { ChecklistUtils } from './checklist-utils';

const EXPORT_FAILED = 'Não foi possível concuir a exportação dos dados, tente novamente mais tarde.';

/** What several pages offer to do with a whole form. */
@Injectable({ providedIn: 'root' })
export class FormActionsService {
  private readonly alerts = inject(AlertService);
  private readonly forms = inject(FormsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly session = inject(SessionService);
  private readonly isWeb = inject(PlatformService).isWeb;

  private readonly exporting = new FileExport(() => this.notice.showFeedback('Ops!', EXPORT_FAILED, 'error'));

  /** Opens the user's own sheet or that of a store; outside the form's hours it tells them instead. */
  goToAnswerChecklist(form: ChecklistForm, storeId?: number): void {
    if (ChecklistUtils.isOutOfTime(form)) {
      void this.alerts.showAlertModal(ChecklistUtils.getInfoModalOutOfTime(form, this.isWeb));
    } else {
      void this.navigation.push('FormStoreDetailsPage', { form, storeId });
    }
  }

  /** A form does not change under the hands of those who are answering it. */
  editOption(form: ChecklistForm): SheetOption {
    return {
      text: 'Editar checklist',
      icon: 'create-outline',
      when: this.session.hasPermission('form_create') && form.canAnswer === false,
      handler: () => this.navigation.push('FormCreatePage', { form }),
    };
  }

  exportOption(form: ChecklistForm): SheetOption {
    return {
      text: 'Exportar Respostas',
      icon: 'cloud-download-outline',
      handler: () => this.exportForm(form),
    };
  }

  private exportForm({ id }: ChecklistForm): Promise<void> {
    return this.exporting.run(
      async () => safeCompleteAddress((await this.forms.export(id)).path),
      `${id}.xlsx`,
    );
  }
}
