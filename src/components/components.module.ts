import { NgModule } from '@angular/core';
import { AccordionComponent } from './accordion/accordion.component';
import { CardAttachedComponent } from './card-attached/card-attached.component';
import { CardComponent } from './card/card.component';
import { CardListingComponent } from './card-listing/card-listing.component';
import { ClueBoxModalComponent } from './clue-box-modal/clue-box-modal.component';
import { CommonEmptyListingComponent } from './common-empty-listing/common-empty-listing.component';
import { CustomHeaderComponent } from './custom-header/custom-header.component';
import { FastTagInfoComponent } from './fast-tag-info/fast-tag-info.component';
import { GroupProfileComponent } from './group-profile/group-profile.component';
import { HeaderComponent } from './header/header.component';
import { IconFileComponent } from './icon-file/icon-file.component';
import { InfoProfileComponent } from './info-profile/info-profile.component';
import { TagUpdateComponent } from './tag-update/tag-update.component';

/** Every shared component. */
export const COMPONENTS = [
  AccordionComponent,
  CardAttachedComponent,
  CardComponent,
  CardListingComponent,
  ClueBoxModalComponent,
  CommonEmptyListingComponent,
  CustomHeaderComponent,
  FastTagInfoComponent,
  GroupProfileComponent,
  HeaderComponent,
  IconFileComponent,
  InfoProfileComponent,
  TagUpdateComponent,
];

/** All of them in one import. A page that places few imports those, and loads only them. */
@NgModule({ imports: COMPONENTS, exports: COMPONENTS })
export class ComponentsModule {}
