import { computed, inject, signal } from '@angular/core';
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
  private readonly switches = [
    this.limitQuantity,
    this.blockManualEnd,
    this.notApply,
    this.disabledAccessGallery,
  ];
  private readonly isAnyOn = computed(() => this.switches.some((isOn) => isOn()));

  constructor(private readonly manual: EditedManual) {
    manual.record.add(this.sendLimit, ...this.switches);
  }

  fill(stored: Manual): void {
    const { record } = this.manual;
    const { send_limit: limit } = stored;
    const wasAnyOn = this.isAnyOn();
    this.manualSendLimit = limit;
    record.follow([this.sendLimit, limit], [this.limitQuantity, (limit ?? '') !== '']);
    record.follow([this.blockManualEnd, !!stored.block_dt_end]);
    record.follow([this.notApply, stored.not_apply ?? false]);
    record.follow([this.disabledAccessGallery, stored.disabled_access_gallery ?? false]);
    if (this.isAnyOn() && !wasAnyOn) this.showAdvancedSettingsInput.set(true);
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
