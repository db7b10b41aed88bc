import { Component, computed, inject, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ReorderListComponent } from '@/components/reorder-list/reorder-list.component';
import { PlatformService } from '@/util/platform/platform.service';
import { ManualWizard } from '../manual-wizard';
import { ExecutionFlag } from './execution-flag';
import { NewSpaceForm } from './new-space-form/new-space-form';
import { SpaceCard } from './space-card/space-card';

/** The third step: the spaces with their tasks, and the dynamic executions among them. */
@Component({
  selector: 'wizard-contents-step',
  imports: [ExecutionFlag, IonIcon, NewSpaceForm, ReorderListComponent, SpaceCard, TranslatePipe],
  templateUrl: './contents-step.html',
  styleUrl: './contents-step.scss',
  host: { class: 'pm-stack' },
})
export class ContentsStep {
  protected readonly wizard = inject(ManualWizard);
  private readonly firstDynamicSpacesQty = inject(PlatformService).isWeb ? 3 : 2;

  protected readonly showAllDynamicSpaces = signal(false);
  protected readonly shownExecutions = computed(() => {
    const all = this.wizard.dynamic.dynamicSpaces();
    return this.showAllDynamicSpaces() ? all : all.slice(0, this.firstDynamicSpacesQty);
  });
  protected readonly furtherExecutions = computed(
    () => this.wizard.dynamic.dynamicSpaces().length - this.shownExecutions().length,
  );

  protected async selectSpace(): Promise<void> {
    const { spaces, newSpace } = this.wizard;
    const wantsNew = await spaces.selectSpace();
    if (wantsNew) newSpace.loadNewSpaceForm();
    else if (wantsNew === false) newSpace.newSpace.set(false);
  }
}
