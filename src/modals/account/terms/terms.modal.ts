import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CustomHeaderComponent } from '@/components/custom-header/custom-header.component';
import { onBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { TERMS_EN } from './terms.en';
import { TERMS_PT_BR } from './terms.pt-br';

/** The terms of use, for reading only. */
@Component({
  selector: 'modal-terms',
  imports: [CustomHeaderComponent, IonContent, TranslatePipe],
  template: `
    <custom-header [title]="'common.use_terms' | translate" (onGoBack)="dialog.close()" />
    <ion-content>
      <article class="pm-markup" tabindex="0" [innerHTML]="terms()"></article>
    </ion-content>
  `,
  styleUrl: './terms.modal.scss',
})
export class TermsModal {
  readonly language = input.required<string>();
  readonly dialog = inject<DialogRef>(DialogRef);

  protected readonly terms = computed(() =>
    this.language().toLowerCase() === 'pt-br' ? TERMS_PT_BR : TERMS_EN,
  );

  constructor() {
    onBackButton(() => undefined);
  }
}
