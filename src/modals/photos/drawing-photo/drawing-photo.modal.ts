/*
 * Runs one drawing session on the surface of DrawingService: once the dialog has entered, the
 * surface is created, the photo is laid on it, and the tools add marks until the user finishes or
 * cancels. The service draws, while this class keeps the marked tool, whether the photo has come,
 * and a count of edits that decides if finishing exports the surface or hands back the photo as it
 * came. Cropping and finishing export through one shared action. Steps that wait ask the lifetime
 * whether the dialog is still there before they go on.
 */
import { Component, computed, type ElementRef, inject, input, signal, viewChild } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { DrawingResult } from '@/interfaces/photos/photo-results';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { DrawingService } from '@/util/photos/drawing/drawing.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { PlatformService } from '@/util/platform/platform.service';

type Tool = 'move' | 'color' | 'width' | 'brush' | 'text' | 'arrow' | 'circle' | 'square';

/** An iPhone may leave a new canvas blank until it is drawn again (milliseconds). */
const IOS_REDRAW = 500;

/** Marks up a photo, or takes a signature. Openers pass `backdropDismiss: false`. */
@Component({
  selector: 'modal-drawing-photo',
  imports: [DialogFrame, IonIcon, TranslatePipe],
  templateUrl: './drawing-photo.modal.html',
  styleUrl: './drawing-photo.modal.scss',
})
export class DrawingPhotoModal {
  /** A data URL. */
  readonly photo = input.required<string>();
  /** The size of the result in pixels, where it is not the photo's own. */
  readonly width = input<number>();
  readonly height = input<number>();
  /** Only strokes, of which there must be one. */
  readonly signatureMode = input(false);

