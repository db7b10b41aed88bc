import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { ChecklistUtils } from './checklist-utils';

const CLOSED: ChecklistForm = {
  id: 1,
  name: 'Fechamento de caixa',
  status: 1,
  canAnswer: false,
  startDate: '2026-01-12',
  startHour: '18:00',
  endHour: '23:30',
};

describe('a form that was closed when its list was read', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it.each([
    [[17, 59], {}, true],
    [[18, 0], {}, false],
    [[23, 30], {}, false],
    [[23, 31], {}, true],
    [[18, 0], { startDate: '2026-01-13' }, true],
    [[18, 0], { status: 2 }, true],
    [[18, 0], { startHour: undefined }, true],
    [[17, 59], { canAnswer: true }, false],
  ] as const)('at %j with %j is out of time: %s', ([hour, minute], given, isOutOfTime) => {
    vi.setSystemTime(new Date(2026, 0, 12, hour, minute));
    expect(ChecklistUtils.isOutOfTime({ ...CLOSED, ...given })).toBe(isOutOfTime);
  });
});
