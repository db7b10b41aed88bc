import type { Status } from '../status';
import type { SpaceStatusCode } from './status-codes';

/** One space of a manual as one store executes it, or a dynamic execution that stands for its alternatives. */
export interface ManualStoreSpace {
  /** The `manualStoreSpaceId`; in `dynamicSpaces` the dynamic execution's, with which the choice is sent. */
  readonly id: number;
  readonly spaceName: string;
  readonly order: number;
  readonly status: Status<SpaceStatusCode>;
  /** Unread ones. */
  readonly comments: number;
  /** Tasks that still need an answer. */
  readonly remainingItems: number;
  /** Sendings used so far. */
  readonly triesQty: number | null;
  readonly sendLimit: number | null;
  /** "DD/MM HH:mm" */
  readonly lastUpdate: string;
  /** It is a dynamic execution, or the chosen alternative of one. The fields below are theirs. */
  readonly dynamicExecution: boolean;
  /** How many alternatives there are. */
  readonly countSpaces?: number;
  /** Present once the store has chosen. */
  readonly manualSpaceSelected?: number | null;
  /** The chosen alternative's `manualStoreSpaceId`. */
  readonly spaceSelected?: number | null;
  readonly spaceSelectedName?: string | null;
  readonly spacesOptions?: readonly SpaceOption[];
}

/** An alternative of a dynamic execution. */
export interface SpaceOption {
  readonly manualStoreSpaceId: number;
  readonly spaceName: string;
}

export interface ManualStoreSpaces {
  readonly data: readonly ManualStoreSpace[];
  readonly dynamicSpaces: readonly ManualStoreSpace[];
}

/** The alternative that a store has marked in the dialog of a dynamic execution; the server does not know yet. */
export interface DynamicChoice {
  readonly preview: false;
  /** Its `manualStoreSpaceId`. */
  readonly spaceSelected: number;
  /** The dynamic execution, as the dialog got it. */
  readonly space: ManualStoreSpace;
}
