import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { DashTaskType } from '@/interfaces/dashboard/dash-task';
import type { HomeTask } from '@/interfaces/home/home-task';
import type { Tone } from '@/theme/tone';
import { TaskOpenerService } from '@/util/dashboard/task-opener.service';
import { MODULE_SIGNS } from '@/util/home/module-signs';

const MODULES: Partial<Record<DashTaskType, { icon: string; tone: Tone; name: string }>> = {
  MANUAL: { ...MODULE_SIGNS.manuals, tone: 'attention' },
  ANNOUNCEMENT: { ...MODULE_SIGNS.announcements, tone: 'special' },
  CHECKLIST: { ...MODULE_SIGNS.shipments, tone: 'dark' },
  SHIPPING: { ...MODULE_SIGNS.forms, tone: 'info' },
};

/**
 * One task, which a press opens in its module. What is marked `topInfo` follows its title, `bottomInfo` stands below
 * that, and `progressInfo` below the part that is pressed. The class "late-task" tints it.
 */
@Component({
  selector: 'pm-task-card-v2',
  imports: [PhotoTileComponent, PMIcon, TranslatePipe],
  templateUrl: './task-card-v2.component.html',
  styleUrl: './task-card-v2.component.scss',
  host: { class: 'pm-card flush' },
})
export class TaskCardV2Component {
  readonly task = input.required<HomeTask>();
  /** It opens head office's pages. */
  readonly isAdm = input(false);

  private readonly opener = inject(TaskOpenerService);

  protected readonly module = computed(() => MODULES[this.task().type]);

  protected goToTask(): void {
    void this.opener.goToTask(this.task(), { isAdm: this.isAdm() });
  }
}
