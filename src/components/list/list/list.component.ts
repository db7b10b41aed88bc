/*
 * Renders one template for each item, handing it the item as context.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, contentChild, input, TemplateRef } from '@angular/core';

/**
 * `$implicit` is what a bare `let-store` receives.
 */
interface Row {
  readonly $implicit: unknown;
}

/** Repeats a row: `<pm-list [listItems]="stores"><ng-template let-store>…</ng-template></pm-list>`. */
@Component({
  selector: 'pm-list',
  imports: [NgTemplateOutlet],
  template: `
    @for (item of listItems(); track item) {
      <ng-container
        [ngTemplateOutlet]="itemTemplate() ?? placed() ?? null"
        [ngTemplateOutletContext]="{ $implicit: item }"
      />
    }
  `,
  styles: ':host { display: block; max-width: 100%; }',
})
export class ListComponent {
  /**
   * Tracked by identity, so a replaced object gets a new row.
   */
  readonly listItems = input<readonly unknown[]>([]);
  /** In place of the template inside the element. */
  readonly itemTemplate = input<TemplateRef<Row>>();

  /**
   * Used only if `itemTemplate` is not bound; with neither, the rows stay empty.
   */
  protected readonly placed = contentChild<TemplateRef<Row>>(TemplateRef);
}
