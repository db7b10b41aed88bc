/*
 * Supplies the little state that a full page layout needs: a list of manuals with their status and
 * comment count, and a signal that records what the page was last asked to do. The layout itself
 * is in the template, built from the shared header, search, chip and menu components.
 */
import { Component, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { BackButtonComponent } from '@/components/back-button/back-button.component';
import { CountComponent } from '@/components/count/count.component';
import { FabMenuComponent } from '@/components/fab-menu/fab-menu.component';
import { HeaderTitleInfoComponent } from '@/components/header-title-info/header-title-info.component';
import { HeaderComponent } from '@/components/header/header.component';
import { RefresherComponent } from '@/components/refresher/refresher.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { StatusChipComponent } from '@/components/status-chip/status-chip.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';

/** A whole page without a style of its own, and the title bar's form above photos. */
@Component({
  selector: 'workbench-page',
  imports: [
    BackButtonComponent,
    CountComponent,
    FabMenuComponent,
    HeaderComponent,
    HeaderTitleInfoComponent,
    IonContent,
    IonIcon,
    RefresherComponent,
    SearchBoxComponent,
    SectionHeaderComponent,
    StatusChipComponent,
    TitleBarComponent,
  ],
  templateUrl: './page.sample.html',
  styleUrl: './page.sample.scss',
  host: { class: 'pm-stack' },
})
export class PageSample {
  /**
   * Empty until something is reported. The refresh handler below writes its own name here, which
   * makes the call visible.
   */
  protected readonly heard = signal('');
  /**
   * The entries differ where a layout may give way: a short and a long name, and comment counts of
   * 3, 120 and 0. The status brings its own colours, as data and not as a class.
   */
  protected readonly manuals = [
    {
      name: 'Vitrine de verão',
      comments: 3,
      status: { name: 'Aprovado', backColor: '#1b7a3a', textColor: '#fff' },
    },
    {
      name: 'Dia das mães: mesas de entrada e frente de caixa',
      comments: 120,
      status: { name: 'Aguardando avaliação', backColor: '#ffce22', textColor: '#fff' },
    },
    {
      name: 'Liquidação',
      comments: 0,
      status: { name: 'Não iniciado', backColor: '#ccd3de', textColor: '#646e7b' },
    },
  ];

  /**
   * An arrow function in a field keeps its "this" when it is handed over as a value. Being async,
   * it returns a promise that is already fulfilled, so a caller that waits for it goes on at once.
   */
  protected readonly refresh = async () => this.heard.set('refresh');
}
