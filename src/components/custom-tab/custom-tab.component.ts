import { NgComponentOutlet, TitleCasePipe } from '@angular/common';
import {
  booleanAttribute,
  Component,
  computed,
  inject,
  input,
  linkedSignal,
  output,
  type Type,
} from '@angular/core';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { CustomTab } from '@/interfaces/custom-tab';
import type { Tone } from '@/theme/tone';
import { PlatformService } from '@/util/platform/platform.service';

export interface TabNote {
  readonly text: string;
  readonly tone: Tone;
}

/** A strip of tabs, each with the number of what it holds. */
@Component({
  selector: 'custom-tabs',
  imports: [IonSegment, IonSegmentButton, NgComponentOutlet, PMIcon, TitleCasePipe, TranslatePipe],
  template: `
    <ion-segment mode="md" scrollable [value]="selected()" (ionChange)="select($event.detail.value)">
      @for (tab of tabs(); track tab.value) {
        <ion-segment-button [value]="tab.value">
          <span>
            @if (drawings()?.[tab.value]; as drawing) {
              <pm-icon class="icon" aria-hidden="true" [src]="drawing" />
            }
            @let icon = icons()?.[tab.value];
            <span [class.pm-unseen]="icon && hidesIconTitles()">
              @if (untranslated()) {
                {{ tab.title }}
              } @else {
                {{ asWritten() ? (tab.title | translate) : (tab.title | translate | titlecase) }}
              }
            </span>
            @if (icon) {
              <span class="icon"><ng-container *ngComponentOutlet="icon" /></span>&ngsp;
            }
            @if (tab.quantity) {
              <strong>{{ tab.quantity }}</strong>
            }
            @if (notes()?.[tab.value]; as note) {
              <small [attr.data-tone]="note.tone">{{ note.text }}</small>
            }
          </span>
        </ion-segment-button>
      }
    </ion-segment>
  `,
  styleUrl: './custom-tab.component.scss',
  host: { '[class.web]': 'isWeb()' },
})
export class CustomTabComponent<Value extends string = string> {
  readonly tabs = input<readonly CustomTab<Value>[]>([]);
  /** The value of the selected tab, at first the first one. */
  readonly tabSelect = input<Value>();
  /** By the value of the tab after whose title each stands. */
  readonly icons = input<Partial<Record<Value, Type<unknown>>>>();
  /** Names of drawings, by the value of the tab before whose title each stands. */
  readonly drawings = input<Partial<Record<Value, string>>>();
  /** A tab with an icon has its title for screen readers only. */
  readonly hidesIconTitles = input(false, { transform: booleanAttribute });
  /** By the value of the tab under whose title each stands. */
  readonly notes = input<Partial<Record<Value, TabNote>>>();
  /** The titles are names that somebody has written, not keys. */
  readonly untranslated = input(false, { transform: booleanAttribute });
  /** The titles keep their capitals, as an abbreviation must. */
  readonly asWritten = input(false, { transform: booleanAttribute });
  readonly isWeb = input(inject(PlatformService).isWeb);
  readonly onChange = output<Value>();

  private readonly chosen = linkedSignal(() => this.tabSelect());
  protected readonly selected = computed(() => this.chosen() ?? this.tabs()[0]?.value);

  protected select(value: unknown): void {
    const tab = this.tabs().find((tab) => tab.value === value);
    if (!tab) return;
    this.chosen.set(tab.value);
    this.onChange.emit(tab.value);
  }
}
