/*
 * Gives a store its list of forms to answer. The page holds little more than wiring: FormListing
 * gets one callback that reads the forms and one that leaves for the store's home, and it is told
 * whenever the page is entered. The actions are protected rather than private so that the template
 * can reach them.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { FormCardComponent } from '@/components/forms/form-card/form-card.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { FormsStoreService } from '@/providers/forms/forms-store.service';
import { FormActionsService } from '@/util/forms/form-actions.service';
import { FormListing } from '@/util/forms/form-listing';
import { NavigationService } from '@/util/navigation/navigation.service';

/** The forms that a store is to answer. */
@Component({
  selector: 'page-form-store-listing',
  imports: [CommonEmptyListingComponent, FormCardComponent, IonContent, TitleBarComponent],
  templateUrl: './form-store-listing.page.html',
})
export class FormStoreListingPage {
  private readonly forms = inject(FormsStoreService);
  private readonly navigation = inject(NavigationService);
  protected readonly actions = inject(FormActionsService);

  protected readonly listing = new FormListing({
    read: () => this.forms.list(),
    goBack: () => this.goBack(),
  });

  /**
   * Ionic calls this on each entry, including a return from a page above, when ngOnInit would not
   * run again.
   */
  ionViewWillEnter(): void {
    this.listing.enter();
  }

  protected goBack(): void {
    void this.navigation.setRoot('HomeStorePage');
  }
}
