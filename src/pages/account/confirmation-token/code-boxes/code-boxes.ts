import { Component, type ElementRef, model, viewChildren } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

export const EMPTY_CODE: readonly string[] = ['', '', '', ''];

/** A code of four digits, one in each box. Typing leads from box to box; a pasted code fills them all. */
@Component({
  selector: 'code-boxes',
  imports: [TranslatePipe],
  templateUrl: './code-boxes.html',
  styleUrl: './code-boxes.scss',
})
export class CodeBoxes {
  /** One text for each box, empty or a digit. */
  readonly digits = model(EMPTY_CODE);

  private readonly boxes = viewChildren<ElementRef<HTMLInputElement>>('box');
  /** What the focused box held: it is emptied to be typed over, and gets its digit back when nothing was typed. */
  private kept = '';

  /** Also forgets the digit that a focused box would get back. */
  empty(): void {
    this.kept = '';
    this.boxes().forEach((_, position) => this.write(position, ''));
  }

  focus(): void {
    this.boxes()[0].nativeElement.focus();
  }

  protected next(position: number, box: HTMLInputElement): void {
    const typed = box.value.replace(/\D/g, '');
    if (typed.length > 1) {
      this.kept = '';
      this.digits.set(EMPTY_CODE.map((_, index) => typed[index] ?? ''));
      box.blur();
    } else {
      this.write(position, typed);
      if (typed) this.leave(position, box);
    }
  }

  protected clear(position: number): void {
    this.kept = this.digits()[position];
    this.write(position, '');
  }

  protected restore(position: number): void {
    if (!this.digits()[position]) this.write(position, this.kept);
  }

  private leave(position: number, box: HTMLInputElement): void {
    const following = this.boxes().at(position + 1);
    if (following) following.nativeElement.focus();
    else box.blur();
  }

  /** Into the box too: the next digit may be typed before the template follows. */
  private write(position: number, digit: string): void {
    this.boxes()[position].nativeElement.value = digit;
    this.digits.update((digits) => digits.with(position, digit));
  }
}
