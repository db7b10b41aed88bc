/*
 * Shows a placeholder under the given name, either as a page or inside a dialog, and finds out
 * which by whether a `DialogRef` can be injected.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Stands in for every page and dialog that the application names but does not have yet. */
@Component({
  selector: 'page-unbuilt',
  imports: [IonContent, TranslatePipe],
  templateUrl: './unbuilt.page.html',
  styleUrl: './unbuilt.page.scss',
})
export class UnbuiltPage {
  readonly name = input('');

  private readonly navigation = inject(NavigationService);
  private readonly dialog = inject(DialogRef, { optional: true });

  /**
   * Worked out once, at creation, so the two injected fields must stand above it. A root page has
   * nothing to go back to.
   */
  protected readonly canLeave = this.dialog !== null || !this.navigation.isRoot();

  protected leave(): void {
    void (this.dialog ? this.dialog.close() : this.navigation.back());
  }
}
