import { Component, inject, resource, signal } from '@angular/core';
import { CONFIG } from '@/config/config';
import { asDataUrl } from '@/util/file/data-url';
import type { GalleryImage } from '@/util/photos/gallery-image';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { CameraService } from '@/util/photos/camera.service';
import { PhotoLibraryService } from '@/util/photos/photo-library.service';
import { PNGConverterService } from '@/util/photos/png-converter.service';

const CAPTION =
  'Monte a vitrine com três manequins em <b>alturas diferentes</b>. A peça principal fica no centro, de frente para a rua. ';

/** Shows pictures of the sample company full screen, and makes a photo ready to be sent. */
@Component({
  selector: 'workbench-photos',
  templateUrl: './photos.section.html',
  styleUrl: './photos.section.scss',
})
export class PhotosSection {
  protected readonly viewer = inject(PhotoswipeService);
  private readonly camera = inject(CameraService);
  private readonly photoLibrary = inject(PhotoLibraryService);
  private readonly converter = inject(PNGConverterService);

  protected readonly images: readonly GalleryImage[] = [
    { src: stored('window-1'), title: CAPTION.repeat(3), id: 41, liked: signal(false), status: 'AP' },
    {
      src: stored('mannequin-portrait'),
      id: 42,
      liked: signal(true),
      status: 'AA',
      lastCommentDate: '05/03/2024 - 14:07',
    },
    { src: stored('table-1'), w: 500, h: 500, title: 'Mesa central' },
  ];

  private readonly source = signal<(() => Promise<string>) | undefined>(undefined);
  protected readonly ready = resource({
    params: () => this.source(),
    loader: ({ params }) => params(),
  });

  protected reduce(files: FileList | null): void {
    const [file] = files ?? [];
    if (file) this.source.set(async () => this.photoLibrary.reduceQuality(await asDataUrl(file)));
  }

  protected convert(files: FileList | null): void {
    const [file] = files ?? [];
    if (file) this.source.set(async () => this.converter.convert(await asDataUrl(file)));
  }

  protected take(): void {
    this.source.set(() => this.camera.openCamera());
  }

  protected choose(): void {
    this.source.set(() => this.camera.openGallery());
  }
}

function stored(name: string): string {
  return `${CONFIG.API.CDN}/photos/${name}.jpg`;
}
