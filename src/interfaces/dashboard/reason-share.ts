/** One reason, by how many tasks carry it. */
export interface ReasonShare {
  readonly name: string;
  /** Of the tasks that carry any reason of its kind. */
  readonly percent: number;
  readonly subtotalTask: number;
}

export interface ReasonShareAnswer {
  readonly data: readonly ReasonShare[];
  /** How many reasons there are, beyond those that were asked for. */
  readonly meta: { readonly total: number };
  /** How many of all tasks this kind of reason covers: "12.50". */
  readonly percent: string;
}
