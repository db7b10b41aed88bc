import { booleanAttribute, Component, input } from '@angular/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';

/** One entry of a conversation: who and when, above its `pm-bubble`s. The user's own stands at the right. */
@Component({
  selector: 'pm-message-row',
  imports: [AvatarComponent],
  template: `
    <pm-avatar [src]="avatar()" />
    <div class="message">
      <p>
        <b>{{ name() }}</b>&ngsp;<span>{{ time() }}</span>
      </p>
      <ng-content />
    </div>
  `,
  styleUrl: './message-row.component.scss',
  host: { '[class.own]': 'own()' },
})
export class MessageRowComponent {
  readonly name = input('');
  readonly avatar = input<string | null>();
  readonly time = input('');
  readonly own = input(false, { transform: booleanAttribute });
}
