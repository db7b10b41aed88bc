/** Who answers for a report, and how to reach them. */
export interface ManagerContact {
  readonly name: string;
  readonly image: string;
  readonly role: string;
  readonly email: string | null;
  readonly phone: string | null;
  /** An address, or the name of a place. */
  readonly localization: string | null;
}
