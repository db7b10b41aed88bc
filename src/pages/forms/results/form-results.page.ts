/*
 * Embeds the results dashboard, whose address comes from the server at each entry into the page.
 * The address passes through safeCompleteAddress before it is kept, and a failed request ends as
 * null, just like an answer without a usable address. The user can go back to the home page that
 * fits the session.
 */
import { Component, inject, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { EmbeddedPageComponent } from '@/components/embedded-page/embedded-page.component';
import { FormsService } from '@/providers/forms/forms.service';
import { SessionService } from '@/providers/session/session.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { safeCompleteAddress } from '@/util/markup/safe-address';
import { NavigationService } from '@/util/navigation/navigation.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

/**
 * What is shown in place of the dashboard. The description carries markup, so it has to be
 * rendered as HTML and not as plain text.
 */
const MAINTENANCE = {
  image: 'assets/imgs/maintenance-image.svg',
  title: 'Ops! Estamos em manutenção...',
  description:
    '<b>A boa notícia é que estamos quase lá!</b> <br>Em breve você poderá acessar o Relatório do Checklist.',
  button: { icon: 'Iconly/Light/18/Basic-Home', text: 'VOLTAR PARA A HOME' },
};

/** The hosted dashboard of the forms' results. */
@Component({
  selector: 'page-form-results',
  imports: [CommonEmptyListingComponent, EmbeddedPageComponent, IonContent, TranslatePipe],
  templateUrl: './form-results.page.html',
  styles: `
    pm-common-empty-listing {
      justify-content: center;
      min-height: 100%;
    }
  `,
})
export class FormResultsPage implements OnInit {
  private readonly forms = inject(FormsService);
  private readonly navigation = inject(NavigationService);
  private readonly session = inject(SessionService);
  private readonly tracking = inject(UsageTrackingService);

  protected readonly emptyData = MAINTENANCE;
  /** Null when there is none to show, for whatever reason. */
  protected readonly url = new LatestLoad(() => this.getUrlDataStudio().catch(() => null));

  ngOnInit(): void {
    this.tracking.screen('Acessou os resultados do checklist');
  }

  ionViewWillEnter(): void {
    void this.url.restart();
  }

  protected backHome(): void {
    // Store users have a home page of their own; setRoot is given that one or the general one.
    void this.navigation.setRoot(this.session.isStore() ? 'HomeStorePage' : 'HomePage');
  }

  private async getUrlDataStudio(): Promise<string | null> {
    return safeCompleteAddress((await this.forms.urlDash()).data);
  }
}
