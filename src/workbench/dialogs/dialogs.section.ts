/*
 * Opens three dialogs with fixed sample content by way of the shared openers. Every entry returns
 * the promise of its dialog, so that whoever calls it can get at what the dialog closed with.
 */
import { Component, inject } from '@angular/core';
import { CONFIG } from '@/config/config';
import { NavigationService } from '@/util/navigation/navigation.service';
import { Openers } from '../openers';

/** The dialogs whose own pages do not exist yet, and what they close with. */
@Component({
  selector: 'workbench-dialogs',
  imports: [Openers],
  template: `<workbench-openers [dialogs]="dialogs" />`,
})
export class DialogsSection {
  private readonly navigation = inject(NavigationService);

  protected readonly dialogs = {
    // The second address goes on after its extension with a query that ends in `.xlsx` too, so the
    // file type cannot be told from a simple path alone.
    attachments: () =>
      this.navigation.openDialog('AttachmentsModal', {
        attachs: [
          { id: 71, url: stored('documents/guia-de-montagem.pdf'), resource_display: 'Guia de montagem.pdf' },
          {
            id: 72,
            url: stored('documents/tabela-de-precos.xlsx?loja=1&de=.xlsx'),
            resource_display: 'Tabela de preços.xlsx',
          },
        ],
      }),
    observations: () => this.navigation.openDialog('ObservationsModal', { observation: LONG_TEXT }),
    'intro video': () => this.navigation.openDialog('IntroVideoModal', {}, { backdropDismiss: false }),
  };
}

/**
 * Puts the slash in between, so `path` must come without one in front.
 */
function stored(path: string): string {
  return `${CONFIG.API.CDN}/${path}`;
}

/**
 * Twelve paragraphs, each with its list. The constant may stand below the class because it is read
 * when the button is pressed, long after the module has run.
 */
const LONG_TEXT =
  '<p>Monte a vitrine com <b>três manequins</b>:</p><ul><li>o do centro de frente para a rua</li><li>os outros de lado</li></ul>'.repeat(
    12,
  );
