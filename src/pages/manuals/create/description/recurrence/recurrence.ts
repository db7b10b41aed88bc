/*
 * Holds the repetition chosen for a manual and offers the models that suit its period. `refresh`
 * stores the period and restarts the load, whose result feeds the select, the selected option and
 * the id for the draft. `fill` takes over what is stored, through the record shared by the wizard,
 * and notes the next edition when a series is edited. From that edition come the alert and warning
 * texts.
 */
import { computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { recordOf } from '@/http-service/record-of';
import type { Manual } from '@/interfaces/manuals/manual';
import type { Option, OptionsData } from '@/interfaces/option';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { dayjs } from '@/util/dates/dates';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { type EditedManual, QUIETLY } from '../../edited-manual';
import type { PeriodDates } from '../period/period-rules';
import { getOptionsRecurrence } from './recurrence-options';

/** How the manual repeats, and what the editing of its series has to say of the next edition. */
export class Recurrence {
  private readonly manuals = inject(ManualsCreateService);
  private readonly translate = inject(TranslateService);

  /**
   * Must be set before `options` loads, since the loader reads it with a non-null assertion;
   * `refresh` keeps that order.
   */
  private period?: PeriodDates;
  private readonly options = new LatestLoad(() => this.formatLegend(this.period!), QUIETLY);
  private readonly chosenId = signal<number | null>(null);
  private readonly nextEdition = signal<{ readonly day: string; readonly id: number | null } | null>(null);

  readonly showRecurrence = signal(false);
  readonly recurrenceSelect = computed((): OptionsData => ({
    label: this.translate.instant('common.recurrence_label'),
    placeholder: this.translate.instant('common.recurrence_placeholder'),
    options: this.options.value() ?? [],
  }));
  /**
   * Null while the models are not loaded, and also when the chosen id is not among those offered
   * for the current period.
   */
  readonly recurrenceSelected = computed(
    () => this.options.value()?.find(({ idOption }) => idOption === this.chosenId()) ?? null,
  );
  /** For the draft. That of a stored manual holds until the models are known, or a save would end its repetition. */
  readonly recurrenceId = computed(() =>
    this.options.value() && !this.recurrenceSelected() ? null : this.chosenId(),
  );

  /** The next edition exists already, and is changed on its own. */
  readonly nextRecurrenceManualId = computed(() => this.nextEdition()?.id ?? null);
  readonly recurrenceAlert = computed(() =>
    this.translate.instant('common.alert_edit_recurrence').replace('{0}', this.nextEdition()?.day),
  );
  /**
   * The day is an insertion with its own leading comma, so the sentence still reads well when no
   * next edition is known and the placeholder becomes empty.
   */
  readonly recurrenceWarning = computed(() => {
    const next = this.nextEdition();
    const day = next ? `, ${this.translate.instant('common.day')} ${next.day}` : '';
    return this.translate.instant('common.warning_edit_recurrence').replace('{0}', day);
  });
  /**
   * Only for a series whose next edition has no manual of its own yet; once there is an id, that
   * edition is changed separately.
   */
  readonly showWarning = computed(
    () =>
      this.manual.isEditRecurrence() &&
      !this.nextRecurrenceManualId() &&
      this.manual.manualStatusCode() !== 'PP',
  );

  constructor(private readonly manual: EditedManual) {
    manual.record.add(this.chosenId);
  }

  fill({ id, recurrenceId, nextRecurrenceDate, nextRecurrenceId }: Manual): void {
    // The switch moves only when the record reports that it followed the stored id. Otherwise a
    // reload would flip it under the user's edit.
    if (this.manual.record.follow([this.chosenId, recurrenceId ?? null])) {
      this.showRecurrence.set(!!recurrenceId);
    }
    if (!this.manual.isEditRecurrence() || !nextRecurrenceDate) return;
    const day = dayjs(nextRecurrenceDate).format('DD/MM/YYYY');
    // A next id equal to the manual's own means there is no separate edition: manual 7 with next
    // id 7 gives null, which leaves the warning possible.
    this.nextEdition.set({ day, id: nextRecurrenceId === id ? null : nextRecurrenceId });
  }

  /** Reads the models for another period. */
  refresh(period: PeriodDates): void {
    this.period = period;
    void this.options.restart();
  }

  toggle(isOn: boolean): void {
    this.showRecurrence.set(isOn);
    // Cleared in both directions: switched off, the draft carries null; switched on, the user has
    // to choose anew.
    this.chosenId.set(null);
    // A failed load is not told to the user, so switching on is the moment to try again.
    if (isOn && this.options.hasFailed()) void this.options.reload();
  }

  selectOptionRecurrence({ idOption }: Option): void {
    this.chosenId.set(Number(idOption));
  }

  private async formatLegend(period: PeriodDates): Promise<Option[]> {
    const models = recordOf(await this.manuals.getRecurrenceOptions(period.dtStart, period.dtEnd));
    return getOptionsRecurrence(period, models, (key) => this.translate.instant(key));
  }
}
