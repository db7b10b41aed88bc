/*
 * Builds the quality table by space or by category. Tasks are grouped by a key, the groups are
 * sorted by quality and qualityOf fills the columns that both tables share. A dynamic execution is
 * grouped under its name, and the spaces it offers are then grouped again to follow it as rows of
 * their own.
 */
import type { SpaceQualityRow } from '../../../src/interfaces/dashboard/space-quality.ts';
import type { Figures } from '../../company/dashboard/figures.ts';
import type { TaskFigures } from '../../company/dashboard/task-figures.ts';
import type { ManualSpace } from '../../company/manuals/outline.ts';
import type { Space } from '../../company/manuals/spaces.ts';

/** The best first. The spaces of a dynamic execution follow its own row. */
export function spaceRows(figures: Figures): SpaceQualityRow[] {
  // The set names a manual once, though many stores carry it out, and keeps the order in which
  // manuals were first met. The choice of pictures rests on that order.
  const manuals = [...new Set(figures.executions.map(({ manual }) => manual))];
  // Leads from a space of a manual to the name of its dynamic execution. Equal names in two
  // manuals share one key and so one row.
  const dynamics = new Map(
    manuals.flatMap(({ outline }) =>
      outline.dynamics.flatMap(({ name, spaces }) => spaces.map((space) => [space, name] as const)),
    ),
  );
  // The latest manual comes first, and its pictures hold.
  const pictures = new Map(
    manuals
      .toReversed()
      .flatMap(({ outline }) =>
        outline.spaces.map(({ space, tasks }) => [space, tasks.at(0)?.picture.url ?? null] as const),
      ),
  );
  // A map keeps the last entry written for a key. Reversing the manuals above lets the one at the
  // head of the list write last and win.
  const imageOf = (space: Space) => pictures.get(space) ?? null;

  return byQuality(figures.tasksBy((space) => dynamics.get(space) ?? space.space)).flatMap(
    ([place, tasks]): SpaceQualityRow[] => {
      const { quality: qualityNumber } = tasks;
      // The key is a text for a dynamic execution and a Space otherwise, so its type tells the two
      // apart.
      if (typeof place !== 'string') {
        return [
          { ...qualityOf(tasks), name: place.name, img: imageOf(place), qualityNumber, dynamic: false },
        ];
      }
      const alternatives = figures.within((space) => dynamics.get(space) === place).tasksBy(catalogued);
      // The dynamic itself has no picture, so it borrows that of the first alternative found,
      // which need not be the best one.
      const img = imageOf([...alternatives.keys()][0]);
      // The alternatives are sorted among themselves and numbered from 1. Their `exec_dynamic`
      // mark is what spaceChart looks for to leave them out, and `percent` is the share of tasks
      // that are no longer undone.
      return [
        { ...qualityOf(tasks), name: place, img, qualityNumber, dynamic: true },
        ...byQuality(alternatives).map(([space, own], index) => ({
          ...qualityOf(own),
          name: space.name,
          img: imageOf(space),
          quality: `${own.quality}%`,
          exec_dynamic: true,
          row: index + 1,
          percent: own.share(own.total - own.undone),
        })),
      ];
    },
  );
}

/** A space that was never filed belongs to none. */
export function categoryRows(figures: Figures): SpaceQualityRow[] {
  // Tasks without a category form a group under null, which is dropped after sorting.
  return byQuality(figures.tasksBy(({ space }) => space.category)).flatMap(([category, tasks]) =>
    category ? { ...qualityOf(tasks), name: category.name, qualityNumber: tasks.quality } : [],
  );
}

function byQuality<Place>(rows: ReadonlyMap<Place, TaskFigures>): [Place, TaskFigures][] {
  // The spread makes a new array, so the map keeps its own order, which spaceRows still relies on
  // for the picture. Equal qualities stay in that order.
  return [...rows].sort(([, one], [, other]) => other.quality - one.quality);
}

function catalogued({ space }: ManualSpace): Space {
  return space;
}

/**
 * `star` is an average and `rework` a count of rejections; the others are shares of the tasks.
 */
function qualityOf(tasks: TaskFigures) {
  return {
    star: tasks.averageStars,
    rework: tasks.rejections,
    approved: tasks.share(tasks.approved),
    approvedCaveat: tasks.share(tasks.withReservation),
    reproved: tasks.share(tasks.rejected),
    notDone: tasks.share(tasks.undone),
    notApply: tasks.share(tasks.notApplicable),
    awaitingEvaluation: tasks.share(tasks.waiting),
  };
}
