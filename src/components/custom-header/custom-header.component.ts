import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AddBtnIcon } from '@/icons/icons/add-btn.icon';
import { ChartSquareIcon } from '@/icons/icons/chart-square.icon';
import { DeleteIcon } from '@/icons/icons/delete.icon';
import { BackButtonComponent } from '../back-button/back-button.component';
import { HeaderComponent } from '../header/header.component';

export type HeaderButton = 'chart' | 'add' | 'delete';

/** The top bar of the announcement pages: back, title and, on phones, a few actions. */
@Component({
  selector: 'custom-header',
  imports: [AddBtnIcon, BackButtonComponent, ChartSquareIcon, DeleteIcon, HeaderComponent, TranslatePipe],
  templateUrl: './custom-header.component.html',
  host: { '[class.beside-clue]': 'showClue() && isWeb()' },
})
export class CustomHeaderComponent {
  readonly title = input<string>();
  readonly isWeb = input(false);
  /** A box of tips is open at the right of the page. */
  readonly showClue = input(false);
  readonly buttons = input<readonly HeaderButton[]>([]);

  readonly onGoBack = output();
  readonly onClickHeaderButton = output<HeaderButton>();
}
