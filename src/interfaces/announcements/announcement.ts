/** What head office tells its stores. */
export interface Announcement {
  readonly id: number;
  readonly title: string;
}
