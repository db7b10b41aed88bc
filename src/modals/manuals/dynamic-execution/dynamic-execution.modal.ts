import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import type { DynamicChoice, ManualStoreSpace, SpaceOption } from '@/interfaces/manuals/manual-store-space';
import type { SpaceStatusCode } from '@/interfaces/manuals/status-codes';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';
import { QuestionService } from '@/util/notice/question.service';

/** Lets a store look at the alternatives of a dynamic execution and choose one. The opener sends the choice. */
@Component({
  selector: 'modal-dynamic-execution',
  imports: [DialogFrame, IonIcon, TranslatePipe],
  templateUrl: './dynamic-execution.modal.html',
  styleUrl: './dynamic-execution.modal.scss',
})
export class DynamicExecutionModal {
  readonly manual = input.required<Manual>();
  readonly space = input.required<ManualStoreSpace>();
  /** The present choice has answers, which another one loses. */
  readonly hasEvidences = input(false);
  /** Openers may pass these two; the dialog is the same whatever they say. */
  readonly status = input<readonly SpaceStatusCode[]>();
  readonly navigate = input<boolean>();

  readonly dialog = inject<DialogRef<DynamicChoice>>(DialogRef);
  private readonly navigation = inject(NavigationService);
  private readonly question = inject(QuestionService);
  private readonly translate = inject(TranslateService);

  protected readonly options = computed(() => this.space().spacesOptions ?? []);
  /** What the store executes now. */
  private readonly current = computed(() => {
    const { manualSpaceSelected, spaceSelected } = this.space();
    if (!manualSpaceSelected) return undefined;
    return this.options().find(({ manualStoreSpaceId }) => manualStoreSpaceId === spaceSelected);
  });
  protected readonly selected = linkedSignal(this.current);

  protected goToSpace(option: SpaceOption): void {
    void this.navigation.push('ManualsStoresViewSpacePage', {
      manual: this.manual(),
      space: this.space(),
      status: [],
      dynamicExecutionPreview: option,
    });
  }

  protected async selectAndGoToSpace(): Promise<void> {
    const [selected, current] = [this.selected(), this.current()];
    if (!selected) return;
    if (current && current !== selected && this.hasEvidences() && !(await this.mayAbandon(current))) return;
    await this.dialog.close({
      preview: false,
      spaceSelected: selected.manualStoreSpaceId,
      space: this.space(),
    });
  }

  private mayAbandon({ spaceName }: SpaceOption): Promise<boolean> {
    const warning: string = this.translate.instant('common.lose_the_photos_inserted');
    return this.question.confirm({
      title: { plain: `${this.translate.instant('common.attention')}!` },
      // A function, or a "$" in the name would be read as a pattern.
      message: { plain: warning.replace('{0}', () => spaceName) },
      icon: 'warning',
      cancel: 'common.return',
      confirm: 'common.send',
    });
  }
}
