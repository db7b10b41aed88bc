import { Component } from '@angular/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';

/** A list that is loading, has failed, is at its end, is empty, and has no match. */
@Component({
  selector: 'workbench-list-states',
  imports: [CommonEmptyListingComponent, ListStateComponent],
  template: `
    <pm-list-state state="loading" />
    <pm-list-state state="failed" />
    <pm-list-state [rows]="[1]" endText="Não há mais nada para mostrar." />
    <pm-list-state [rows]="[]">
      <pm-common-empty-listing
        emptySrc="assets/imgs/empty-list-task.svg"
        emptyTitle="Tudo em dia!"
        description="Você não tem nada para fazer agora."
      />
    </pm-list-state>
    <pm-list-state [rows]="[]" [searched]="true" />
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(280px, 1fr));
      align-items: center;
    }
  `,
})
export class ListStatesSample {}
