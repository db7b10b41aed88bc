/*
 * Asks for the figures of one shipment's dashboard and carries the sheets of its deliveries in
 * both directions. Each method is a single request below `/checklists/dashboard/`, with the
 * shipment's id in the address, and the service itself keeps nothing between calls. Answers are
 * mostly typed as an `ApiResponse` around the data; the summary by user and the two exports are
 * typed without that wrapper, so callers read them differently.
 */
import { inject, Injectable } from '@angular/core';
import type { RolesEnum } from '@/Enums/roles.enum';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type {
  AverageTime,
  DeliveryDay,
  DeliveryStatus,
  OpenProblems,
  ReportedReason,
  SolvedProblems,
  StatusSummaryRow,
  SummaryByDate,
  SummaryByUser,
} from '@/interfaces/shipments/checklist-dashboard';
import type { Numeric } from '@/interfaces/shipments/numeric';
import type {
  GeneratedSheet,
  SheetUpload,
  SpreadsheetImportResult,
} from '@/interfaces/shipments/spreadsheets';

/** The figures of one shipment, and the spreadsheets of its deliveries. */
@Injectable({ providedIn: 'root' })
export class ChecklistDashboardService {
  private readonly http = inject(HttpService);

  getDeliveryStatus(checklistId: number): Promise<ApiResponse<DeliveryStatus>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/deliveryStatus`);
  }

  getDeliverySchedule(checklistId: number): Promise<ApiResponse<readonly DeliveryDay[]>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/deliverySchedule`);
  }

  getSolvedProblems(checklistId: number): Promise<ApiResponse<SolvedProblems>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/solved`);
  }

  getProblems(checklistId: number): Promise<ApiResponse<OpenProblems>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/problems`);
  }

  /** What the stores have reported. */
  getReasons(checklistId: number): Promise<ApiResponse<readonly ReportedReason[]>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/reasons`);
  }

  /** Why the carrier could not deliver. */
  getReasonsSupplier(checklistId: number): Promise<ApiResponse<readonly ReportedReason[]>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/reasonsSupplier`);
  }

  /**
   * The ratio is declared as `Numeric`, not as `number`, so a caller has to go by that type before
   * calculating with it.
   */
  getDeliveriesOnTime(checklistId: number): Promise<ApiResponse<{ readonly ratio: Numeric }>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/deliveriesOnTime`);
  }

  /** How long the stores take to check a delivery. */
  getAverageTimeStore(checklistId: number): Promise<ApiResponse<AverageTime>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/averageTimeStore`);
  }

  /**
   * Shares the `averageTimeSupplier` part of the address with `getAverageTimeSupplierMessages`;
   * only the last segment decides which of the two averages comes back.
   */
  getAverageTimeSupplierProblems(checklistId: number): Promise<ApiResponse<AverageTime>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/averageTimeSupplier/problems`);
  }

  getAverageTimeSupplierMessages(checklistId: number): Promise<ApiResponse<AverageTime>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/averageTimeSupplier/messages`);
  }

  getSummary(checklistId: number): Promise<ApiResponse<readonly StatusSummaryRow[]>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/deliverySummary`);
  }

  /**
   * Unlike `getSummary`, whose answer holds a list of rows, this one holds a single
   * `SummaryByDate` object.
   */
  getSummaryByDate(checklistId: number): Promise<ApiResponse<SummaryByDate>> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/deliverySummaryByDate`);
  }

  /**
   * The role and the page travel as query parameters, not in the address. The page has no default
   * here, so the caller keeps count of it.
   */
  getSummaryByUser(checklistId: number, role: RolesEnum, page: number): Promise<SummaryByUser> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/deliverySummaryByUser`, { role, page });
  }

  /** The summary by the users of a role. */
  exportSpreadsheet(checklistId: number, role: RolesEnum): Promise<GeneratedSheet> {
    // Takes the role of `getSummaryByUser` but no page, so the request names no part of the
    // summary.
    return this.http.get(path`/checklists/dashboard/${checklistId}/summarySpreadsheet`, { role });
  }

  /**
   * Uses the same address as `importDeliverySpreadsheet`; the GET fetches a sheet, and the PUT
   * there hands one in. A change of the address concerns both.
   */
  exportDeliverySpreadsheet(checklistId: number): Promise<GeneratedSheet> {
    return this.http.get(path`/checklists/dashboard/${checklistId}/deliverySpreadsheet`);
  }

  /**
   * The answer is typed as an import result of its own, so a caller should look into it and not
   * take a fulfilled promise alone for the outcome.
   */
  importDeliverySpreadsheet(
    checklistId: number,
    data: SheetUpload,
  ): Promise<ApiResponse<SpreadsheetImportResult>> {
    return this.http.put(path`/checklists/dashboard/${checklistId}/deliverySpreadsheet`, data);
  }
}
