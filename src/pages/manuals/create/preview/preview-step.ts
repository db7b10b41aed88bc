/*
 * Shows the manual from the wizard's live state, without a request of its own. Names are shortened
 * to fit, with other limits on the web than elsewhere.
 */
import { Component, computed, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoGridComponent } from '@/components/photo-grid/photo-grid.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { CountedPipe } from '@/pipes/counted.pipe';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { SessionService } from '@/providers/session/session.service';
import { PlatformService } from '@/util/platform/platform.service';
import { shortened } from '@/util/texts/shortened';
import { ManualWizard } from '../manual-wizard';

/** The last step: the manual as the page holds it, laid out as a document. */
@Component({
  selector: 'wizard-preview-step',
  imports: [CountedPipe, IonIcon, NormalizeNamePipe, PhotoGridComponent, PhotoTileComponent, TranslatePipe],
  templateUrl: './preview-step.html',
  styleUrl: './preview-step.scss',
  host: { class: 'pm-card pm-rows' },
})
export class PreviewStep {
  /**
   * The instance provided by the page, so changes from the earlier steps appear here without
   * having been saved.
   */
  protected readonly wizard = inject(ManualWizard);
  protected readonly company = inject(SessionService).company;
  private readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Recomputed when the name changes; the platform is read once, as a plain value.
   */
  protected readonly manualNamePreView = computed(() =>
    shortened(this.wizard.general.manualName(), this.isWeb ? { above: 33 } : { above: 15, to: 20 }),
  );

  /**
   * A method and not a computed value, because the template passes in a different name for each
   * space. A missing name is treated as empty text.
   */
  protected spaceTitle(name: string | null): string {
    return shortened(name ?? '', { above: this.isWeb ? 33 : 10 });
  }
}
