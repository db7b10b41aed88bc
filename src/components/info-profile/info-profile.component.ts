import { Component, input } from '@angular/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { LocationIcon } from '@/icons/icons/location.icon';

export interface ShownProfile {
  readonly photo?: { readonly url?: string | null } | null;
  readonly userName?: string | null;
  /** The role in words; without it the place is shown. */
  readonly roleParentDesc?: string | null;
  readonly location?: string | null;
}

/** Who stands behind something: picture, name, and role or place. */
@Component({
  selector: 'info-profile',
  imports: [AvatarComponent, LocationIcon],
  templateUrl: './info-profile.component.html',
  styleUrl: './info-profile.component.scss',
})
export class InfoProfileComponent {
  readonly user = input<ShownProfile | null>();
}
