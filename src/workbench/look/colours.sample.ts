import { Component } from '@angular/core';
import { TONES } from '@/theme/tone';

/** Each meaning as a fill, as text on its soft ground, and as a ground under white text. */
@Component({
  selector: 'workbench-colours',
  template: `
    @for (tone of tones; track tone) {
      <div [attr.data-tone]="tone">
        <span class="fill"></span>
        <span class="soft">{{ tone }}</span>
        <span class="text">{{ tone }}</span>
      </div>
    }
  `,
  styleUrl: './colours.sample.scss',
})
export class ColoursSample {
  protected readonly tones = TONES;
}
