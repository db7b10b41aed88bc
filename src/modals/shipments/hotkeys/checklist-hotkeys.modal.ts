/*
 * Shows a fixed table of key combinations and their effects. It is text for reading: no
 * combination is bound here, so a change to the grid's keys has to be repeated in the list by
 * hand.
 */
import { Component, inject } from '@angular/core';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/**
 * These four effects are constants because each is reached by two combinations, such as the right
 * arrow and Tab, and both rows must read the same.
 */
const LEFT = 'Move para o campo à esquerda';
const UP = 'Move para o campo acima';
const RIGHT = 'Move para o campo à direita';
const DOWN = 'Move para o campo abaixo';

/**
 * One entry holds the keys pressed together, and the table follows the order of the list. The
 * template writes the plus sign before each key but the first, so ['Shift', 'Tab'] shows as Shift
 * + Tab, and the '+' in ['Ctrl', '+'] is the key itself. Keys must not repeat within an entry, as
 * the inner loop tracks by them; the outer loop tracks by index because effects do repeat.
 */
const HOTKEYS = [
  { keys: ['←'], effect: LEFT },
  { keys: ['↑'], effect: UP },
  { keys: ['→'], effect: RIGHT },
  { keys: ['↓'], effect: DOWN },
  { keys: ['Ctrl', '←'], effect: 'Move para o primeiro campo da linha' },
  { keys: ['Ctrl', '↑'], effect: 'Move para o primeiro campo da coluna' },
  { keys: ['Ctrl', '→'], effect: 'Move para o último campo da linha' },
  { keys: ['Ctrl', '↓'], effect: 'Move para o último campo da coluna' },
  { keys: ['Enter'], effect: DOWN },
  { keys: ['Shift', 'Enter'], effect: UP },
  { keys: ['Tab'], effect: RIGHT },
  { keys: ['Shift', 'Tab'], effect: LEFT },
  { keys: ['Ctrl', '+'], effect: 'Incrementa a quantidade em 1 item' },
  { keys: ['Ctrl', '-'], effect: 'Decrementa a quantidade em 1 item' },
];

/** Lists the keys of the wizard's quantity grid. */
@Component({
  selector: 'modal-checklist-hotkeys',
  imports: [DialogFrame],
  template: `
    <pm-dialog heading="Atalhos de tecla" (onClose)="dialog.close()">
      <div class="pm-stack tight" tabindex="0">
        <p class="pm-muted">
          A seguir são descritos os atalhos de tecla para navegar pelos campos de quantidade.
        </p>
        <dl class="pm-rows">
          @for (hotkey of hotkeys; track $index) {
            <div class="pm-row">
              <dt>
                @for (key of hotkey.keys; track key) {
                  {{ $first ? '' : '+' }} <kbd>{{ key }}</kbd>
                }
              </dt>
              <dd class="grows">{{ hotkey.effect }}</dd>
            </div>
          }
        </dl>
      </div>
    </pm-dialog>
  `,
  styles: `
    dl > .pm-row {
      min-height: 44px;
      font-size: var(--pm-text-sm);
    }

    dt {
      width: 124px;
    }

    dd {
      margin: 0;
    }

    kbd {
      display: inline-block;
      min-width: 28px;
      padding: 2px var(--pm-space-2);
      border: 1px solid var(--pm-line-strong);
      border-bottom-width: 2px;
      border-radius: 6px;
      font: 600 var(--pm-text-xs) / 1.5 var(--pm-font);
      text-align: center;
    }
  `,
})
export class ChecklistHotkeysModal {
  readonly dialog = inject<DialogRef>(DialogRef);

  /**
   * A template reaches the members of its class, not the constants of the module.
   */
  protected readonly hotkeys = HOTKEYS;
}
