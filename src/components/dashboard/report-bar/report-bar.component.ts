/*
 * Holds the report, the heading and the form of a report page's bar, and opens a dialog that
 * explains the heading. The form follows the platform unless the parent binds another.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { HeaderTitleInfoComponent } from '@/components/header-title-info/header-title-info.component';
import { type TitleBarForm, TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { FilterIcon } from '@/icons/icons/filter.icon';
import type { StoreReport } from '@/util/dashboard/store-report';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';
import { ButtonProfileHeaderComponent } from '../button-profile-header/button-profile-header.component';

/** The top bar of every page of a store's report: whose it is, its filter, and whom to ask about it. */
@Component({
  selector: 'pm-report-bar',
  imports: [
    ButtonProfileHeaderComponent,
    FilterIcon,
    HeaderTitleInfoComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './report-bar.component.html',
  styleUrl: './report-bar.component.scss',
})
export class ReportBarComponent {
  readonly report = input.required<StoreReport>();
  readonly heading = input.required<string>();
  /**
   * The default is chosen once, while the component is being created; `inject` may be called here
   * because field initialisers run in an injection context.
   */
  readonly form = input<TitleBarForm>(inject(PlatformService).isWeb ? 'web' : 'phone');
  /** The key of what the title tells when it is pressed. */
  readonly explanation = input<string>();

  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
  protected readonly page = inject(PageRef);

  /**
   * Takes the key as an argument because `explanation` may be undefined; the caller has to pass
   * one that is set.
   */
  protected showInfo(explanation: string): void {
    // The heading goes in as it is, while the explanation is translated here from its key.
    // `instant` gives the text of the language in use at this moment and does not wait for
    // translations to load.
    const notification = {
      messageTitle: this.heading(),
      message: this.translate.instant(explanation) as string,
      textBtnConfirm: this.translate.instant('common.close') as string,
    };
    void this.navigation.openDialog('InformationModal', { notification });
  }
}
