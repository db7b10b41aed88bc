/*
 * Holds the state for a gallery of shared components and keeps a short history of what they
 * report. Reports of dates and videos are first turned into text, then go through hear(), the one
 * place here that adds to the history. The tabs are computed from that history, so a new report
 * can change the number on the last tab. The remaining signals are plain state for the template.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { ButtonActionPageComponent } from '@/components/button-action-page/button-action-page.component';
import { RoundButtonComponent } from '@/components/round-button/round-button.component';
import { CommonSearchBoxComponent } from '@/components/common-search-box/common-search-box.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { DateRangeComponent } from '@/components/date-range/date-range.component';
import {
  DateRangeInputsComponent,
  type DatePosition,
} from '@/components/date-range-inputs/date-range-inputs.component';
import { EmojiPickerComponent } from '@/components/emoji-picker/emoji-picker.component';
import { ExpandableComponent } from '@/components/expandable/expandable.component';
import { FooterPaginationComponent } from '@/components/footer-pagination/footer-pagination.component';
import {
  type MenuItemOptions,
  MobileMenuItemComponent,
} from '@/components/mobile-menu-item/mobile-menu-item.component';
import { MobileMenuComponent } from '@/components/mobile-menu/mobile-menu.component';
import { PullUpComponent } from '@/components/pull-up/pull-up.component';
import { TaskCardComponent } from '@/components/task-card/task-card.component';
import { UserInfoComponent } from '@/components/user-info/user-info.component';
import { VideoComponent, type VideoEvent } from '@/components/video/video.component';
import { CustomTab } from '@/interfaces/custom-tab';
import { type DateRange, formatDay, periodUntilToday } from '@/util/dates/days';
import { PlatformService } from '@/util/platform/platform.service';
import { Lists } from './lists';

/** The lesser shared components, in the layout of the platform. */
@Component({
  selector: 'workbench-pieces',
  imports: [
    ButtonActionPageComponent,
    CommonSearchBoxComponent,
    CustomTabComponent,
    DateRangeComponent,
    DateRangeInputsComponent,
    EmojiPickerComponent,
    ExpandableComponent,
    FooterPaginationComponent,
    Lists,
    MobileMenuComponent,
    MobileMenuItemComponent,
    PullUpComponent,
    RoundButtonComponent,
    TaskCardComponent,
    UserInfoComponent,
    VideoComponent,
  ],
  templateUrl: './pieces.section.html',
  styleUrl: './pieces.section.scss',
})
export class PiecesSection {
  /**
   * Read once at creation and exposed so that the template can choose its layout by platform.
   */
  protected readonly isWeb = inject(PlatformService).isWeb;
  /** What the components have reported, the latest last. */
  protected readonly heard = signal<readonly string[]>([]);

  /**
   * The period is worked out when the component is created, so it doesn't move on if the page
   * stays open past midnight.
   */
  protected readonly range = signal<DateRange>(periodUntilToday('YEAR'));
  /**
   * Holds one of the date positions or an empty string, which is where it starts.
   */
  protected readonly box = signal<DatePosition | ''>('');
  protected readonly page = signal(1);
  protected readonly comment = signal('');
  protected readonly isOpen = signal(false);
  protected readonly plays = signal(false);
  protected readonly isFull = signal(false);
  /** One number changes while the strip is shown. */
  protected readonly tabs = computed(() => [
    new CustomTab('AT', 'ativos', 12),
    new CustomTab('RS', 'rascunhos', 0),
    new CustomTab('FZ', 'finalizados no mês', this.heard().length),
  ]);
  /**
   * A fixed list: HOME is the one active entry, and nothing here moves that mark to another item.
   */
  protected readonly menu: readonly MenuItemOptions[] = [
    { id: 'HOME', active: true, menuIcon: 'ios-home', title: 'Início' },
    { id: 'MANUALS', active: false, menuIcon: 'ios-folder-open', title: 'Manuais' },
    { id: 'ANNOUNCEMENTS', active: false, menuIcon: 'ios-megaphone', title: 'Comunicados' },
    { id: 'FORMS', active: false, menuIcon: 'ios-list', title: 'Checklists' },
    { id: 'REPORTS', active: false, menuIcon: 'ios-stats', title: 'Relatórios' },
  ];

  /**
   * Keeps at most four reports: the last three plus the new one. With a, b, c, d in the list,
   * hearing e leaves b, c, d, e. The update builds a new array instead of pushing, since a signal
   * compares by identity and would not notify for the same array. The number on the last tab
   * therefore climbs from 0 to 4 and stays there.
   */
  protected hear(report: string): void {
    this.heard.update((reports) => [...reports.slice(-3), report]);
  }

  /**
   * Joins both ends of the period into one report, so a change of range takes a single place in
   * the history.
   */
  protected hearRange({ from, to }: DateRange): void {
    this.hear(`${formatDay(from)} - ${formatDay(to)}`);
  }

  protected hearVideo({ event, player }: VideoEvent): void {
    // A playing video fires timeupdate and progress again and again; with room for only four
    // reports, they would soon push out everything else.
    if (event !== 'timeupdate' && event !== 'progress') this.hear(`${event} ${player.duration}`);
  }
}
