/*
 * Opens the sending and the deadline dialogs through the navigation service, with parameters made
 * up here. Roles and remaining time vary from one opener to the next.
 */
import { Component, inject } from '@angular/core';
import { RolesEnum } from '@/Enums/roles.enum';
import { dayjs } from '@/util/dates/dates';
import { NavigationService } from '@/util/navigation/navigation.service';
import { Openers } from '../openers';

/**
 * Holds a tag and an ampersand, so it shows whether a dialog treats the name as text or as markup.
 */
const MANUAL_NAME = 'Natal <em> família & amigos';

/** The cards that tell a store how a manual stands, and what they close with. */
@Component({
  selector: 'workbench-execution',
  imports: [Openers],
  template: `<workbench-openers [dialogs]="dialogs" />`,
})
export class ExecutionSection {
  private readonly navigation = inject(NavigationService);

  protected readonly dialogs = {
    'send, as a store': () => this.sendManual(RolesEnum.LOJA),
    'send, as an approver': () => this.sendManual(RolesEnum.APROVADOR),
    'deadline near': () => this.manualEnding('1', 150.9),
    'deadline passed': () => this.manualEnding('2', -90),
  };

  private sendManual(roleParent: RolesEnum): Promise<unknown> {
    return this.navigation.openDialog('SendManualModal', { roleParent }, { backdropDismiss: false });
  }

  /**
   * The deadline is reckoned from the moment of the call. At 12:00:00, 150.9 minutes give 14:30:54
   * and -90 give 10:30:00, already past. The text carries no time zone.
   */
  private manualEnding(type: string, minutesLeft: number): Promise<unknown> {
    const dataEnd = dayjs().add(minutesLeft, 'minutes').format('YYYY-MM-DD HH:mm:ss');
    return this.navigation.openDialog(
      'ManualEndingModal',
      { notification: { type, manualName: MANUAL_NAME, dataEnd } },
      { backdropDismiss: false },
    );
  }
}
