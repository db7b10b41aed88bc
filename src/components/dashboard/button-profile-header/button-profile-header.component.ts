import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';

/** A button of the top bar: the photo of whom to ask about a report. */
@Component({
  selector: 'pm-button-profile-header',
  imports: [AvatarComponent, TranslatePipe],
  template: `
    <button
      type="button"
      class="pm-icon-button"
      [attr.aria-label]="'common.responsible' | translate"
      (click)="onClick.emit()"
    >
      <pm-avatar [src]="imageSrc()" />
    </button>
  `,
  styles: 'pm-avatar { --avatar-size: 32px }',
})
export class ButtonProfileHeaderComponent {
  readonly imageSrc = input<string>();
  readonly onClick = output();
}
