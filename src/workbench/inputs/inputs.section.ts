/*
 * Holds the values behind the sample fields, a click counter, tiles to drag and a piece of markup.
 * The fields are bound to a signal form, which writes what is typed back into `record`, so that
 * signal is where the values live.
 */
import { Component, signal } from '@angular/core';
import { form, FormField } from '@angular/forms/signals';
import { IonContent } from '@ionic/angular/ion-content';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { CurrencyMaskDirective } from '@/directives/currency-mask.directive';
import { DebounceClickDirective } from '@/directives/debounce-click.directive';
import { DragSscroll } from '@/directives/drag-scroll.directive';
import { HideHeaderDirective } from '@/directives/hide-header.directive';
import { PercentageMaskDirective } from '@/directives/percentage-mask.directive';
import { PhoneMaskDirective } from '@/directives/phone-mask.directive';
import { TextAreaAutoSizeDirective } from '@/directives/text-area-auto-size.directive';

/** Fields that help with typing, and what else answers to a hand. */
@Component({
  selector: 'workbench-inputs',
  imports: [
    CurrencyMaskDirective,
    DebounceClickDirective,
    DragSscroll,
    FormField,
    HideHeaderDirective,
    IonContent,
    PercentageMaskDirective,
    PhoneMaskDirective,
    TextAreaAutoSizeDirective,
    TitleBarComponent,
  ],
  templateUrl: './inputs.section.html',
  styleUrl: './inputs.section.scss',
})
export class InputsSection {
  /**
   * The discount is text with its sign and percent mark, while the price is a number. The cast
   * lets the price become null as well, which `12.5` alone would not allow.
   */
  private readonly record = signal({ phone: '', discount: '-25%', price: 12.5 as number | null });
  /**
   * Takes its fields from the keys of `record`: a new field needs a starting value there.
   */
  protected readonly fields = form(this.record);
  protected readonly clicks = signal(0);
  /**
   * Numbers 1 to 30.
   */
  protected readonly tiles = Array.from({ length: 30 }, (_, index) => index + 1);
  protected readonly markup = signal('');

  protected showMarkup(): void {
    // Carries an inline colour and a click handler besides plain tags, so the result shows which
    // of them survive where the markup is rendered.
    this.markup.set('<p style="color: rgb(198, 35, 35)" onclick="alert(1)">Promoção de <b>verão</b></p>');
  }
}
