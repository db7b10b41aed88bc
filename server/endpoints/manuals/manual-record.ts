import type { Manual as ManualRecord } from '../../../src/interfaces/manuals/manual.ts';
import type { Execution, StoreStatus } from '../../company/manuals/executions.ts';
import { type Manual, manualStatus } from '../../company/manuals/manuals.ts';
import { countSpaces, countStores, type SpaceStatus } from '../../company/manuals/progress.ts';
import { MANUAL_STATUSES, STORE_STATUSES } from '../../company/manuals/statuses.ts';
import type { Store } from '../../company/stores/stores.ts';

/** A manual as the application receives it: a store user with their own store's progress, others with all stores'. */
export function manualRecord(manual: Manual, store: Store | null): ManualRecord {
  return {
    id: manual.id,
    manualName: manual.name,
    dtStart: manual.start,
    dtEnd: manual.end,
    dtStoreEnd: manual.storeEnd,
    manualCover: [{ url: manual.cover }],
    manualPDF: { url: manual.document },
    orientation: manual.orientation,
    attachs: manual.attachments.map(({ id, name, url, size }) => ({
      id,
      url,
      resource_display: name,
      resource_size: size,
    })),
    send_limit: manual.sendLimit,
    block_dt_end: manual.blocksAfterEnd ? 1 : 0,
    not_apply: manual.allowsNotApplicable,
    disabled_access_gallery: manual.cameraOnly,
    segmentation: false,
    dynamicSpace: [],
    recurrenceId: null,
    nextRecurrenceDate: null,
    nextRecurrenceId: null,
    user: { userName: manual.author.userName },
    createdAt: { date: manual.createdAt },
    comments: 0,
    ...(store ? storeSide(manual.executions.get(store.id)!) : officeSide(manual)),
  };
}

function storeSide(
  execution: Execution,
): Pick<ManualRecord, 'storeId' | 'status' | 'reproval_qty' | 'spaces_stores'> {
  const count = (label: string, ...status: SpaceStatus[]) => ({
    number: countSpaces(execution, ...status),
    label,
    status,
    comments: 0,
  });
  return {
    storeId: execution.store.id,
    status: STORE_STATUSES[execution.status],
    reproval_qty: execution.returns,
    spaces_stores: {
      do: count('A fazer', 'AT', 'RP'),
      waiting: count('Em aprovação', 'AA'),
      approved: count('Aprovados', 'AP'),
    },
  };
}

function officeSide(
  manual: Manual,
): Pick<ManualRecord, 'status' | 'for_details' | 'totalStores' | 'ratioDone'> {
  const count = (...statuses: StoreStatus[]) => ({
    number: countStores(manual, ...statuses),
    comments: 0,
  });
  const { size } = manual.executions;
  const done = countStores(manual, 'AA', 'PA', 'AP');
  return {
    status: MANUAL_STATUSES[manualStatus(manual)],
    for_details: {
      notInitiated: count('NI'),
      visualized: count('VS'),
      building: count('EM', 'PE'),
      waiting: count('AA', 'PA'),
      do: count('RP'),
      approved: count('AP'),
    },
    totalStores: size,
    ratioDone: size ? Math.round((100 * done) / size) : 0,
  };
}
