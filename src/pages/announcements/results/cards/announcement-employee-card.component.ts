/*
 * Fits a person's data to the row or card that GroupedCard lays out, using the same template as
 * the group card.
 */
import { NgTemplateOutlet, TitleCasePipe } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InfoProfileComponent } from '@/components/info-profile/info-profile.component';
import { CountedPipe } from '@/pipes/counted.pipe';
import { type EmployeeCardData, profileOf } from './card-data';
import { GroupedCard } from './grouped-card';
import { ReadIndicator } from './read-indicator';

/** How far the stores of one commercial user or supervisor are. */
@Component({
  selector: 'pm-announcement-employee-card, tr[pm-announcement-employee-card]',
  imports: [CountedPipe, InfoProfileComponent, NgTemplateOutlet, ReadIndicator, TitleCasePipe, TranslatePipe],
  templateUrl: './grouped-card.html',
  styleUrls: ['./card.scss', './grouped-card.scss'],
})
export class AnnouncementEmployeeCardComponent extends GroupedCard {
  readonly employee = input.required<EmployeeCardData>();

  /**
   * EmployeeCardData extends ReadingFigures, so the input itself serves as the figures from which
   * the base class makes its counts.
   */
  protected readonly figures = this.employee;
  protected readonly name = computed(() => this.employee().name);
  /**
   * Replaces the null of the base class, so that the template has a profile to show; the name is
   * still needed by the contract.
   */
  protected override readonly profile = computed(() => profileOf(this.employee()));
}
