/*
 * Runs one flat answer of spaces and executions through `mapDataSpace` and checks the nesting and
 * the text of the quality.
 */
import type { SpaceQualityRow } from '@/interfaces/dashboard/space-quality';
import { mapDataSpace } from './quality-rows';

const FIGURES = { star: 0, rework: 0, approved: 0, approvedCaveat: 0 };
const SHARES = { ...FIGURES, reproved: 0, notDone: 0, notApply: 0, awaitingEvaluation: 0 };

function space(name: string, dynamic: boolean, qualityNumber = 90): SpaceQualityRow {
  return { ...SHARES, name, dynamic, qualityNumber };
}

/**
 * Has no `dynamic`, which is how the mapping tells an execution from a space. A bare "%" is a
 * quality without a number.
 */
function execution(name: string, exec_dynamic = true): SpaceQualityRow {
  return { ...SHARES, name, exec_dynamic, quality: name === 'empty' ? '%' : '87%', row: 1, percent: 50 };
}

it('puts the executions of a dynamic space below it, and leaves out those that belong to none', () => {
  // Dropped are the first row, as no space precedes it, the one with `exec_dynamic` false, and the
  // last, as Counter is not dynamic.
  const rows = mapDataSpace([
    execution('before any space'),
    space('Window', true),
    execution('1'),
    execution('no longer counted', false),
    execution('empty'),
    space('Counter', false, 0),
    execution('of a space that has none'),
  ]);
  const shown = rows.map(({ title, quality, executionObjs }) => [
    title,
    quality,
    executionObjs.map((row) => [row.title, row.quality]),
  ]);
  // "87%" loses its sign; a quality of 0 and a bare "%" both become "-".
  expect(shown).toEqual([
    [
      'Window',
      '90',
      [
        ['1', '87'],
        ['empty', '-'],
      ],
    ],
    ['Counter', '-', []],
  ]);
});
