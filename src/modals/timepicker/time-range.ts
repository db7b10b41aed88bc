/** The minutes of the grid are this far apart. */
const STEP = 15;

interface Time {
  readonly hour: number;
  readonly minute: number;
}

/** The times of a day between a start and an end, as a picker offers them. Its texts have two digits. */
export class TimeRange {
  /** The hours that can be picked. */
  readonly hours: readonly string[];

  private readonly start: Time;
  private readonly end: Time;
  /** From which minute of the first hour a typed minute is taken. */
  private typedStart: number;

  /** Times are texts "HH:mm"; a start may be an hour alone. An end left empty is the end of the day. */
  constructor(start = '00:00', end = '') {
    this.start = read(start);
    this.end = end ? read(end) : { hour: 23, minute: 60 };
    this.typedStart = this.start.minute;
    this.hours = steps(this.start.hour, this.end.hour + 1, 1);
  }

  /** Picks an hour: gives the minutes that can be picked in it, the end's own minute not among them. */
  pickHour(picked: string): readonly string[] {
    const hour = Number(picked);
    const first = hour === this.start.hour ? this.start.minute : 0;
    const bound = hour === this.end.hour ? this.end.minute : 60;
    const quarters = steps(Math.ceil(first / STEP) * STEP, bound, STEP);
    const minutes = quarters.length ? quarters : [twoDigits(first)];
    if (hour === this.start.hour) this.typedStart = Number(minutes[0]);
    return minutes;
  }

  /** The nearest hour of the range. */
  typeHour(typed: string): string {
    return twoDigits(within(Number(typed), this.start.hour, this.end.hour));
  }

  /** The nearest minute that an hour has in the range. */
  typeMinute(hour: string, typed: string): string {
    return this.minuteWithin(hour, typed, this.typedStart);
  }

  /** The minute that keeps its place when the hour changes under it, moved only where it would leave the range. */
  keepMinute(hour: string, minute: string): string {
    return this.minuteWithin(hour, minute, this.start.minute);
  }

  private minuteWithin(hour: string, minute: string, start: number): string {
    const first = Number(hour) === this.start.hour ? start : 0;
    const last = Number(hour) === this.end.hour ? Math.min(this.end.minute, 59) : 59;
    return twoDigits(within(Number(minute), first, last));
  }
}

function read(time: string): Time {
  const [hour, minute = 0] = time.split(':').map(Number);
  return { hour, minute };
}

function steps(from: number, bound: number, step: number): string[] {
  const labels = [];
  for (let value = from; value < bound; value += step) labels.push(twoDigits(value));
  return labels;
}

function within(value: number, first: number, last: number): number {
  return Math.min(Math.max(value, first), last);
}

function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}
