/*
 * Exports a shipment's tables as .xlsx files and reads such sheets back in. An export builds its
 * tables from what findShipment returns and passes them to generated, which stores the file and
 * answers with its url. An import sends the uploaded text through readSpreadsheet to the reader of
 * its own kind of sheet and answers with the errors found. The quantities import returns records
 * as well, and the deliveries import passes on what was delivered as news.
 */
import { RolesEnum } from '../../../src/Enums/roles.enum.ts';
import type {
  GeneratedSheet,
  SpreadsheetImportResult,
} from '../../../src/interfaces/shipments/spreadsheets.ts';
import { is } from '../../body.ts';
import { logisticsOf } from '../../company/shipments/logistics.ts';
import { tellDelivery } from '../../company/shipments/news.ts';
import { deliveriesSheet, importDeliveries } from '../../company/shipments/sheets/deliveries-sheet.ts';
import { quantitiesSheet, readQuantities } from '../../company/shipments/sheets/quantities-sheet.ts';
import { importStores, storesSheet } from '../../company/shipments/sheets/stores-sheet.ts';
import { summarySheets } from '../../company/shipments/sheets/summary-sheet.ts';
import type { Caller, Router } from '../../router.ts';
import { readSpreadsheet, type Table, writeSpreadsheet } from '../../spreadsheet.ts';
import { AUTHORING, findShipment } from './finders.ts';
import { itemRecord, quantityRecords } from './shipment-records.ts';

/**
 * Shared by the three imports: the file travels as text in `resource`, which goes to
 * readSpreadsheet as it is.
 */
const UPLOAD = { resource: is.text };
const DELIVERIES = ['checklist_export_import', RolesEnum.SUPERADM] as const;

/** The spreadsheets of a shipment, written and read back. */
export default function spreadsheetEndpoints(router: Router): void {
  router.on('GET /checklists/:id/export', { needs: ['checklist_list_stores', ...AUTHORING] }, (call) =>
    generated(call, [quantitiesSheet(findShipment(call))]),
  );

  router.on(
    'PUT /checklists/:id/import',
    { needs: AUTHORING, body: UPLOAD },
    async (call): Promise<{ data: SpreadsheetImportResult }> => {
      const shipment = findShipment(call);
      const sheet = await readSpreadsheet(call.body.resource);
      const { errors, items, quantities } = readQuantities(
        sheet,
        shipment,
        logisticsOf(call.network).library,
      );
      // Without items there is nothing to fill the grid with, so the errors go back alone. Errors
      // do not rule out items: the answer below can carry both.
      if (!items) return { data: { errors } };
      // The wizard empties its grid first, so the stored quantities come along where the sheet has none.
      return {
        data: { errors, items: items.map(itemRecord), stores: quantityRecords(shipment, items, quantities) },
      };
    },
  );

  router.on('GET /checklists/:id/export/store', { needs: AUTHORING }, (call) =>
    generated(call, [storesSheet(findShipment(call), call.network)]),
  );

  router.on('PUT /checklists/:id/import/store', { needs: AUTHORING, body: UPLOAD }, async (call) => {
    const shipment = findShipment(call);
    // The upload is read in full before importStores starts; if readSpreadsheet throws,
    // importStores is not called.
    return {
      data: { errors: importStores(await readSpreadsheet(call.body.resource), shipment, call.network) },
    };
  });

  router.on('GET /checklists/dashboard/:id/deliverySpreadsheet', { needs: DELIVERIES }, (call) =>
    generated(call, [deliveriesSheet(findShipment(call))]),
  );

  router.on(
    'PUT /checklists/dashboard/:id/deliverySpreadsheet',
    { needs: DELIVERIES, body: UPLOAD },
    async (call) => {
      const shipment = findShipment(call);
      const { errors, delivered } = importDeliveries(await readSpreadsheet(call.body.resource), shipment);
      // Runs after the whole sheet is imported, once for each entry of `delivered` and whatever
      // `errors` holds, so a faulty row does not silence the news of the others.
      for (const part of delivered) tellDelivery(call.network, part);
      return { data: { errors } };
    },
  );

  router.on(
    'GET /checklists/dashboard/:id/summarySpreadsheet',
    { needs: 'checklist_dashboard_view' },
    (call) => generated(call, summarySheets(findShipment(call), call.query.get('role') ?? '')),
  );
}

async function generated({ network }: Caller, tables: readonly Table[]): Promise<GeneratedSheet> {
  return { path: network.world.uploads.store(await writeSpreadsheet(tables), '.xlsx').url };
}
