/*
 * Keeps a thread of comments in a signal and adds to it from two sides: the typed text and a
 * chosen photo. Both go through `add`, which marks them as the user's own. Everything lives in the
 * component and is gone with it.
 */
import { Component, inject, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { CommentComponent } from '@/components/conversation/comment/comment.component';
import { ComposerComponent } from '@/components/conversation/composer/composer.component';
import { dayjs } from '@/util/dates/dates';
import { writeDateTime } from '@/util/dates/local-date-time';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { samplePhoto } from './sample-photos';

/**
 * A comment may have a text, an image or both; without `own` it is someone else's.
 */
interface Said {
  readonly text?: string;
  readonly image?: string;
  readonly own?: boolean;
}

/** A thread of comments that can be added to. */
@Component({
  selector: 'workbench-conversation',
  imports: [CommentComponent, ComposerComponent, IonIcon],
  templateUrl: './conversation.sample.html',
  styleUrl: './conversation.sample.scss',
})
export class ConversationSample {
  private readonly photos = inject(PhotoChoiceService);

  protected readonly face = samplePhoto('avatars/3');
  /**
   * Two hours before the component was created; it does not move on with the clock.
   */
  protected readonly date = writeDateTime(dayjs().subtract(2, 'hours'));
  protected readonly text = signal('');
  protected readonly thread = signal<readonly Said[]>([
    { text: 'O manequim da esquerda ficou sem o lenço. Podem refazer a vitrine & enviar outra foto?' },
    { text: 'Claro, já ajustamos.', image: samplePhoto('photos/window-2'), own: true },
  ]);

  protected send(): void {
    // The text must be read before the next line empties the field.
    this.add({ text: this.text() });
    this.text.set('');
  }

  protected async addPhoto(): Promise<void> {
    const image = await this.photos.choose({ unchanged: true, anyFormat: true });
    // Without a chosen photo the thread stays as it is.
    if (image) this.add({ image });
  }

  private add(said: Said): void {
    // A new array, since a signal compares by identity and would not notice a push into the old
    // one. `own` comes last and so wins over whatever `said` holds.
    this.thread.update((thread) => [...thread, { ...said, own: true }]);
  }
}
