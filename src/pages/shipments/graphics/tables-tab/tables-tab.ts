/*
 * Gives the template the `ShipmentSummaries` of the parent and the roles to choose from. The tab
 * loads nothing itself: rows, totals, role and page are all kept in that object, so they survive
 * when the tab is taken down.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { LoadingComponent } from '@/components/loading/loading.component';
import { TableComponent } from '@/components/table/table.component';
import { RolesEnum } from '@/Enums/roles.enum';
import { CustomTab } from '@/interfaces/custom-tab';
import { FigurePipe } from '@/pipes/figure.pipe';
import type { ShipmentSummaries } from '../shipment-summaries';
import { SummaryPager } from './summary-pager/summary-pager';

/** A shipment's stores counted by status, by who looks after them, and by day. */
@Component({
  selector: 'tables-tab',
  imports: [
    AvatarComponent,
    CustomTabComponent,
    FigurePipe,
    ListStateComponent,
    LoadingComponent,
    SummaryPager,
    TableComponent,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './tables-tab.html',
  styleUrl: './tables-tab.scss',
  host: { class: 'pm-stack' },
})
export class TablesTab {
  readonly summaries = input.required<ShipmentSummaries>();

  /**
   * `ADM`, the one role with `mayChangeRole`, starts at `APROVADOR`, so its first choice is among
   * these tabs. `ADM` and `DIRETOR` have none, as `summaryRoleOf` maps them to `APROVADOR` and
   * `COMERCIAL`.
   */
  protected readonly roles = [
    new CustomTab<RolesEnum>(RolesEnum.APROVADOR, 'common.approver'),
    new CustomTab<RolesEnum>(RolesEnum.COMERCIAL, 'common.commercial'),
    new CustomTab<RolesEnum>(RolesEnum.VISUALIZADOR, 'common.viewer'),
    new CustomTab<RolesEnum>(RolesEnum.LOJA, 'common.store'),
  ];
}
