import { NgComponentOutlet } from '@angular/common';
import { Component, type Type } from '@angular/core';
import { CalendarSample } from './calendar.sample';
import { ConversationSample } from './conversation.sample';
import { ColoursSample } from './colours.sample';
import { DialogsSample } from './dialogs.sample';
import { ListStatesSample } from './list-states.sample';
import { RecipientsSample } from './recipients.sample';
import { TableSample } from './table.sample';
import { WizardSample } from './wizard.sample';
import { ControlsSample } from './controls.sample';
import { PageSample } from './page.sample';
import { FiguresSample } from './figures.sample';
import { PhotosSample } from './photos.sample';

/** One sample for each family of the look, under its heading. */
const SAMPLES: readonly (readonly [heading: string, sample: Type<unknown>])[] = [
  // Colours, pages and their controls
  ['Colours', ColoursSample],
  ['Page', PageSample],
  ['Controls', ControlsSample],

  // What opens above a page
  ['Dialogs', DialogsSample],

  // Lists and tables
  ['Table', TableSample],
  ['List states', ListStatesSample],
  ['Wizard', WizardSample],
  ['Recipients', RecipientsSample],

  // Figures, photos and people
  ['Figures', FiguresSample],
  ['Photos', PhotosSample],
  ['Conversation', ConversationSample],
  ['Calendar', CalendarSample],
];

/** What all screens are made of, side by side. */
@Component({
  selector: 'workbench-look',
  imports: [NgComponentOutlet],
  template: `
    @for (sample of samples; track sample) {
      <section [attr.aria-label]="sample[0]">
        <h2>{{ sample[0] }}</h2>
        <ng-container *ngComponentOutlet="sample[1]" />
      </section>
    }
  `,
  styles: 'section { max-width: 1120px; margin-bottom: var(--pm-space-7) }',
})
export class LookSection {
  protected readonly samples = SAMPLES;
}
