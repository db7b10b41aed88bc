/*
 * Decides what can be done with a manual in the list and carries it out. The cards and the option
 * sheet use the same checks and the same navigation methods, so an entry leads to the same place
 * from either. Only duplicating writes to the server from here; the other options come from the
 * shared actions service or just navigate.
 */
import { inject, Injectable } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { Manual } from '@/interfaces/manuals/manual';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { Action } from '@/util/failure/action';
import type { ManualSection } from '@/util/gallery/manual-gallery';
import { Lifetime } from '@/util/lifetime/lifetime';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';

/** The loading notice stays this long (milliseconds) after a copy has failed. */
const FAILURE_PAUSE = 1000;

/** What the cards of head office's list lead to. The page provides it. */
@Injectable()
export class ManualOptions {
  private readonly actions = inject(ManualActionsService);
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly session = inject(SessionService);
  private readonly sheets = inject(OptionSheetService);
  private readonly lifetime = new Lifetime();
  private readonly copying = new Action({ coversScreen: true });

  /**
   * Needs both a status other than 'RS' and the permission to list a manual's stores.
   */
  canFollow({ status }: Manual): boolean {
    return status.code !== 'RS' && this.session.hasPermission('list_manual_stores');
  }

  hasGallery({ status, isFuture }: Manual): boolean {
    return status.code !== 'RS' && !isFuture && this.actions.seesGallery();
  }

  /**
   * Does nothing for a manual that cannot be followed. `forcePop` makes the way back close the
   * details, so the user returns to this list as it was left.
   */
  goToManualsPage(manual: Manual, sectionFilter?: ManualSection): void {
    if (this.canFollow(manual))
      void this.navigation.push('ManualsDetailsActivePage', { manual, sectionFilter, forcePop: true });
  }

  /**
   * Still passes the check for following, so the gallery opens only for users who may also list
   * the stores.
   */
  goToGalleryFiveStarsManual(manual: Manual): void {
    this.goToManualsPage(manual, 'gallery');
  }

  showMore({ manualName, orientation }: Manual): void {
    void this.navigation.openDialog('ObservationsModal', {
      title: manualName,
      observation: orientation ?? '',
    });
  }

  async presentOptions(manual: Manual, onDeleted: () => void): Promise<void> {
    const { actions } = this;
    // Asked once for the two entries built here that change a manual. Editing a series further
    // requires that the manual belongs to one and that its status is not 'RS'.
    const mayEdit = this.session.hasPermission('edit_manual');
    await this.sheets.choose(
      [
        {
          text: 'common.duplicate_manual',
          icon: 'copy-outline',
          when: mayEdit,
          handler: () => this.duplicateManual(manual),
        },
        actions.editOption(manual),
        {
          text: 'common.edit_recurrence_manual',
          icon: 'repeat-outline',
          when: mayEdit && Boolean(manual.recurrenceId) && manual.status.code !== 'RS',
          handler: () => actions.goToManualsCreatePage(manual.id, { recurrence: true }),
        },
        actions.attachmentsOption(manual),
        actions.viewOption(manual, 'Exportou orientação do manual'),
        {
          text: 'common.gallery_five_star',
          icon: 'images-outline',
          when: this.hasGallery(manual),
          handler: () => this.goToGalleryFiveStarsManual(manual),
        },
        actions.shareOption(manual),
        actions.deleteOption(manual, onDeleted),
        actions.dailyProgressOption(manual),
        actions.fiveStarsReportOption(manual),
      ],
      { title: { plain: manual.manualName } },
    );
  }

  /** Opens the copy in the wizard. */
  private async duplicateManual({ id }: Manual): Promise<void> {
    // Stays undefined if duplicating fails, in which case no wizard is opened. It is also not
    // opened when the list has been left in the meantime, though the copy then exists on the
    // server.
    let copy: Manual | undefined;
    await this.copying.run(async () => (copy = await this.copy(id)));
    if (copy && !this.lifetime.hasEnded) await this.actions.goToManualsCreatePage(copy.id);
  }

  private async copy(id: number): Promise<Manual> {
    try {
      return recordOf(await this.manuals.duplicate(id));
    } catch (error) {
      // The wait takes place inside the running action, which is why the loading notice remains.
      // The error is thrown again afterwards so that the action still learns of the failure.
      await this.lifetime.wait(FAILURE_PAUSE);
      throw error;
    }
  }
}
