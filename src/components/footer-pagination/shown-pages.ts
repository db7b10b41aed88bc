/** A number stands for the button of a page, null for the pages left out between two buttons. */
export type ShownPage = number | null;

/** The buttons for a list of `last` pages: those around the current page, the first and the last one. */
export function shownPages(current: number, last: number): readonly ShownPage[] {
  const page = Math.min(current, last);
  const start = page > 3 ? Math.min(page - 1, last - 2) : 1;
  const end = Math.min(page === 3 ? 4 : start + 2, last);
  const around = Array.from({ length: end - start + 1 }, (_, index) => start + index);
  return [
    ...(start > 1 ? [1] : []),
    ...(start > 2 ? [null] : []),
    ...around,
    ...(end < last - 1 ? [null] : []),
    ...(end < last ? [last] : []),
  ];
}
