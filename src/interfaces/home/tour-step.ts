/** One step of a guided tour. */
export interface TourStep {
  /** Selects its text. */
  readonly id: string;
  /** The style class of what it points at; where no element has it, the whole page is dimmed. */
  readonly class: string;
  /** Its place in the list of steps, from 0. */
  readonly step: number;
  /** Pixels that are added to the element's offset. */
  readonly otherData?: { readonly top?: number; readonly left?: number };
}
