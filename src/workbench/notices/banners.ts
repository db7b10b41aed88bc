/*
 * Shows banners through the alert service and flips the pinned state of the side menu beside them.
 * The callbacks are handed to the shared button list, and only the 'report ready' banner writes to
 * the answer log.
 */
import { Component, inject } from '@angular/core';
import { SideMenuState } from '@/util/side-menu/side-menu-state';
import { AlertService } from '@/util/alert/alert.service';
import { Actions } from './actions';
import { Answers } from './answers';

@Component({
  selector: 'workbench-banners',
  imports: [Actions],
  template: `<workbench-actions title="Banners" [actions]="banners" />`,
})
export class Banners {
  private readonly alerts = inject(AlertService);
  private readonly answers = inject(Answers);
  private readonly menu = inject(SideMenuState);

  protected readonly banners = {
    'report ready': () =>
      this.alerts.showAlerts({
        title: 'The report is ready',
        message: 'Click to <b>download</b> it',
        icon: 'Iconly/Light/40/IconCircleDownload',
        bottom: true,
        // The click is noted before the banner is closed, so 'clicked' stands ahead of any entry
        // that the closing itself causes.
        onClick: () => {
          this.answers.note('clicked');
          this.alerts.closeAlerts();
        },
        onClose: () => this.answers.note('closed'),
      }),
    'want to help': () => this.alerts.showAlerts({ title: 'Want to help us?', icon: 'icon-feedback' }),
    'deadline over': () =>
      this.alerts.showAlertsInfo({
        title: 'Evaluation blocked',
        message: 'The deadline was 12/05',
        icon: 'Iconly/Light/24/Lock',
        backgroundColor: '#FF2222',
        // This kind of banner is closed by its own call, not by the closeAlerts() that 'report
        // ready' uses.
        onClick: () => this.alerts.closeAlertsInfo(),
      }),
    'deadline over in a filter': () =>
      this.alerts.showAlertsInfo({ id: 'AlertInfoComponentSelectModal', title: 'For the filter' }),
    'five stars': () =>
      this.alerts.showAlertsFiveStar({
        title: 'Evaluations',
        message: 'See the gallery',
        image: 'assets/imgs/photo-default.svg',
        bottom: true,
      }),
    'pin the menu': () => {
      // Called on each click ahead of the flip, so the toggle works on whatever state start()
      // leaves: if pinned is false by then, the click makes it true.
      this.menu.start();
      this.menu.pinned.update((pinned) => !pinned);
    },
  };
}
