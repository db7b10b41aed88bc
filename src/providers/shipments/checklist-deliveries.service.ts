/*
 * Registers deliveries and reads what belongs to them. A successful and a failed delivery start in
 * different methods, but both are brought into one `ChecklistDelivery` shape and posted by
 * `create`, where `confirmed` tells them apart. Registering takes the id of a store's part,
 * verifying that of a delivery, and listing that of the shipment; all are plain numbers, so the
 * compiler does not notice a mix-up.
 */
import { inject, Injectable } from '@angular/core';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import { path } from '@/http-service/path';
import type {
  ChecklistDelivery,
  DeliveryOccurrence,
  DeliveryReason,
  DeliveryReceiver,
} from '@/interfaces/shipments/checklist-delivery';

/** What the carrier registers at a store's door, and the store's check of it. */
@Injectable({ providedIn: 'root' })
export class ChecklistDeliveriesService {
  private readonly http = inject(HttpService);

  createConfirmedDelivery(checklistStoreId: number, receiver: DeliveryReceiver): Promise<unknown> {
    // The fields are picked one by one because the signature changes its name to `receiverPhoto`;
    // a new field of the receiver is not sent until it is added here too.
    const { nfeNumber, receiverName, receiverDocument, receiverPhone, receiverSignature } = receiver;
    return this.create({
      confirmed: true,
      checklistStoreId,
      nfeNumber,
      receiverName,
      receiverDocument,
      receiverPhone,
      receiverPhoto: receiverSignature,
    });
  }

  createNotConfirmedDelivery(
    checklistStoreId: number,
    { reason, observation = null, photo = null }: DeliveryOccurrence,
  ): Promise<unknown> {
    // Here `receiverPhoto` holds the picture of the occurrence, not a signature. The defaults
    // above turn a left-out observation or photo into an explicit null.
    return this.create({ confirmed: false, checklistStoreId, reason, observation, receiverPhoto: photo });
  }

  /** A receipt that is opened after it takes no answers until the next delivery. */
  markDeliveryAsVerified(deliveryId: number): Promise<unknown> {
    return this.http.put(path`/checklists/deliveries/${deliveryId}/verified`, {});
  }

  getReasons(): Promise<ApiResponse<readonly DeliveryReason[]>> {
    return this.http.get('/checklists/deliveries/reasons');
  }

  /**
   * The answer's content is typed as `unknown`, so callers must narrow it before use.
   */
  getDeliveries(checklistId: number): Promise<ApiResponse<unknown>> {
    return this.http.get(path`/checklists/deliveries/supplier/${checklistId}`);
  }

  private create(delivery: ChecklistDelivery): Promise<unknown> {
    return this.http.post('/checklists/deliveries', delivery);
  }
}
