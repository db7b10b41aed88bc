import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { PressHoldDirective } from '@/directives/press-hold.directive';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { TimeFormatPipe } from '@/pipes/time-format.pipe';
import { ShareService, type ShareTexts } from '@/util/file/share.service';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { BubbleComponent } from '../bubble/bubble.component';
import { MessageRowComponent } from '../message-row/message-row.component';

/**
 * One comment of a thread, with all that can be done to it: its text is held to be copied or shared, its photo opened
 * or shared. What it holds (the mark of an evaluation) stands above the text.
 */
@Component({
  selector: 'pm-comment',
  imports: [
    BubbleComponent,
    IonIcon,
    MessageRowComponent,
    NormalizeNamePipe,
    PhotoTileComponent,
    PressHoldDirective,
    TimeFormatPipe,
    TranslatePipe,
  ],
  templateUrl: './comment.component.html',
  styleUrl: './comment.component.scss',
})
export class CommentComponent {
  readonly author = input.required<string>();
  readonly avatar = input<string | null>();
  /** The server's date and time. */
  readonly date = input.required<string>();
  readonly own = input(false, { transform: booleanAttribute });
  readonly text = input<string | null>();
  /** The text is markup. */
  readonly markup = input(false, { transform: booleanAttribute });
  readonly media = input<{ readonly id: number | string | null; readonly image: string | null } | null>();
  /** Of the comment's age, where that is not told in the user's language. */
  readonly locale = input<string>();
  readonly shareTexts = input<ShareTexts>();

  private readonly translate = inject(TranslateService);
  protected readonly sharing = inject(ShareService);
  protected readonly viewer = inject(PhotoswipeService);
  protected readonly language = computed(() => this.locale() ?? this.translate.currentLang() ?? undefined);
}
