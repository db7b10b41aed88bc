/*
 * Passes two fixed tabs to `custom-tabs` and writes the id it reports back into `section`, so the
 * choice lives in that model alone.
 */
import { Component, model } from '@angular/core';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { StarUnfilledIcon } from '@/icons/icons/star-unfilled.icon';
import { CustomTab } from '@/interfaces/custom-tab';
import type { ManualSection } from '@/util/gallery/manual-gallery';

/** On a manual's page, the tabs of the manual itself and of its five-star gallery. */
@Component({
  selector: 'pm-gallery-switch',
  imports: [CustomTabComponent],
  template: `<custom-tabs
    [tabs]="tabs"
    [icons]="icons"
    [tabSelect]="section()"
    (onChange)="section.set($event)"
  />`,
})
export class GallerySwitchComponent {
  /**
   * A pressed tab is `set` here, which also updates a host that binds it two-way.
   */
  readonly section = model.required<ManualSection>();

  protected readonly tabs = [
    new CustomTab<ManualSection>('manual', 'Manual'),
    new CustomTab<ManualSection>('gallery', '5'),
  ];
  /**
   * The key matches the second tab's id; 'manual' has no entry.
   */
  protected readonly icons = { gallery: StarUnfilledIcon };
}
