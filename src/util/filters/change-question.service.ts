import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { AlertService } from '@/util/alert/alert.service';

/** Asks before another choice takes the place of one on which further ones depend: those are dropped with it. */
@Injectable({ providedIn: 'root' })
export class ChangeQuestionService {
  private readonly alerts = inject(AlertService);
  private readonly translate = inject(TranslateService);

  /** `question` is the key of its title. */
  async ask(question: string): Promise<boolean> {
    const text = (key: string): string => this.translate.instant(key);
    const answer = await this.alerts.showAlertModal({
      headerIcon: 'Iconly/Light/Danger',
      title: text(question),
      template: 'photo-report-change-filters-template',
      actionLabel: text('photos_report.to_change'),
      actionIcon: 'icon-check-checkbox',
      actionClasses: 'default',
      footerLink: text('photos_report.no_back'),
    });
    return !!answer?.confirm;
  }
}
