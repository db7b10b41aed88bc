import { Component, type ElementRef, input, viewChild, ViewEncapsulation } from '@angular/core';
import Cropper from 'cropperjs';
import { Lifetime } from '@/util/lifetime/lifetime';

/** Beyond this many pixels a side, as around a picture that is zoomed far out, a browser's canvas comes out empty. */
const LONGEST_SIDE = 4096;

/** A photo under a crop box. The cropper makes its own elements, which encapsulated styles would not reach. */
@Component({
  selector: 'crop-stage',
  template: '<img #picture alt="" [src]="photo()" />',
  styleUrl: './crop-stage.scss',
  encapsulation: ViewEncapsulation.None,
  host: { '(touchstart)': 'cropperTouchStart($event)' },
})
export class CropStage {
  readonly photo = input.required<string>();
  readonly aspectRatio = input<number>();

  private readonly lifetime = new Lifetime();
  private readonly picture = viewChild.required<ElementRef<HTMLImageElement>>('picture');
  /** From the moment it shows the picture. */
  private cropper?: Cropper;

  /** The cropper measures the stage, so that must have its size. */
  start(): void {
    this.lifetime.hold(() => {
      const cropper: Cropper = new Cropper(this.picture().nativeElement, {
        viewMode: 0,
        dragMode: 'move',
        toggleDragModeOnDblclick: false,
        aspectRatio: this.aspectRatio() || NaN,
        cropBoxResizable: !this.aspectRatio(),
        background: false,
        // The browser has turned the photo upright already.
        checkOrientation: false,
        ready: () => (this.cropper = cropper),
      });
      return () => cropper.destroy();
    });
  }

  zoom(step: number): void {
    this.cropper?.zoom(step);
  }

  rotate(degrees: number): void {
    this.cropper?.rotate(degrees);
  }

  /** What is in the box as a JPEG data URL, white where the photo is not; nothing before the photo is shown. */
  framedPart(): string | undefined {
    return this.cropper
      ?.getCroppedCanvas({
        fillColor: '#fff',
        maxWidth: LONGEST_SIDE,
        maxHeight: LONGEST_SIDE,
        rounded: true,
      })
      .toDataURL('image/jpeg', 1);
  }

  /** A touch moves the picture, never the dialog or the page behind it. */
  protected cropperTouchStart(touch: Event): void {
    touch.stopPropagation();
    touch.preventDefault();
  }
}
