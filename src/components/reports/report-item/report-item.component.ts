import { LowerCasePipe } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { ReportType } from '@/interfaces/reports/report-data';
import { DateFormatPipe } from '@/pipes/date-format.pipe';

/** The kind of a generated file, with what it covers or when it was asked for. */
@Component({
  selector: 'pm-report-item',
  imports: [DateFormatPipe, LowerCasePipe, PMIcon, TranslatePipe],
  templateUrl: './report-item.component.html',
  styleUrl: './report-item.component.scss',
})
export class ReportItemComponent {
  readonly tp_media = input<string | null>();
  readonly type = input<ReportType>();
  readonly manuals_qtd = input<number | null>();
  readonly announcements_qtd = input<number | null>();
  readonly evidences_qtd = input<number | null>();
  readonly stars_qtd = input<number | null>();
  readonly stores_qtd = input<number | null>();
  /** Shows in place of the counts. */
  readonly dateCreate = input<string>();

  /** What was sent to the stores, and after a line what came of it. What is not counted is left out. */
  protected readonly groups = computed(() => {
    const photos = this.type() === 'report_result' ? null : this.evidences_qtd();
    return [
      [
        fact('file-paper', this.manuals_qtd(), 'common.manual', 'common.manuals'),
        fact('Communication-chat-4', this.announcements_qtd(), 'common.announcement', 'common.announcements'),
      ],
      [
        fact('Basic-Image', photos, 'common.photo', 'common.photos'),
        fact('Basic-tags', this.stars_qtd(), 'history_download.star', 'history_download.stars'),
        fact('Build-store', this.stores_qtd(), 'common.store', 'common.stores'),
      ],
    ]
      .map((group) => group.filter(({ count }) => count))
      .filter((group) => group.length);
  });
}

function fact(icon: string, count: number | null | undefined, one: string, several: string) {
  return { icon: `Iconly/Light/16/${icon}`, count, name: count === 1 ? one : several };
}
