/*
 * Feeds the shared components with sample records and keeps the little state that they change:
 * whether the editor is open, its markup, and the last time picked. Cards and attachments are
 * constants of the instance, the audio among them being computed on the spot. The time picker is
 * the one thing here that is called as a service, and its answer ends up in `heard`.
 */
import { Component, inject, signal } from '@angular/core';
import { AccordionComponent } from '@/components/accordion/accordion.component';
import { CardAttachedComponent } from '@/components/announcements/card-attached/card-attached.component';
import { CardComponent } from '@/components/card/card.component';
import { CardListingComponent, type ListingCardData } from '@/components/card-listing/card-listing.component';
import { ClueBoxModalComponent } from '@/components/clue-box-modal/clue-box-modal.component';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CustomHeaderComponent } from '@/components/custom-header/custom-header.component';
import { TextEditorComponent } from '@/components/text-editor/text-editor.component';
import type { AnnouncementAttachment } from '@/interfaces/announcements/announcement-attachment';
import { TimepickerService } from '@/util/calendar/timepicker.service';
import { PlatformService } from '@/util/platform/platform.service';

/** A short tone: the audio of an attachment, as a WAV file. */
function tone(seconds: number): string {
  // Samples per second. With one byte for each sample, three seconds make 24000 bytes.
  const rate = 8000;
  // Eight-bit WAV samples are unsigned and silent at 128, so the wave swings between 68 and 188
  // and stays within a byte. One cycle takes 2π · 3, about 19 samples, which at 8000 a second is a
  // tone of roughly 424 Hz.
  const samples = Array.from({ length: rate * seconds }, (_, index) => 128 + 60 * Math.sin(index / 3));
  // Eleven words of 32 bits make the 44 bytes that stand before the samples. The size in the
  // second word counts what follows it: 36 more bytes of header and the samples, 24036 for three
  // seconds. The rate stands there twice because at one byte a sample the bytes per second equal
  // the samples per second.
  const head = new Uint32Array([
    ...[0x46464952, 36 + samples.length, 0x45564157, 0x20746d66, 16, 0x10001],
    ...[rate, rate, 0x80001, 0x61746164, samples.length],
  ]);
  // `Uint8Array` cuts the fractions off the sine values. The URL works in this document only and
  // holds the blob until it is revoked or the document goes.
  return URL.createObjectURL(new Blob([head, new Uint8Array(samples)], { type: 'audio/wav' }));
}

/** The shared components that pages place, in the layout of the platform. */
@Component({
  selector: 'workbench-components',
  imports: [
    AccordionComponent,
    CardAttachedComponent,
    CardComponent,
    CardListingComponent,
    ClueBoxModalComponent,
    CommonEmptyListingComponent,
    CustomHeaderComponent,
    TextEditorComponent,
  ],
  templateUrl: './components.section.html',
  styleUrl: './components.section.scss',
})
export class ComponentsSection {
  private readonly timepicker = inject(TimepickerService);
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly isEditing = signal(false);
  protected readonly markup = signal(
    '<p>Olá, <strong>equipe</strong>! Leiam o <span style="color: rgb(198, 35, 35);">prazo</span>.</p><ul><li>Vitrine</li><li>Caixa</li></ul>',
  );
  protected readonly heard = signal('');
  /**
   * `as const` keeps the literal names as types, where a plain array would widen them to `string`.
   */
  protected readonly colors = ['grey', 'green', 'red', 'yellow', 'light-blue', 'blue'] as const;
  /**
   * The first card has a picture, a description and media, the second goes without them and has a
   * footer button and a text colour for its status instead.
   */
  protected readonly cards: readonly ListingCardData[] = [
    {
      title: 'Horário especial de fim de ano em todas as lojas da rede',
      description: 'Leia com atenção e compartilhe com todos da loja na reunião de abertura.',
      image: 'assets/imgs/logo-with-background.svg',
      hasVideo: true,
      showBadge: true,
      status: { name: 'Não aberto', color: '#c62323' },
      showMoreOptions: true,
      tagsInfo: [
        { icon: 'time', text: 'Faltam 2 dias', color: 'red' },
        { icon: 'file', text: 'Leitura de 3 min' },
      ],
      user: { userName: 'Mariana de Albuquerque Figueiredo', roleParentDesc: 'Comercial' },
      medias: [{ type: 'attach' }, { type: 'video', color: 'yellow' }, { type: 'audio', color: 'green' }],
    },
    {
      title: 'Novo uniforme',
      showBadge: true,
      status: { name: 'Publicado', color: '#ffce22', colorText: '#263238' },
      showMoreOptions: true,
      tagsInfo: [{ icon: 'calendar', text: '12/01 a 30/01' }],
      user: { userName: 'Rui Prado', location: 'Curitiba' },
      buttonFooter: { type: 'chart', title: 'Resultados' },
    },
  ];

  /**
   * The file has a size but no `resource`, the audio has its own from `tone(3)`. Its progress fits
   * that length: 2 of 3 seconds are about 66 percent.
   */
  protected readonly attachments: readonly AnnouncementAttachment[] = [
    { id: 1, attachment_id: 1, type: 'file', resource_display: 'Comunicado.v2.PDF', resource_size: 2.5 },
    {
      id: 2,
      attachment_id: 2,
      type: 'audio',
      resource: tone(3),
      resource_display: 'Recado da diretoria para todas as lojas.wav',
      metric: { visualized: true, progress: '66', time_progress: '00:00:02' },
    },
  ];

  protected async askTime(): Promise<void> {
    // `heard` changes once the picker has resolved; if it rejects, the text before stays.
    const time = await this.timepicker.show('Escolha a hora de início:', '09:05', true, '14:20', '17:30');
    this.heard.set(`time ${time}`);
  }
}
