/*
 * Loads the groups, VMs and commercials of one announcement and lets the user narrow its results
 * by state and by entries of one list. The loaded options and the ticked ids are kept apart, and
 * `entriesOf` joins them whenever entries are shown or applied. Changing the grouping only changes
 * which list is shown, while a tick decides which list the ids belong to. Applying closes the
 * dialog with the filter; cancelling, or a failure to load, closes it without a result.
 */
import { Component, computed, inject, input, type OnInit, signal, type WritableSignal } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { DateFieldComponent } from '@/components/date-field/date-field.component';
import { recordOf } from '@/http-service/record-of';
import type { Announcement, AnnouncementStoreStatus } from '@/interfaces/announcements/announcement';
import type { AnnouncementResultsFilter, Grouping } from '@/interfaces/announcements/announcement-results';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { SessionService } from '@/providers/session/session.service';
import { permittedGroupings } from '@/util/announcements/groupings';
import { CalendarService } from '@/util/calendar/calendar.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { toggled } from '@/util/filters/toggled';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';

/**
 * The codes are what goes into the `status` of the result, and the titles are translation keys.
 */
const STATES = [
  { code: 'LD', title: 'common.read_plural' },
  { code: 'NV', title: 'common.not_read_plural' },
  { code: 'AB', title: 'common.open_plural' },
] as const;

const TITLES: Readonly<Record<Grouping, string>> = {
  group: 'common.group',
  vm: 'common.vm',
  commercial: 'common.commercial_alt',
};

/** Narrows the results of an announcement to some states, groups or people. */
@Component({
  selector: 'modal-announcements-filters',
  imports: [DateFieldComponent, DateFormatPipe, DialogFrame, TranslatePipe],
  templateUrl: './announcements-filters.modal.html',
  styleUrl: './announcements-filters.modal.scss',
})
export class AnnouncementsFiltersModal implements OnInit {
  readonly announcement = input.required<Pick<Announcement, 'id'>>();

  readonly dialog = inject<DialogRef<AnnouncementResultsFilter>>(DialogRef);
  private readonly calendar = inject(CalendarService);
  private readonly notice = inject(NoticeService);
  private readonly service = inject(AnnouncementsAdmService);
  private readonly session = inject(SessionService);
  private readonly texts = inject(TranslateService);

  /**
   * Without the options there is nothing to choose, so a failed load shows the error and closes
   * the dialog with no result. The loading notice is wrapped around the request itself, so each
   * reload shows it.
   */
  private readonly options = new LatestLoad(
    () =>
      this.notice.whileLoading(
        () => this.getAnnouncementsFilters(),
        this.texts.instant('common.wait_loading_filters'),
      ),
    {
      onFailure: () => {
        this.notice.showError();
        this.closeModal();
      },
    },
  );
  /** Entries of one list only, which need not be the one shown. */
  private readonly checked = signal<{ readonly list: Grouping; readonly ids: readonly number[] } | null>(
    null,
  );

  protected readonly states = STATES;
  protected readonly titles = TITLES;
  protected readonly groupings = permittedGroupings(this.session);
  /**
   * Undefined when the session permits no grouping; `entries` is then empty and the result carries
   * an empty grouping.
   */
  protected readonly grouping = signal(this.groupings.at(0));
  protected readonly status = signal<readonly AnnouncementStoreStatus[]>([]);
  /** The server filters by no period, so these two are only shown. */
  protected readonly dates = [
    { title: 'common.start_date', day: signal<string | null>(null) },
    { title: 'common.end_date', day: signal<string | null>(null) },
  ];
  /**
   * Worked out again when the grouping, the loaded options or the ticks change.
   */
  protected readonly entries = computed(() => {
    const list = this.grouping();
    return list ? this.entriesOf(list) : [];
  });

  ngOnInit(): void {
    void this.options.reload();
  }

  protected checkStatus(code: AnnouncementStoreStatus): void {
    this.status.update((codes) => toggled(codes, code));
  }

  protected changeGroupType(code: Grouping): void {
    this.grouping.set(code);
  }

  /**
   * A tick in another list starts afresh. With ids [3] ticked in `group`, ticking 7 in `vm` leaves
   * only `vm` with [7], and the tick on 3 is gone.
   */
  protected check(list: Grouping, id: number): void {
    this.checked.update((checked) => ({ list, ids: toggled(checked?.list === list ? checked.ids : [], id) }));
  }

  /**
   * A calendar that yields null or undefined leaves the day as it was, so a day once chosen can be
   * replaced here but not emptied.
   */
  protected async chooseDay(day: WritableSignal<string | null>): Promise<void> {
    day.set((await this.calendar.chooseDay({ selected: day(), locale: this.session.language() })) ?? day());
  }

  protected applyFilters(): void {
    // Goes through the loaded entries and not the raw ids, so an id that is missing from the
    // options is left out.
    const idsOf = (list: Grouping) =>
      this.entriesOf(list).flatMap(({ id, checked }) => (checked ? [id] : []));
    // All three lists are sent, but since ticks belong to a single list, at most one of them holds
    // ids.
    void this.dialog.close({
      grouping: this.grouping() ?? '',
      status: this.status(),
      groups: idsOf('group'),
      responsibles: idsOf('vm'),
      commercials: idsOf('commercial'),
    });
  }

  protected closeModal(): void {
    void this.dialog.close();
  }

  /**
   * Gives the options of a list with their tick. Before the options have loaded it gives an empty
   * list, and for a list other than the ticked one it marks nothing as checked.
   */
  private entriesOf(list: Grouping) {
    const checked = this.checked();
    const ids = checked?.list === list ? checked.ids : [];
    return (this.options.value()?.[list] ?? []).map((entry) => ({
      ...entry,
      list,
      checked: ids.includes(entry.id),
    }));
  }

  /**
   * Brings the three kinds of answer into one shape of `id` and `name`, under the keys of
   * `Grouping`, so that `entriesOf` can look a list up by its grouping.
   */
  private async getAnnouncementsFilters() {
    const { groups, vms, commercials } = recordOf(
      await this.service.getAnnouncementsFilters(this.announcement().id),
    );
    const people = (users: typeof vms) =>
      Object.values(users).map(({ id, userName }) => ({ id, name: userName }));
    return {
      group: Object.values(groups).map(({ id, groupName }) => ({ id, name: groupName })),
      vm: people(vms),
      commercial: people(commercials),
    };
  }
}
