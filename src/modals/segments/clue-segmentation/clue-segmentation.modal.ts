/*
 * Renders a fixed explanation in a panel: a heading, a description and a numbered list of
 * illustrated topics. The topics are plain data that the template loops over, so changing the
 * content means changing that array and the translations behind its keys. Nothing is loaded and no
 * result is returned on closing.
 */
import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InfoSquareIcon } from '@/icons/icons/info-square.icon';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Tells a company without segments what they are good for. */
@Component({
  selector: 'clue-segmentation-modal',
  imports: [DialogFrame, InfoSquareIcon, TranslatePipe],
  template: `
    <pm-dialog form="panel" [heading]="'indicators.tip' | translate" (onClose)="closeModal()">
      <icon-info-square icon aria-hidden="true" />
      <div class="pm-stack">
        <h3>{{ 'segmentation.clue_advanced_filter' | translate }}</h3>
        <p>{{ 'segmentation.clue_advanced_filter_desc' | translate }}</p>
        @for (topic of topics; track topic.text) {
          <section class="pm-stack">
            <p class="pm-row">
              <strong class="pm-disc" data-tone="neutral">{{ $index + 1 }}</strong>
              {{ topic.text | translate }}
            </p>
            <img alt="" width="200" height="150" [src]="topic.picture" />
          </section>
        }
      </div>
    </pm-dialog>
  `,
  styles: `
    pm-dialog {
      --dialog-heading-case: uppercase;
      --icon-color: var(--pm-primary);
    }

    section {
      padding-top: var(--pm-space-4);
      border-top: 1px solid var(--pm-line);
    }

    img {
      align-self: center;
    }
  `,
})
export class ClueSegmentationModal {
  readonly dialog = inject(DialogRef);

  /**
   * The order here sets the numbers on the page, as the template prints the index plus one: the
   * first entry gets 1, the second 2. The text key also serves as the tracking key of the loop, so
   * it must be unique. The pictures carry an empty alternative text, so whatever a topic has to
   * say belongs in its text.
   */
  protected readonly topics = [
    {
      text: 'segmentation.clue_advanced_filter_topic1',
      picture: 'assets/imgs/segmentation/clue-segmentation-level.svg',
    },
    {
      text: 'segmentation.clue_advanced_filter_topic2',
      picture: 'assets/imgs/segmentation/clue-segmentation-users.svg',
    },
  ];

  /**
   * Closes without a value, since there is no choice to report.
   */
  protected closeModal(): void {
    void this.dialog.close();
  }
}
