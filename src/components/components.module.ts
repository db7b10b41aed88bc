import { NgModule } from '@angular/core';
import { AccordionComponent } from './accordion/accordion.component';
import { CardAttachedComponent } from './card-attached/card-attached.component';
import { CardComponent } from './card/card.component';
import { CardListingComponent } from './card-listing/card-listing.component';
import { CheckComponent } from './list/check/check.component';
import { CheckGroupComponent } from './list/check-group/check-group.component';
import { ClueBoxModalComponent } from './clue-box-modal/clue-box-modal.component';
import { CommonEmptyListingComponent } from './common-empty-listing/common-empty-listing.component';
import { CustomHeaderComponent } from './custom-header/custom-header.component';
import { FastTagInfoComponent } from './fast-tag-info/fast-tag-info.component';
import { FiltersHeaderComponent } from './filters/filters-header/filters-header.component';
import { GroupComponent } from './list/group/group.component';
import { GroupProfileComponent } from './group-profile/group-profile.component';
import { HeaderComponent } from './header/header.component';
import { IconFileComponent } from './icon-file/icon-file.component';
import { InfoProfileComponent } from './info-profile/info-profile.component';
import { InputFilterComponent } from './filters/input-filter/input-filter.component';
import { ItemComponent } from './list/item/item.component';
import { ListHeaderComponent } from './list/list-header/list-header.component';
import { ManualFilterComponent } from './filters/manual-filter/manual-filter.component';
import { RadioComponent } from './list/radio/radio.component';
import { SelectedFilterComponent } from './filters/selected-filter/selected-filter.component';
import { SelectModalComponent } from './filters/select-modal/select-modal.component';
import { SelectModalDesktopComponent } from './filters/select-modal-desktop/select-modal-desktop.component';
import { TagUpdateComponent } from './tag-update/tag-update.component';
import { TextEditorComponent } from './text-editor/text-editor.component';

/** Every shared component. */
export const COMPONENTS = [
  AccordionComponent,
  CardAttachedComponent,
  CardComponent,
  CardListingComponent,
  CheckComponent,
  CheckGroupComponent,
  ClueBoxModalComponent,
  CommonEmptyListingComponent,
  CustomHeaderComponent,
  FastTagInfoComponent,
  FiltersHeaderComponent,
  GroupComponent,
  GroupProfileComponent,
  HeaderComponent,
  IconFileComponent,
  InfoProfileComponent,
  InputFilterComponent,
  ItemComponent,
  ListHeaderComponent,
  ManualFilterComponent,
  RadioComponent,
  SelectedFilterComponent,
  SelectModalComponent,
  SelectModalDesktopComponent,
  TagUpdateComponent,
  TextEditorComponent,
];

/** All of them in one import. A page that places few imports those, and loads only them. */
@NgModule({ imports: COMPONENTS, exports: COMPONENTS })
export class ComponentsModule {}
