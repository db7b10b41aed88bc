import { booleanAttribute, Component, inject, input, output, ViewEncapsulation } from '@angular/core';
import { PlatformService } from '@/util/platform/platform.service';
import { BackButtonComponent } from '../back-button/back-button.component';
import { HeaderTitleInfoComponent } from '../header-title-info/header-title-info.component';
import { TagUpdateComponent } from '../tag-update/tag-update.component';

/** On the page's own ground, in the application's blue, or dark above photos and films. */
export type TitleBarForm = 'web' | 'phone' | 'dark';

/**
 * The top bar of every page: the way back, the title, and the elements marked `right`. What else it holds stands
 * in place of the `heading`, elements marked `left` before it.
 */
@Component({
  selector: 'pm-title-bar',
  imports: [BackButtonComponent, HeaderTitleInfoComponent, TagUpdateComponent],
  templateUrl: './title-bar.component.html',
  styleUrl: './title-bar.component.scss',
  // The styles are also for the heading that a page brings.
  encapsulation: ViewEncapsulation.None,
  host: { '[class]': 'form()', '[class.beside-clue]': 'showClue() && form() === "web"' },
})
export class TitleBarComponent {
  readonly heading = input<string>();
  readonly subheading = input<string | null>();
  readonly hasBack = input(true);
  readonly form = input<TitleBarForm>(inject(PlatformService).isWeb ? 'web' : 'phone');
  /** On the web the title is followed by the word that the screen is being improved. */
  readonly updateTag = input(false, { transform: booleanAttribute });
  /** On the web a panel of tips is open at the right of the page. */
  readonly showClue = input(false);
  readonly back = output();
}