  readonly dialog = inject<DialogRef<DrawingResult>>(DialogRef);
  protected readonly drawing = inject(DrawingService);
  protected readonly platform = inject(PlatformService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly photos = inject(PhotoChoiceService);
  private readonly translate = inject(TranslateService);
  private readonly lifetime = new Lifetime();
  private readonly exporting = new Action();

  private readonly stage = viewChild.required<ElementRef<HTMLElement>>('stage');
  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');

  protected readonly photoState = signal<'coming' | 'shown' | 'missing'>('coming');
  /**
   * Locked while the photo is coming and also when it could not be shown.
   */
  protected readonly isLocked = computed(() => this.photoState() !== 'shown');
  /** Only marks a button: the surface knows whether free drawing is on. */
  protected readonly tool = signal<Tool | null>(null);
  /**
   * Strokes, shapes, texts, added pictures and crops raise it, undo lowers it. At zero, with no
   * crop made, finish returns the input photo instead of an export.
   */
  protected readonly editions = signal(0);
  /** No undo takes a crop back. */
  private isCropped = false;

  /** Only now has the stage its size. */
  async ionViewDidEnter(): Promise<void> {
    // A dialog that has already closed gets no surface.
    if (this.lifetime.hasEnded) return;
    this.createSurface();
    const isShown = await this.drawing.addBackgroundImage(this.photo(), {
      width: this.width(),
      height: this.height(),
    });
    this.photoState.set(isShown ? 'shown' : 'missing');
  }

  protected cancel(): void {
    void this.dialog.close();
  }

  /**
   * An untouched photo goes back as the very data URL that came in, so it is not encoded a second
   * time. Without a picture to return, the dialog stays open.
   */
  protected finish(): void {
    void this.exporting.run(async () => {
      const drawing = this.editions() || this.isCropped ? await this.export() : this.photo();
      if (drawing) await this.dialog.close({ drawing, isDrawing: true });
    });
  }

  protected contrast(): void {
    this.drawing.toggleTextBakground();
  }

  protected move(): void {
    this.tool.set('move');
    this.drawing.activeMove();
  }

  /**
   * The export with all its marks goes to the crop dialog, and what comes back becomes the new
   * background. A cancelled crop, or a result that cannot be laid down, stops before the marks are
   * removed, so the surface keeps them.
   */
  protected crop(): void {
    void this.exporting.run(async () => {
      const photo = await this.export();
      const result = photo ? await this.navigation.openDialog('CropPhotoModal', { photo }) : undefined;
      if (!result?.cropped || !(await this.drawing.addBackgroundImage(result.croppedImage))) return;
      // The marks are part of the cropped picture.
      this.drawing.removeMarks();
      // Set apart from the count because undo can bring that back to zero: one crop makes it 1,
      // one undo makes it 0, and finish must still export the cropped picture instead of returning
      // the original.
      this.isCropped = true;
      this.countEdition();
    });
  }

  protected undo(): void {
    this.drawing.undo();
    // Undo may be pressed with nothing left to count. Without the floor the count would fall to
    // -1, the next stroke would raise it to 0, and finish would return the photo without that
    // stroke.
    this.editions.update((count) => Math.max(0, count - 1));
  }

  protected openColorsPopover(press: Event): void {
    this.tool.set('color');
    void this.navigation.openPopover('ColorsPopover', press);
  }

  protected openWidthsPopover(press: Event): void {
    this.tool.set('width');
    void this.navigation.openPopover('WidthPopover', press);
  }

  protected brush(): void {
    this.tool.set('brush');
    this.drawing.enableDrawing();
  }

  protected async addText(): Promise<void> {
    const answer = await this.notice.ask({
      title: this.translate.instant('common.add_text'),
      icon: null,
      inputs: [{ name: 'text', placeholder: this.translate.instant('common.insert_text_here') }],
      buttons: [
        { text: this.translate.instant('common.cancel'), role: 'cancel' },
        { text: 'OK', value: 'add', handler: ({ text }) => text !== '' },
      ],
    });
    // A dismissed question, a cancel and an empty text all end here, before a mark is added or the
    // tool changes.
    if (answer?.button.value !== 'add' || !answer.data['text']) return;
    this.drawing.addText(answer.data['text']);
    this.added('text');
  }

  protected addArrow(): void {
    this.drawing.addArrow();
    this.added('arrow');
  }

  protected addCircle(): void {
    this.drawing.addCircle();
    this.added('circle');
  }

  protected addSquare(): void {
    this.drawing.addSquare();
    this.added('square');
  }

  protected async addImage(): Promise<void> {
    const picture = await this.photos.choose({ anyFormat: true });
    // The user may take long to choose, so the lifetime is asked after the choice and before the
    // surface is touched. The edit counts only if the picture was really added.
    if (picture && !this.lifetime.hasEnded && (await this.drawing.addImage(picture))) this.countEdition();
  }

  /**
   * The order matters: the canvas that the listener is attached to is read from the service after
   * create has been called, and the later redraw and resizing work on that same surface. The
   * signature mode is read once, for the options of the surface, and again at each stroke.
   */
  private createSurface(): void {
    const stage = this.stage().nativeElement;
    const room = () => ({ width: stage.clientWidth, height: stage.clientHeight });
    const options = { signatureMode: this.signatureMode() };
    this.lifetime.hold(() => this.drawing.create(this.canvas().nativeElement, room(), options));
    // The stroke is already drawn when this event comes, so an unwanted one is taken back through
    // the service. This class's own undo would also lower the count, which that stroke has not
    // raised.
    this.drawing.canvas.on('path:created', ({ path }) => {
      // A stroke beside the sheet would let a blank one pass for a signature.
      if (this.signatureMode() && !this.drawing.isOnPicture(path)) this.drawing.undo();
      else this.countEdition();
    });
    if (this.platform.isIos) this.lifetime.after(IOS_REDRAW, () => this.drawing.refresh());
    // A phone is turned, its keyboard comes, a window is resized.
    this.lifetime.observeSize(stage, (size) => this.drawing.resize(size));
  }

  /** Nothing when the dialog has closed before the notice was shown. */
  private export(): Promise<string | undefined> {
    return this.notice.whileBusy(() => (this.lifetime.hasEnded ? undefined : this.drawing.getAsImage()));
  }

  /**
   * The tool is marked after its shape or text has been added, so a cancelled text question leaves
   * the former tool marked.
   */
  private added(tool: Tool): void {
    this.tool.set(tool);
    this.countEdition();
  }

  private countEdition(): void {
    this.editions.update((count) => count + 1);
  }
}
