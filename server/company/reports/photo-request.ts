import { is, type Read, type Reader } from '../../body.ts';
import { findById } from '../../refusal.ts';
import type { Execution } from '../manuals/execution.ts';
import type { Manual } from '../manuals/manual.ts';
import { manualsOf } from '../manuals/manuals.ts';
import type { Network } from '../network.ts';
import type { Store } from '../stores/stores.ts';
import { PROFILE_CARETAKERS } from './reports.ts';
import { photosIn, type StorePhoto } from './store-photos.ts';

/** The names in `{ "3": true }` */
const memberIds: Reader<ReadonlySet<number>> = (value, name) => {
  is.record({})(value, name);
  return is.ids(Object.keys(value as object), name);
};

/** What somebody wants of a photo report. Without spaces it is about all of them, and so for the stores. */
const PHOTO_REQUEST = {
  manuals: is.list(is.number),
  type: is.number,
  profile: is.number,
  stores: is.ids,
  groups: is.ids,
  responsibles: is.ids,
  spaces: is.ids,
  customize: memberIds,
};

export type PhotoRequest = Read<typeof PHOTO_REQUEST>;

export interface PhotoSelection {
  readonly manual: Manual;
  /** Of all stores that were asked for, those without a photo too. */
  readonly executions: readonly Execution[];
  readonly photos: readonly StorePhoto[];
}

export function readPhotoRequest(body: unknown): PhotoRequest {
  return is.record(PHOTO_REQUEST)(body, 'body');
}

/** The photos that head office has judged. A store learns only of its own. */
export function selectPhotos(
  network: Network,
  request: PhotoRequest,
  ownStore: Store | null,
): PhotoSelection {
  const { manuals, spaces } = request;
  const manual = findById(manualsOf(network).publishedFor(ownStore), manuals[0], 'Manual não encontrado');
  const stores = ownStore ? new Set([ownStore]) : chosenStores(network, request);
  const executions = [...manual.executions.values()].filter(({ store }) => stores.has(store));
  const photos = executions
    .flatMap(photosIn)
    .filter(({ evidence, space }) => evidence.evaluation && (!spaces.size || spaces.has(space.space.id)));
  return { manual, executions, photos };
}

function chosenStores(network: Network, request: PhotoRequest): ReadonlySet<Store> {
  const { profile, groups, responsibles } = request;
  const chosen = network.stores.filter(({ id }) => request.stores.has(id));
  const owners = [...responsibles].map((person) =>
    network.stores.filter((store) => PROFILE_CARETAKERS[profile]?.(store).id === person),
  );
  // A group or a person of whose stores none is chosen stands for all of them.
  const whole = [...network.groups.filter(({ id }) => groups.has(id)).map(({ stores }) => stores), ...owners]
    .filter((members) => !members.some((store) => chosen.includes(store)))
    .flat();
  const all = [...chosen, ...whole];
  return new Set(all.length ? all : network.stores);
}
