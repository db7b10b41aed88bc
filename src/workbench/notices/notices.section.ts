import { Component, inject } from '@angular/core';
import { Answers } from './answers';
import { Dialogs } from './dialogs';
import { Notices } from './notices';

/** Every way of telling or asking the user something, and what came of it. */
@Component({
  selector: 'workbench-telling',
  imports: [Dialogs, Notices],
  template: `
    <workbench-notices />
    <workbench-dialogs />
    <h2>Answers</h2>
    <output>{{ answers.log().join(', ') }}</output>
  `,
})
export class NoticesSection {
  protected readonly answers = inject(Answers);
}
