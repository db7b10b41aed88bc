/*
 * Shows the optional settings of the manual in the wizard. It keeps no state of its own: the
 * switches and the open state are signals of the wizard's shared settings, so what changes here is
 * what the draft later reads. Segmentation is offered only under further conditions.
 */
import { Component, computed, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { OnlyNumbersDirective } from '@/directives/only-numbers.directive';
import { SessionService } from '@/providers/session/session.service';
import { PlatformService } from '@/util/platform/platform.service';
import { ManualWizard } from '../../manual-wizard';
import { InfoButton } from '../info-button';
import { SegmentationBoxManualComponent } from './segmentation-box-manual.component';

@Component({
  selector: 'wizard-advanced-settings',
  imports: [InfoButton, IonIcon, OnlyNumbersDirective, SegmentationBoxManualComponent, TranslatePipe],
  templateUrl: './advanced-settings.html',
  styleUrl: './advanced-settings.scss',
  host: { class: 'pm-card pm-rows' },
})
export class AdvancedSettings {
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly session = inject(SessionService);
  /**
   * Has to stand above `switches`, whose initializer already reads it.
   */
  protected readonly settings = inject(ManualWizard).settings;
  protected readonly segments = inject(ManualWizard).segments;

  /**
   * Needs both the web platform and the permission; on other platforms the permission is not even
   * asked for.
   */
  protected readonly showSegmentationConfig = computed(
    () => this.isWeb && this.session.hasPermission('advanced_filters'),
  );
  /**
   * `isOn` holds the signal itself, not its value at construction, so an entry stays current when
   * a stored manual is filled in.
   */
  protected readonly switches = [
    {
      name: 'common.advanced_setting_bloqued_send',
      description: 'common.advanced_setting_bloqued_send_desc',
      isOn: this.settings.blockManualEnd,
    },
    {
      name: 'common.advanced_settings_not_apply',
      description: 'common.advanced_settings_not_apply_desc',
      isOn: this.settings.notApply,
    },
    {
      name: 'common.advanced_setting_disable_gallery_photos',
      description: 'common.advanced_setting_disable_gallery_photos_desc',
      isOn: this.settings.disabledAccessGallery,
    },
  ];

  protected showAdvancedSettings(): void {
    this.settings.showAdvancedSettingsInput.update((isOpen) => !isOpen);
  }
}
