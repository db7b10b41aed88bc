import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InfoCircleIcon } from '@/icons/icons/info-circle.icon';

/** Tells web users that the screen is being improved; the pointer brings up the longer text. */
@Component({
  selector: 'tag-update',
  imports: [InfoCircleIcon, TranslatePipe],
  template: `
    <icon-info-circle aria-hidden="true" />
    {{ 'common.update_component_text' | translate }}
    <span>| {{ 'common.update_component_description' | translate }}</span>
  `,
  styleUrl: './tag-update.component.scss',
  host: { class: 'pm-chip', 'data-tone': 'primary' },
})
export class TagUpdateComponent {}
