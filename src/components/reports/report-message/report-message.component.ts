import { Component, input } from '@angular/core';

/** What becomes of a photo report, under a picture, in the middle of its page. */
@Component({
  selector: 'pm-report-message',
  template: `
    <h2>{{ heading() }}</h2>
    <div class="picture">
      <ng-content select="[picture]"><img [src]="picture()" alt="" /></ng-content>
    </div>
    <ng-content />
  `,
  styleUrl: './report-message.component.scss',
  host: { class: 'pm-column pm-stack' },
})
export class ReportMessageComponent {
  readonly heading = input.required<string>();
  readonly picture = input<string>();
}
