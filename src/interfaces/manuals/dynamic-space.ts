/** A dynamic execution: two or more spaces of a manual, of which each store executes the one that it chooses. */
export interface DynamicSpace {
  readonly id: number;
  /** The name of the dynamic execution. */
  readonly spaceName: string;
  /** Spaces of the catalogue. */
  readonly spaces: readonly { readonly id: number }[];
}
