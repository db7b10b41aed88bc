import { Component, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { HeaderTitleInfoComponent } from '@/components/header-title-info/header-title-info.component';
import { type TitleBarForm, TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { FilterIcon } from '@/icons/icons/filter.icon';
import type { StoreReport } from '@/util/dashboard/store-report';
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
  styles: '.title { position: relative }',
})
export class ReportBarComponent {
  readonly report = input.required<StoreReport>();
  readonly heading = input.required<string>();
  readonly form = input<TitleBarForm>(inject(PlatformService).isWeb ? 'web' : 'phone');
  /** The title can be pressed, for what the page has to explain. */
  readonly hasInfo = input(false);
  readonly onInfo = output();

  protected readonly page = inject(PageRef);
}
