import { Component, inject, input, model, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InfoSquareIcon } from '@/icons/icons/info-square.icon';
import { StorageService } from '@/providers/storage/storage.service';
import type { Catalogue } from '../catalogues';

/** The desktop's panel that says what the catalogue shown is for. The user can switch it off for good. */
@Component({
  selector: 'reasons-tip',
  imports: [InfoSquareIcon, TranslatePipe],
  templateUrl: './reasons-tip.html',
  styleUrl: './reasons-tip.scss',
})
export class ReasonsTip {
  readonly type = input.required<Catalogue>();
  readonly showClue = model.required<boolean>();

  private readonly storage = inject(StorageService);

  protected readonly btnDisableClue = signal(false);

  /** Opens or closes the panel as the user has chosen on this device, if they have. */
  async followStoredChoice(): Promise<void> {
    const show = await this.storage.getShowClue('EVALUATION_REASONS');
    if (show === null) return;
    this.showClue.set(show);
    this.btnDisableClue.set(!show);
  }

  protected async checkShowClue(isDisabled: boolean): Promise<void> {
    this.btnDisableClue.set(isDisabled);
    if (isDisabled) this.showClue.set(false);
    await this.storage.setShowClue('EVALUATION_REASONS', !isDisabled);
  }
}
