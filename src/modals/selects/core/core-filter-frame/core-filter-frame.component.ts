import { Component, input, type Signal, type WritableSignal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { GraduallyPipe } from '@/pipes/gradually.pipe';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import type { SelectionGroup, SelectionRow, SelectionTexts } from '../selection';

/** What the frame shows of a dialog, and tells it. */
export interface SelectionDialog {
  readonly texts: Signal<SelectionTexts>;
  readonly hasSearch: Signal<boolean>;
  readonly searchText: WritableSignal<string>;
  readonly hasSelectAll: Signal<boolean>;
  readonly selectAllChecked: Signal<boolean>;
  readonly selectAllDisabled: Signal<boolean>;
  readonly shown: Signal<readonly SelectionGroup[]>;
  /** Offers a way back beside the confirmation. */
  readonly hasReturn: boolean;
  /** The button looks disabled, but a press tells what is missing. */
  readonly confirmButtonDisabled: Signal<boolean>;
  isDisabled(row: SelectionRow): boolean;
  select(row: SelectionRow): void;
  selectAll(): void;
  confirm(): void;
  closeModal(): void;
}

/**
 * The screen of a selection dialog. Elements marked `intro` stand above the heading, those marked `hint` below it and
 * those marked `button` in the bottom bar.
 */
@Component({
  selector: 'core-filter-frame',
  imports: [DialogFrame, GraduallyPipe, ListStateComponent, SearchBoxComponent, TranslatePipe],
  templateUrl: './core-filter-frame.component.html',
  styleUrl: './core-filter-frame.component.scss',
})
export class CoreFilterFrameComponent {
  readonly modal = input.required<SelectionDialog>();
}
