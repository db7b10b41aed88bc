/** A kind of space in the company's catalogue: a shop window, a wall. */
export interface ManualSpace {
  readonly id: number;
  readonly spaceName: string;
  readonly order?: number;
}

/** A space of the catalogue as one manual holds it. */
export interface SpaceInManual {
  /** That of the catalogue's space. */
  readonly id: number;
  readonly order?: number;
  /** The dynamic execution to which it belongs. */
  readonly manualDynamicSpaceId: number | null;
  readonly manualDynamicSpaceName: string | null;
}

/** A group of stores to which a space of a manual applies. */
export interface SpaceGroup {
  readonly id: number;
  readonly groupName: string;
}

export interface SpaceCategory {
  readonly id: number;
  readonly categoryName: string;
}

export interface CategoryWithSpaces extends SpaceCategory {
  readonly spaces: readonly ManualSpace[];
}
