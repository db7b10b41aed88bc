/*
 * Draws one module's card on a home from two inputs: the module's name, which selects icon, tone
 * and text keys from a table, and the summary, which supplies rows, figures and loading state. The
 * card decides nothing about navigation; it emits an output and leaves the rest to the home around
 * it.
 */
import { Component, computed, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import type { Summary } from '../summary';

/** What tells one module's card from another's. The texts are keys. */
const MODULES = {
  announcements: {
    icon: 'megaphone-outline',
    tone: 'special',
    title: 'common.announcements',
    counted: 'common.current',
    done: 'common.read',
    empty: 'common.no_announcements',
    create: 'common.new_announcement',
    seeAll: 'common.see_all_announcements',
    seeEarlier: 'common.all_prev_announcements',
  },
  manuals: {
    icon: 'folder-open-outline',
    tone: 'attention',
    title: 'common.manuals',
    counted: 'common.active',
    done: 'common.completed',
    empty: 'common.no_manuals',
    create: 'common.new_manual',
    seeAll: 'common.see_all_manuals',
    seeEarlier: 'common.all_completed_manuals',
  },
  forms: {
    icon: 'list-outline',
    tone: 'dark',
    title: 'common.checklists',
    counted: 'common.active',
    done: 'common.replied',
    empty: 'common.no_checklists',
    create: 'common.new_checklist',
    seeAll: 'common.see_all_checklists',
    seeEarlier: null,
  },
  shipments: {
    icon: 'cube-outline',
    tone: 'info',
    title: 'common.materials_submission',
    counted: 'common.on_carriage',
    done: 'common.received_they',
    empty: 'common.no_active_shipments',
    create: 'common.new_shipment',
    seeAll: 'common.see_all_shipments',
    seeEarlier: 'common.all_prev_shipments',
  },
} as const;

/**
 * Names just the members the card may use. The rows are unknown here because each module shapes
 * its own, and the home that knows the type draws them.
 */
type Figures = Pick<
  Summary<never, unknown>,
  'rows' | 'isLoading' | 'hasFailed' | 'failureText' | 'remaining' | 'remainingLabel' | 'progress' | 'reload'
>;

/** One module on a home. It holds the rows. */
@Component({
  selector: 'summary-card',
  imports: [IonIcon, ListStateComponent, ProgressBarComponent, TranslatePipe],
  templateUrl: './summary-card.html',
  styleUrl: './summary-card.scss',
  host: { class: 'pm-card flush', '[attr.data-module]': 'module()' },
})
export class SummaryCard {
  /**
   * The type follows the table's keys, so a new module needs an entry there first. The name also
   * ends up in the data-module attribute of the host.
   */
  readonly module = input.required<keyof typeof MODULES>();
  readonly summary = input.required<Figures>();
  readonly showsProgress = input(false);
  readonly showsLink = input(true);
  readonly canCreate = input(false);
  readonly onCreate = output();
  readonly onSeeAll = output();
  /** With nothing waiting, the link leads to what is finished. */
  readonly onSeeEarlier = output();

  /**
   * Forms have null for seeEarlier, so that key must be checked before it is translated.
   */
  readonly look = computed(() => MODULES[this.module()]);
}
