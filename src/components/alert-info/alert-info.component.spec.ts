/*
 * Puts two info banners side by side, one without an id and one with the id "filter", and follows
 * through the real `AlertService` which of them each call opens or closes.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { AlertService } from '@/util/alert/alert.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { AlertInfoComponent } from './alert-info.component';

@Component({
  imports: [AlertInfoComponent],
  template: `<pm-alert-info />
    @if (isFilterOpen()) {
      <pm-alert-info id="filter" />
    }`,
})
class Host {
  /**
   * Lets the test destroy the second banner and create it anew.
   */
  readonly isFilterOpen = signal(true);
}

it('opens for data of its own id only, and closes with all others', async () => {
  TestBed.configureTestingModule({
    providers: [{ provide: NavigationService, useValue: {} }, provideTranslateService()],
  });
  const alerts = TestBed.inject(AlertService);
  const fixture = TestBed.createComponent(Host);
  // Lists the titles in page order after rendering has settled; a closed banner has no title and
  // gives null.
  const shown = async () => {
    await fixture.whenStable();
    const banners = [...(fixture.nativeElement as HTMLElement).querySelectorAll('pm-alert-info')];
    return banners.map((banner) => banner.querySelector('.title')?.textContent ?? null);
  };
  // Both banners have to exist before the first alert is sent.
  await shown();

  alerts.showAlertsInfo({ id: 'filter', title: 'a' });
  expect(await shown()).toEqual([null, 'a']);
  alerts.showAlertsInfo({ title: 'b' });
  alerts.showAlerts({ title: 'of another kind' });
  // The alert of the other kind has replaced neither title.
  expect(await shown()).toEqual(['b', 'a']);
  alerts.closeAlertsInfo();
  expect(await shown()).toEqual([null, null]);

  alerts.showAlertsInfo({ id: 'filter', title: 'c' });
  fixture.componentInstance.isFilterOpen.set(false);
  // Without this wait both changes would fall into one rendering and the old banner would survive.
  await shown();
  fixture.componentInstance.isFilterOpen.set(true);
  // The new banner starts empty, although "c" was sent for its id earlier.
  expect(await shown()).toEqual([null, null]);
});
