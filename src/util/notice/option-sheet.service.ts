import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { PageParams } from '@/util/navigation/page-types';
import { PlatformService } from '@/util/platform/platform.service';
import { asText, type Wording } from './wording';

export interface SheetOption<Result = unknown> {
  readonly text: Wording;
  /** The name of one of the kit's icons, such as "trash-outline". */
  readonly icon?: string;
  /** The entry is left out when this is false. */
  readonly when?: boolean;
  /** It deletes or undoes something. */
  readonly destructive?: boolean;
  /** Runs within the tap, in which alone a browser opens a window or its file chooser. */
  readonly handler: () => Result | Promise<Result>;
}

export interface SheetTexts {
  readonly title?: Wording;
  /** The last entry, which only closes: "common.cancel" by default. */
  readonly cancel?: Wording;
}

/** Offers a few things to do: on a phone in a sheet at the bottom, on the desktop next to what was pressed. */
@Injectable({ providedIn: 'root' })
export class OptionSheetService {
  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
  private readonly isWeb = inject(PlatformService).isWeb;

  /** The last press outside a sheet: one that is opened from another takes its place. */
  private press: Event | null = null;
  /** A sheet that is opened from another waits until that one is gone. */
  private closing: Promise<void> | null = null;

  constructor() {
    const remember = (event: Event) => {
      if (event.target instanceof Element && !event.target.closest('ion-popover')) this.press = event;
    };
    // A key makes a click without a pointer, and a long press a pointer without a click.
    for (const type of ['pointerdown', 'click']) document.addEventListener(type, remember, true);
  }

  /** What the chosen entry's handler gives; nothing when the sheet was left without a choice. */
  async choose<Result>(
    options: readonly SheetOption<Result>[],
    { title = '', cancel = 'common.cancel' }: SheetTexts = {},
  ): Promise<Result | undefined> {
    await this.closing;
    return new Promise((resolve, reject) => {
      const entries = options
        .filter(({ when = true }) => when)
        .map(({ text, icon, destructive, handler }) => ({
          text: asText(text, this.translate),
          icon,
          destructive,
          choose: () => {
            this.closing = closed;
            resolve(handler());
          },
        }));
      const texts = { title: asText(title, this.translate), cancel: asText(cancel, this.translate) };
      const closed = this.open({ entries, ...texts }).then(() => resolve(undefined), reject);
    });
  }

  private open(params: PageParams<'OptionSheetModal'>): Promise<void> {
    return this.isWeb
      ? this.navigation.openPopover('OptionSheetModal', this.press, params)
      : this.navigation.openDialog('OptionSheetModal', params);
  }
}
