import { inject, signal } from '@angular/core';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualDraft } from '@/interfaces/manuals/manual-draft';
import { AlertService } from '@/util/alert/alert.service';
import type { EditedManual } from '../../edited-manual';

/** The rules by which the stores answer. */
export class Settings {
  private readonly alerts = inject(AlertService);
  /** The limit with which the manual was loaded. */
  private manualSendLimit: Manual['send_limit'] = null;

  readonly showAdvancedSettingsInput = signal(false);
  readonly limitQuantity = signal(false);
  /** As it was typed or loaded. It stays in its field while there is no limit. */
  readonly sendLimit = signal<Manual['send_limit']>(null);
  readonly blockManualEnd = signal(false);
  readonly notApply = signal(false);
  /** A new manual says nothing of it until its switch is touched. */
  readonly disabledAccessGallery = signal<boolean | undefined>(undefined);

  constructor(private readonly manual: EditedManual) {}

  fill(stored: Manual): void {
    this.manualSendLimit = stored.send_limit;
    this.sendLimit.set(stored.send_limit);
    this.limitQuantity.set((stored.send_limit ?? '') !== '');
    this.blockManualEnd.set(!!stored.block_dt_end);
    this.notApply.set(stored.not_apply ?? false);
    this.disabledAccessGallery.set(stored.disabled_access_gallery ?? false);
    const all = [this.limitQuantity, this.blockManualEnd, this.notApply, this.disabledAccessGallery];
    this.showAdvancedSettingsInput.set(all.some((isSet) => isSet()));
  }

  draft(): Pick<ManualDraft, 'send_limit' | 'block_dt_end' | 'not_apply' | 'disabled_access_gallery'> {
    return {
      send_limit: this.limitQuantity() && this.sendLimit() !== '' ? this.sendLimit() : null,
      block_dt_end: this.blockManualEnd() ? 1 : 0,
      not_apply: this.notApply(),
      disabled_access_gallery: this.disabledAccessGallery(),
    };
  }

  /** The limit of a published manual can be raised or lifted, but not lowered. */
  validateLimitValue(): void {
    const isLower = Number(this.sendLimit()) < Number(this.manualSendLimit);
    if (!this.manual.isActive() || !isLower) return;
    this.sendLimit.set(this.manualSendLimit);
    void this.alerts.notify({
      type: 'alert',
      title: 'common.advanced_setting_validate_value',
      message: 'common.advanced_setting_validate_value_desc',
      button: 'common.close',
    });
  }
}
