import { booleanAttribute, Component, computed, input } from '@angular/core';
import { TitleBarComponent } from '../title-bar/title-bar.component';

/**
 * The title bar for a page that chooses the form and brings its own title and `pm-back-button`, marked `left`.
 * The web form carries the update tag and leaves out the elements marked `right`.
 */
@Component({
  selector: 'pm-header',
  imports: [TitleBarComponent],
  template: `
    <pm-title-bar updateTag [hasBack]="false" [form]="form()" [showClue]="showClue()">
      <ng-content select="[left]" ngProjectAs="[left]" />
      <ng-content />
      <ng-container ngProjectAs="[right]">
        @if (!isWeb()) {
          <ng-content select="[right]" />
        }
      </ng-container>
    </pm-title-bar>
  `,
  styles: ':host { display: block }',
  host: { '[class.beside-clue]': 'showClue() && isWeb()' },
})
export class HeaderComponent {
  readonly isWeb = input(false);
  /** Above photos and films. */
  readonly dark = input(false, { transform: booleanAttribute });
  /** A panel of tips is open at the right of the page. */
  readonly showClue = input(false);

  protected readonly form = computed(() => (this.dark() ? 'dark' : this.isWeb() ? 'web' : 'phone'));
}
