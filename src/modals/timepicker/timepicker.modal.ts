import {
  afterNextRender,
  Component,
  computed,
  type ElementRef,
  inject,
  Injector,
  input,
  type OnInit,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { OnlyNumbersDirective } from '@/directives/only-numbers.directive';
import { dayjs } from '@/util/dates/dates';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { TimeRange } from './time-range';

/** Asks for a time of day, picked from two grids or typed. */
@Component({
  selector: 'modal-timepicker',
  imports: [DialogFrame, OnlyNumbersDirective, TranslatePipe],
  templateUrl: './timepicker.modal.html',
  styleUrl: './timepicker.modal.scss',
})
export class TimepickerModal implements OnInit {
  readonly label = input<string>();
  /** "HH:mm" */
  readonly hourMinute = input.required<string>();
  /** Without it the whole day is offered, whatever the next two say. */
  readonly limitHourRange = input(false);
  /** Left empty it is the present time. */
  readonly startHourRange = input('');
  readonly endHourRange = input('');

  readonly dialog = inject<DialogRef<{ readonly time: string }>>(DialogRef);

  protected readonly range = computed(() =>
    this.limitHourRange()
      ? new TimeRange(this.startHourRange() || dayjs().format('HH:mm'), this.endHourRange())
      : new TimeRange(),
  );
  protected readonly showGrid = signal<'hours' | 'minutes'>('hours');
  /** Of the hour that was last picked from the grid; a typed one leaves them. */
  protected readonly minutes = signal<readonly string[]>([]);
  protected readonly hour = signal('');
  protected readonly minute = signal('');

  private readonly injector = inject(Injector);
  private readonly minuteGrid = viewChild<ElementRef<HTMLElement>>('minuteGrid');

  ngOnInit(): void {
    const [hour, minute] = this.hourMinute().split(':');
    this.minute.set(minute);
    this.setHour(hour);
  }

  protected selectHour(hour: string): void {
    this.minutes.set(this.range().pickHour(hour));
    this.setHour(hour);
    this.showGrid.set('minutes');
    // The button that had the focus is gone.
    afterNextRender(() => this.minuteGrid()?.nativeElement.focus(), { injector: this.injector });
  }

  protected selectMinute(minute: string): void {
    this.minute.set(this.range().keepMinute(this.hour(), minute));
  }

  /** A field is empty while it is typed into; left so, it shows its value again. */
  protected onBlurHour(field: HTMLInputElement): void {
    if (field.value) this.setHour(field.value);
    field.value = this.hour();
  }

  protected onBlurMinute(field: HTMLInputElement): void {
    if (field.value) this.minute.set(this.range().typeMinute(this.hour(), field.value));
    field.value = this.minute();
  }

  protected selectAndCloseModal(): void {
    void this.dialog.close({ time: `${this.hour()}:${this.minute()}` });
  }

  private setHour(hour: string): void {
    this.hour.set(this.range().typeHour(hour));
    this.selectMinute(this.minute());
  }
}
