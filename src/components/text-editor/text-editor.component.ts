import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  type ElementRef,
  inject,
  input,
  model,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { AlertController } from '@ionic/angular';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { Editor } from '@tiptap/core';
import type { EditorState } from '@tiptap/pm/state';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { safeAddress } from '@/util/markup/safe-address';
import { contentOf, RICH_TEXT } from './rich-text';
import { type Tool, TOOLS } from './tools';

/** A page has this long (milliseconds) to bring its text, which is read once. */
const START_DELAY = 100;

/** Edits a text with formatting. */
@Component({
  selector: 'pm-text-editor',
  imports: [PMIcon, TranslatePipe],
  templateUrl: './text-editor.component.html',
  styleUrl: './text-editor.component.scss',
  // The text is written by the editor, past the template.
  encapsulation: ViewEncapsulation.None,
})
export class TextEditorComponent {
  /** Markup. Changes that come from outside after the start do not reach the editor. */
  readonly dataModel = model('');
  /** What the text is, for a screen reader. */
  readonly label = input<string>();

  private readonly alerts = inject(AlertController);
  private readonly translate = inject(TranslateService);
  private readonly text = viewChild.required<ElementRef<HTMLElement>>('text');
  private editor?: Editor;

  protected readonly tools = TOOLS;
  protected readonly state = signal<EditorState | undefined>(undefined);
  protected readonly words = computed(() => {
    const doc = this.state()?.doc;
    return doc?.textBetween(0, doc.content.size, ' ').match(/\S+/g)?.length ?? 0;
  });

  constructor() {
    let timer: ReturnType<typeof setTimeout>;
    afterNextRender(() => (timer = setTimeout(() => this.start(), START_DELAY)));
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(timer);
      this.editor?.destroy();
    });
  }

  protected async use({ run }: Tool): Promise<void> {
    if (!this.editor) return;
    if (run) run(this.editor.chain().focus()).run();
    else await this.editLink(this.editor);
  }

  private start(): void {
    this.editor = new Editor({
      element: this.text().nativeElement,
      extensions: RICH_TEXT,
      content: this.dataModel(),
      injectCSS: false,
      enableInputRules: false,
      enablePasteRules: false,
      editorProps: {
        attributes: {
          role: 'textbox',
          'aria-multiline': 'true',
          'aria-label': this.label() ?? this.translate.instant('editor.text'),
        },
      },
      onTransaction: ({ editor }) => this.state.set(editor.state),
      onUpdate: ({ editor }) => this.dataModel.set(contentOf(editor)),
    });
    this.state.set(this.editor.state);
  }

  /** An address left empty takes the link away. */
  private async editLink(editor: Editor): Promise<void> {
    const name = this.translate.instant('editor.link_address');
    const dialog = await this.alerts.create({
      header: name,
      inputs: [
        {
          name: 'address',
          type: 'url',
          value: editor.getAttributes('link')['href'] ?? '',
          attributes: { 'aria-label': name },
        },
      ],
      buttons: [
        { text: this.translate.instant('common.cancel'), role: 'cancel' },
        { text: this.translate.instant('common.confirm'), role: 'confirm' },
      ],
    });
    await dialog.present();
    const { data, role } = await dialog.onDidDismiss<{ values: { address: string } }>();
    if (role !== 'confirm' || editor.isDestroyed) return;

    const link = editor.chain().focus().extendMarkRange('link');
    const href = safeAddress(complete(data?.values.address.trim() ?? ''));
    if (!href) link.unsetLink().run();
    else if (editor.state.selection.empty && !editor.isActive('link')) {
      link.insertContent({ type: 'text', text: href, marks: [{ type: 'link', attrs: { href } }] }).run();
    } else link.setLink({ href }).run();
  }
}

/** What users leave out of an address. */
function complete(address: string): string {
  if (!address || /^[a-z]+:/i.test(address)) return address;
  return (address.includes('@') ? 'mailto:' : 'https://') + address;
}
