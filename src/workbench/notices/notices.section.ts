import { Component, inject } from '@angular/core';
import { Answers } from './answers';
import { Banners } from './banners';
import { AlertDialogs } from './alert-dialogs';
import { Notices } from './notices';
import { SmallDialogs } from './small-dialogs';

/** Every way of telling or asking the user something, and what came of it. */
@Component({
  selector: 'workbench-telling',
  imports: [AlertDialogs, Banners, Notices, SmallDialogs],
  template: `
    <workbench-notices />
    <workbench-alert-dialogs />
    <workbench-small-dialogs />
    <workbench-banners />
    <h2>Answers</h2>
    <output>{{ answers.log().join(', ') }}</output>
  `,
})
export class NoticesSection {
  protected readonly answers = inject(Answers);
}
