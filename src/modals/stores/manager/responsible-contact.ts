/** Who answers for a store, and how to reach them. */
export interface ResponsibleContact {
  readonly id: number;
  readonly name: string;
  readonly image?: string | null;
  readonly role: string;
  readonly email?: string | null;
  readonly phone?: string | null;
  readonly localization?: { readonly lat: number; readonly long: number };
}
