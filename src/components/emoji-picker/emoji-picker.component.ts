import { Component, computed, inject, model, resource, signal } from '@angular/core';
import { type FormValueControl } from '@angular/forms/signals';
import { EmojiPickerService } from '@/util/emoji/emoji-picker.service';
import { PlatformService } from '@/util/platform/platform.service';

/** Adds emoji to the end of a text: `<emoji-picker [(value)]="comment" />`, or a `[formField]`. */
@Component({
  selector: 'emoji-picker',
  templateUrl: './emoji-picker.component.html',
  styleUrl: './emoji-picker.component.scss',
  host: { '[class.web]': 'isWeb' },
})
export class EmojiPickerComponent implements FormValueControl<string> {
  readonly value = model('');

  private readonly emojis = inject(EmojiPickerService);
  protected readonly isWeb = inject(PlatformService).isWeb;
  private readonly loaded = resource({ loader: () => this.emojis.getEmojiGroups() });
  protected readonly groups = computed(() => (this.loaded.hasValue() ? this.loaded.value() : []));
  /** On a phone the first group stands once more behind the last, which so leads on to the first. */
  protected readonly slides = computed(() =>
    this.isWeb ? this.groups() : [...this.groups(), ...this.groups().slice(0, 1)],
  );
  protected readonly slide = signal(0);

  protected add(emoji: string): void {
    this.value.update((text) => text + emoji);
  }

  protected follow(strip: HTMLElement): void {
    const slide = strip.scrollLeft / strip.clientWidth;
    const count = this.groups().length;
    this.slide.set(Math.round(slide) % count);
    if (slide > count - 0.01) strip.scrollLeft = 0;
  }
}
