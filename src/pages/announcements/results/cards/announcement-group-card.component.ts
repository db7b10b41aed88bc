/*
 * Fits a group's data to the row or card that GroupedCard lays out, with the group's title as the
 * name and no profile.
 */
import { NgTemplateOutlet, TitleCasePipe } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InfoProfileComponent } from '@/components/info-profile/info-profile.component';
import { CountedPipe } from '@/pipes/counted.pipe';
import type { GroupCardData } from './card-data';
import { GroupedCard } from './grouped-card';
import { ReadIndicator } from './read-indicator';

/** How far the stores of one group are. */
@Component({
  selector: 'pm-announcement-group-card, tr[pm-announcement-group-card]',
  imports: [CountedPipe, InfoProfileComponent, NgTemplateOutlet, ReadIndicator, TitleCasePipe, TranslatePipe],
  templateUrl: './grouped-card.html',
  styleUrls: ['./card.scss', './grouped-card.scss'],
})
export class AnnouncementGroupCardComponent extends GroupedCard {
  readonly group = input.required<GroupCardData>();

  /**
   * The base class reads this inside a computed, which runs after construction; that is why a
   * field set by the subclass is there in time.
   */
  protected readonly figures = this.group;
  protected readonly name = computed(() => this.group().title);
}
