import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  effect,
  type ElementRef,
  inject,
  input,
  model,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { createDocument, Editor } from '@tiptap/core';
import { Slice } from '@tiptap/pm/model';
import type { EditorState } from '@tiptap/pm/state';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { Lifetime } from '@/util/lifetime/lifetime';
import { safeAddress } from '@/util/markup/safe-address';
import { NoticeService } from '@/util/notice/notice.service';
import { editableMarkup } from './editable-markup';
import { pastedMarkup } from './pasted-markup';
import { contentOf, RICH_TEXT } from './rich-text';
import { type Tool, TOOLS } from './tools';

/** A page has this long (milliseconds) to bring its text before it can be edited. */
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
  /** Markup. */
  readonly dataModel = model('');
  /** What the text is, for a screen reader. */
  readonly label = input<string>();

  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private readonly text = viewChild.required<ElementRef<HTMLElement>>('text');
  private editor?: Editor;
  /** What the editor has given or taken last. */
  private known = '';

  protected readonly tools = TOOLS;
  protected readonly state = signal<EditorState | undefined>(undefined);
  protected readonly words = computed(() => {
    const doc = this.state()?.doc;
    return doc?.textBetween(0, doc.content.size, ' ', ' ').match(/\S+/g)?.length ?? 0;
  });

  constructor() {
    const lifetime = new Lifetime();
    afterNextRender(() => lifetime.after(START_DELAY, () => this.start()));
    effect(() => this.take(this.dataModel()));
    inject(DestroyRef).onDestroy(() => this.editor?.destroy());
  }

  protected use({ run }: Tool): void {
    if (!this.editor) return;
    if (run) run(this.editor.chain().focus()).run();
    else this.askLink(this.editor);
  }

  private start(): void {
    this.editor = new Editor({
      element: this.text().nativeElement,
      extensions: RICH_TEXT,
      injectCSS: false,
      enableInputRules: false,
      enablePasteRules: false,
      editorProps: {
        transformPastedHTML: (markup) => pastedMarkup(markup),
        transformPasted: (slice, { state }) => withFirstLine(slice, state),
        attributes: {
          class: 'pm-markup',
          role: 'textbox',
          'aria-multiline': 'true',
          'aria-label': this.label() ?? this.translate.instant('editor.text'),
        },
      },
      onTransaction: ({ editor }) => this.state.set(editor.state),
      onUpdate: ({ editor }) => this.dataModel.set((this.known = contentOf(editor))),
    });
    this.state.set(this.editor.state);
    this.take(this.dataModel());
  }

  /** A text from outside comes in past the caret and "undo", and not at all where it only is written differently. */
  private take(markup: string): void {
    const { editor } = this;
    if (!editor || markup === this.known) return;
    const { schema, selection } = editor.state;
    const [shown, text] = [this.known, markup].map((one) => createDocument(editableMarkup(one), schema));
    this.known = markup;
    if (text.eq(shown)) return;
    editor
      .chain()
      .setMeta('addToHistory', false)
      .setContent(text, { emitUpdate: false })
      .setTextSelection(selection)
      .run();
  }

  private askLink(editor: Editor): void {
    this.notice.showConfirmation({
      title: this.translate.instant('editor.link'),
      icon: null,
      enableBackdropDismiss: true,
      inputs: [
        {
          name: 'address',
          label: this.translate.instant('editor.link_address'),
          placeholder: 'https://',
          value: editor.getAttributes('link')['href'],
        },
      ],
      buttons: [
        { text: this.translate.instant('common.cancel'), role: 'cancel' },
        {
          text: this.translate.instant('common.confirm'),
          handler: ({ address }) => setLink(editor, address.trim()),
        },
      ],
    });
  }
}

/** A paragraph that replaces an empty or a whole one keeps its alignment, which no button could give back. */
function withFirstLine(slice: Slice, { selection: { $from, to } }: EditorState): Slice {
  const isReplaced = $from.parentOffset === 0 && to >= $from.end();
  const isAlike = slice.openStart === 1 && slice.content.firstChild?.type === $from.parent.type;
  return isReplaced && isAlike ? new Slice(slice.content, 0, slice.openEnd) : slice;
}

/** Links the selected text, or writes the address where nothing is selected. An empty address takes the link away. */
function setLink(editor: Editor, address: string): void {
  if (editor.isDestroyed) return;
  const isNew = editor.state.selection.empty && !editor.isActive('link');
  const change = editor.chain().focus().extendMarkRange('link');
  const href = safeAddress(complete(address));
  if (!href) change.unsetLink().run();
  else if (isNew)
    change.insertContent({ type: 'text', text: address, marks: [{ type: 'link', attrs: { href } }] }).run();
  else change.setLink({ href }).run();
}

/** What users leave out of an address. */
function complete(address: string): string {
  if (!address || /^[a-z]+:/i.test(address)) return address;
  // The path of a web address may hold an "@" too.
  return (/^[^/]+@/.test(address) ? 'mailto:' : 'https://') + address;
}
