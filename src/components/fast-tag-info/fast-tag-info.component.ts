/*
 * Draws a text behind an optional icon, with the colour applied as a class on the host.
 */
import { Component, input } from '@angular/core';
import type { TagInfoIconEnum } from '@/Enums/tag-info-icon.enum';
import { CalendarIcon } from '@/icons/icons/calendar.icon';
import { FileIcon } from '@/icons/icons/file.icon';
import { WatchIcon } from '@/icons/icons/watch.icon';

export type TagColor = 'default' | 'red' | 'green';

/** A short piece of information with its icon. */
@Component({
  selector: 'fast-tag-info',
  imports: [CalendarIcon, FileIcon, WatchIcon],
  template: `
    @switch (iconType()) {
      @case ('time') {
        <icon-watch aria-hidden="true" />
      }
      @case ('calendar') {
        <icon-calendar aria-hidden="true" />
      }
      @case ('file') {
        <icon-file aria-hidden="true" />
      }
    }
    {{ text() }}
  `,
  styleUrl: './fast-tag-info.component.scss',
  host: { '[class]': 'color()' },
})
export class FastTagInfoComponent {
  /**
   * Without a type, or with one the template has no case for, no icon is drawn and the text stands
   * alone.
   */
  readonly iconType = input<TagInfoIconEnum>();
  readonly text = input<string>();
  /**
   * The value itself becomes the class name, so a new colour needs a rule of that name in the
   * stylesheet.
   */
  readonly color = input<TagColor>('default');
}
