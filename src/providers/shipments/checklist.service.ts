/*
 * Covers a shipment's life at head office: describing it, setting quantities, publishing, listing
 * and removing it, and exchanging its sheets. Methods turn their arguments into one request each
 * and hold no state, so a caller that changes something has to ask again for fresh data. The list
 * query is the one that needs translation: names become those of the server, empty texts become
 * null, and days are put year first by `yearFirst`.
 */
import { inject, Injectable } from '@angular/core';
import { ChecklistGraphycDataTypeEnum } from '@/Enums/checklist-graphic-data-type.enum';
import type { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import { unlessGone } from '@/http-service/unless-gone';
import type {
  ChecklistDescription,
  ChecklistDetail,
  ChecklistList,
  ChecklistQuantities,
  ChecklistsSummary,
  ChecklistState,
  ChecklistStatusTotal,
  Supplier,
} from '@/interfaces/shipments/checklist';
import type {
  CellError,
  GeneratedSheet,
  SheetUpload,
  SpreadsheetImportResult,
  StoreRowError,
} from '@/interfaces/shipments/spreadsheets';

/**
 * Only the status and the page are required; a filter that is null, undefined or an empty text
 * does not narrow the list.
 */
export interface ChecklistsQuery {
  readonly status: ChecklistStatusEnum;
  readonly page: number;
  readonly name?: string | null;
  /** Looked for in the names of the shipment and of its stores. */
  readonly search?: string | null;
  readonly supplierID?: number | null;
  /** A day as it is shown ("05/03/2026") or as the calendar gives it, as is the `endDate`. */
  readonly startDate?: string | null;
  readonly endDate?: string | null;
  readonly sort?: string | null;
}

/** The sheet of the quantities, or that of the stores. */
export type SheetSuffix = '' | '/store';

/** Shipments as head office writes and follows them. */
@Injectable({ providedIn: 'root' })
export class ChecklistService {
  private readonly http = inject(HttpService);

  /** `status` is a list of codes joined by commas. */
  getStatusTotal(status: string): Promise<ApiResponse<readonly ChecklistStatusTotal[]>> {
    return this.http.get('/checklists/statusTotal', { status });
  }

  getChecklists(query: ChecklistsQuery): Promise<ChecklistList> {
    // The `||` turns an empty text into null, which is left out of the address. `supplierID` is
    // passed without it, so a 0 is not turned into null.
    return this.http.get('/checklists', {
      status: query.status,
      page: query.page,
      name: query.name || null,
      search: query.search || null,
      supplier_id: query.supplierID,
      start_date: yearFirst(query.startDate),
      end_date: yearFirst(query.endDate),
      sort: query.sort || null,
    });
  }

  getChecklistsHomePage(): Promise<ChecklistsSummary> {
    return this.http.get('/checklists/home');
  }

  create(data: ChecklistDescription): Promise<ApiResponse<ChecklistDetail>> {
    return this.http.post('/checklists', data);
  }

  update(checklistId: number, data: ChecklistDescription): Promise<ApiResponse<ChecklistDetail>> {
    return this.http.put(path`/checklists/${checklistId}`, data);
  }

  /** Refused once something has been delivered. */
  remove(checklistId: number): Promise<unknown> {
    return unlessGone(() => this.http.delete(path`/checklists/${checklistId}`));
  }

  get(id: number): Promise<ApiResponse<ChecklistDetail>> {
    return this.http.get(path`/checklists/${id}`);
  }

  getItemsQuantities(id: number): Promise<ApiResponse<ChecklistQuantities>> {
    return this.http.get(path`/checklists/${id}/quantities`);
  }

  updateQuantities(checklistId: number, data: ChecklistQuantities): Promise<unknown> {
    return this.http.put(path`/checklists/${checklistId}/quantities`, data);
  }

  publish(checklistId: number): Promise<unknown> {
    return this.http.put(path`/checklists/${checklistId}/publish`, {});
  }

  getSuppliers(): Promise<ApiResponse<readonly Supplier[]>> {
    return this.http.get('/suppliers/company');
  }

  getStates(id: number): Promise<ApiResponse<readonly ChecklistState[]>> {
    return this.http.get(path`/checklists/${id}/states`);
  }

  /** Without a state, those of all the shipment's stores. */
  getCities(id: number, state?: string | null): Promise<ApiResponse<readonly string[]>> {
    return this.http.get(path`/checklists/${id}/cities`, { state: state || null });
  }

  /**
   * The data type is itself the last segment of the address, so a new member of the enum needs a
   * value that the server knows as a path.
   */
  getGraphicData(
    checklistId: number,
    dataType: ChecklistGraphycDataTypeEnum = ChecklistGraphycDataTypeEnum.STORE,
  ): Promise<ApiResponse<unknown>> {
    return this.http.get(path`/checklists/${checklistId}/${dataType}`);
  }

  export(checklistId: number, url: SheetSuffix = ''): Promise<GeneratedSheet> {
    // The suffix brings its own slash and is appended as it stands: for shipment 7, '/store' gives
    // `/checklists/7/export/store`, and '' leaves `/checklists/7/export`.
    return this.http.get(path`/checklists/${checklistId}/export` + url);
  }

  /**
   * The suffix also decides the type of the reported errors: left out or '', they are `CellError`;
   * with '/store' they are `StoreRowError`. A variable that may be either gives the union of both.
   */
  import<Suffix extends SheetSuffix = ''>(
    checklistId: number,
    data: SheetUpload,
    url?: Suffix,
  ): Promise<ApiResponse<SpreadsheetImportResult<Suffix extends '' ? CellError : StoreRowError>>> {
    // The fallback stands here because '' is not assignable to every `Suffix` as a parameter
    // default. Without the parentheses, `+` would bind first and append the text "undefined".
    return this.http.put(path`/checklists/${checklistId}/import` + (url ?? ''), data);
  }
}

/**
 * Reverses the parts between slashes: "05/03/2026" becomes "2026-03-05". A day such as
 * "2025-03-20" has no slash, stays one part and comes out unchanged; an empty or missing day gives
 * null.
 */
function yearFirst(day: string | null | undefined): string | null {
  return day ? day.split('/').reverse().join('-') : null;
}
