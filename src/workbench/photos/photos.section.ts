/*
 * Feeds a fixed set of images to the full screen viewer and shows what the photo and file choosers
 * return. The viewer and the stored file service are exposed to the template; the two choosers
 * stay private behind methods that write their results into signals. Each new choice replaces the
 * one before.
 */
import { Component, inject, signal } from '@angular/core';
import { FileChoiceService } from '@/util/file/file-choice.service';
import { StoredFileService } from '@/util/file/stored-file.service';
import { type PhotoChoice, PhotoChoiceService } from '@/util/photos/photo-choice.service';
import type { GalleryImage } from '@/util/photos/gallery-image';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { samplePhoto } from '../look/sample-photos';

/**
 * Ends with a space, so that repeated copies join as separate sentences.
 */
const CAPTION =
  'Monte a vitrine com três manequins em <b>alturas diferentes</b>. A peça principal fica no centro, de frente para a rua. ';

/** Shows pictures of the sample company full screen, and chooses photos and files to send. */
@Component({
  selector: 'workbench-photos',
  templateUrl: './photos.section.html',
  styleUrl: './photos.section.scss',
})
export class PhotosSection {
  protected readonly viewer = inject(PhotoswipeService);
  protected readonly storedFiles = inject(StoredFileService);
  private readonly photos = inject(PhotoChoiceService);
  private readonly files = inject(FileChoiceService);

  /**
   * The entries carry different optional fields: the second has a comment date and no title, the
   * last has its own size but no id, like or status.
   */
  protected readonly images: readonly GalleryImage[] = [
    {
      src: samplePhoto('photos/window-1'),
      title: CAPTION.repeat(3),
      id: 41,
      liked: signal(false),
      status: 'AP',
    },
    {
      src: samplePhoto('photos/mannequin-portrait'),
      id: 42,
      liked: signal(true),
      status: 'AA',
      lastCommentDate: '05/03/2024 - 14:07',
    },
    { src: samplePhoto('photos/table-1'), w: 500, h: 500, title: 'Mesa central' },
  ];

  protected readonly chosen = signal<readonly string[]>([]);
  protected readonly file = signal('');

  protected async chooseOne(choice: PhotoChoice): Promise<void> {
    const photo = await this.photos.choose(choice);
    // A choice that yields nothing empties the list, so the earlier photo doesn't linger.
    this.chosen.set(photo ? [photo] : []);
  }

  protected async chooseThree(): Promise<void> {
    this.chosen.set(await this.photos.chooseSeveral({ most: 3 }));
  }

  protected async chooseSpreadsheet(): Promise<void> {
    const file = await this.files.chooser({ types: ['.xls', '.xlsx'] });
    // Shows only the last eight characters of the data, which is enough to compare the end of the
    // file without printing all of it.
    this.file.set(file ? `${file.fileName}, ${file.size} bytes, ${file.fileData.slice(-8)}` : '');
  }
}
