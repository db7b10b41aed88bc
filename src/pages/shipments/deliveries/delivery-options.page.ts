/*
 * Leads on from one shipment in two directions: to the choice of a store for a new delivery, or to
 * the list of its deliveries. Both ways hand over the checklist row that this page was opened
 * with, so nothing about the shipment is read here.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { SessionService } from '@/providers/session/session.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import type { ChecklistRow } from '@/util/shipments/checklist-row';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { DeliveryHead } from './delivery-head/delivery-head';

/** What a carrier can do about the deliveries of one shipment. */
@Component({
  selector: 'page-delivery-options',
  imports: [DeliveryHead, IonContent, IonIcon, TitleBarComponent, TranslatePipe],
  templateUrl: './delivery-options.page.html',
})
export class DeliveryOptionsPage {
  readonly checklist = input.required<ChecklistRow>();

  private readonly navigation = inject(NavigationService);
  protected readonly page = inject(PageRef);
  protected readonly session = inject(SessionService);

  constructor() {
    // Reported once for each instance of the page, as it stands in the constructor and not in a
    // hook that Ionic calls on every entry.
    inject(UsageTrackingService).screen('Acessou as opções de entrega');
  }

  protected goToNewDeliveryPage(): void {
    // The key matches the required `checklist` input of the page that is opened.
    void this.navigation.push('DeliverySelectStorePage', { checklist: this.checklist() });
  }

  protected goToDeliveriesPage(): void {
    void this.navigation.push('DeliveriesPage', { checklist: this.checklist() });
  }
}
