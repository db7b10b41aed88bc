import { Component, input } from '@angular/core';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TagUpdateComponent } from '../tag-update/tag-update.component';

/**
 * The top bar of a page: elements marked `left`, the title and, on phones, elements marked `right`.
 * The page brings its own back button.
 */
@Component({
  selector: 'pm-header',
  imports: [IonHeader, IonToolbar, TagUpdateComponent],
  templateUrl: './header.component.html',
  styleUrl: './header.component.scss',
  host: { '[class.web]': 'isWeb()', '[class.beside-clue]': 'showClue()' },
})
export class HeaderComponent {
  readonly isWeb = input(false);
  /** A box of tips is open at the right of the page. */
  readonly showClue = input(false);
}
