import { NgModule } from '@angular/core';
import { AccordionComponent } from './accordion/accordion.component';
import { ButtonActionPageComponent } from './button-action-page/button-action-page.component';
import { AlertComponent } from './alert/alert.component';
import { AlertDefaultComponent } from './alert-default/alert-default.component';
import { AlertFiveStarComponent } from './alert-five-star/alert-five-star.component';
import { AlertInfoComponent } from './alert-info/alert-info.component';
import { CardAttachedComponent } from './card-attached/card-attached.component';
import { CardComponent } from './card/card.component';
import { CardListingComponent } from './card-listing/card-listing.component';
import { CheckComponent } from './list/check/check.component';
import { CheckGroupComponent } from './list/check-group/check-group.component';
import { ClueBoxModalComponent } from './clue-box-modal/clue-box-modal.component';
import { CommonEmptyListingComponent } from './common-empty-listing/common-empty-listing.component';
import { CommonSearchBoxComponent } from './common-search-box/common-search-box.component';
import { CustomHeaderComponent } from './custom-header/custom-header.component';
import { CustomSelectComponent } from './custom-select/custom-select.component';
import { CustomSelectFilterComponent } from './custom-select-filter/custom-select-filter.component';
import { CustomTabComponent } from './custom-tab/custom-tab.component';
import { DateRangeComponent } from './date-range/date-range.component';
import { DateRangeInputsComponent } from './date-range-inputs/date-range-inputs.component';
import { EmojiPickerComponent } from './emoji-picker/emoji-picker.component';
import { ExpandableComponent } from './expandable/expandable.component';
import { DynamicTemplate } from './dynamic-template/dynamic-template';
import { FastTagInfoComponent } from './fast-tag-info/fast-tag-info.component';
import { FilterDashComponent } from './filters/filters-dash/filters-dash.component';
import { FilterFieldComponent } from './filter-field/filter-field.component';
import { FiltersHeaderComponent } from './filters/filters-header/filters-header.component';
import { FiltersPeriodComponent } from './filters/filters-period/filters-period.component';
import { FooterPaginationComponent } from './footer-pagination/footer-pagination.component';
import { GroupComponent } from './list/group/group.component';
import { GroupedListComponent } from './list/grouped-list/grouped-list.component';
import { GroupProfileComponent } from './group-profile/group-profile.component';
import { HeaderComponent } from './header/header.component';
import { IconFileComponent } from './icon-file/icon-file.component';
import { InfoProfileComponent } from './info-profile/info-profile.component';
import { InputFilterComponent } from './filters/input-filter/input-filter.component';
import { ItemComponent } from './list/item/item.component';
import { ListComponent } from './list/list/list.component';
import { ListHeaderComponent } from './list/list-header/list-header.component';
import { LoadingComponent } from './loading/loading.component';
import { ManualGroupsFilterComponent } from './filters/manual-groups-filter/manual-groups-filter.component';
import { ManualFilterComponent } from './filters/manual-filter/manual-filter.component';
import { MobileMenuComponent } from './mobile-menu/mobile-menu.component';
import { MobileMenuItemComponent } from './mobile-menu-item/mobile-menu-item.component';
import { NavigableComponent } from './list/navigable/navigable.component';
import { ProfileFilterComponent } from './filters/profile-filter/profile-filter.component';
import { PullUpComponent } from './pull-up/pull-up.component';
import { PeriodSelectorComponent } from './period-selector/period-selector.component';
import { RadioComponent } from './list/radio/radio.component';
import { RoundButtonComponent } from './round-button/round-button.component';
import { SelectedFilterComponent } from './filters/selected-filter/selected-filter.component';
import { SelectModalComponent } from './filters/select-modal/select-modal.component';
import { SelectModalDesktopComponent } from './filters/select-modal-desktop/select-modal-desktop.component';
import { SpaceFilterComponent } from './filters/space-filter/space-filter.component';
import { StoreFilterComponent } from './filters/store-filter/store-filter.component';
import { StoreGroupsFilterComponent } from './filters/store-groups-filter/store-groups-filter.component';
import { TagUpdateComponent } from './tag-update/tag-update.component';
import { TextEditorComponent } from './text-editor/text-editor.component';
import { TaskCardComponent } from './task-card/task-card.component';
import { TooltipButtonComponent } from './tooltip-button/tooltip-button.component';
import { UserInfoComponent } from './user-info/user-info.component';
import { VideoComponent } from './video/video.component';
import { WebScrollbarComponent } from './web-scrollbar/web-scrollbar.component';

/** Every shared component. */
export const COMPONENTS = [
  AccordionComponent,
  ButtonActionPageComponent,
  AlertComponent,
  AlertDefaultComponent,
  AlertFiveStarComponent,
  AlertInfoComponent,
  CardAttachedComponent,
  CardComponent,
  CardListingComponent,
  CheckComponent,
  CheckGroupComponent,
  ClueBoxModalComponent,
  CommonEmptyListingComponent,
  CommonSearchBoxComponent,
  CustomHeaderComponent,
  CustomSelectComponent,
  CustomSelectFilterComponent,
  CustomTabComponent,
  DateRangeComponent,
  DateRangeInputsComponent,
  EmojiPickerComponent,
  ExpandableComponent,
  DynamicTemplate,
  FastTagInfoComponent,
  FilterDashComponent,
  FilterFieldComponent,
  FiltersHeaderComponent,
  FiltersPeriodComponent,
  FooterPaginationComponent,
  GroupComponent,
  GroupedListComponent,
  GroupProfileComponent,
  HeaderComponent,
  IconFileComponent,
  InfoProfileComponent,
  InputFilterComponent,
  ItemComponent,
  ListComponent,
  ListHeaderComponent,
  LoadingComponent,
  ManualFilterComponent,
  ManualGroupsFilterComponent,
  MobileMenuComponent,
  MobileMenuItemComponent,
  NavigableComponent,
  ProfileFilterComponent,
  PullUpComponent,
  PeriodSelectorComponent,
  RadioComponent,
  RoundButtonComponent,
  SelectedFilterComponent,
  SelectModalComponent,
  SelectModalDesktopComponent,
  SpaceFilterComponent,
  StoreFilterComponent,
  StoreGroupsFilterComponent,
  TagUpdateComponent,
  TextEditorComponent,
  TaskCardComponent,
  TooltipButtonComponent,
  UserInfoComponent,
  VideoComponent,
  WebScrollbarComponent,
];

/** All of them in one import. A page that places few imports those, and loads only them. */
@NgModule({ imports: COMPONENTS, exports: COMPONENTS })
export class ComponentsModule {}
