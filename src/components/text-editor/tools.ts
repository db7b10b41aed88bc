/*
 * Describes the buttons of a text editor's toolbar as plain data, the inner arrays being its
 * groups. A button's `run` adds its command to a chain that it is given and returns that chain, so
 * beginning and running the chain stay with the caller. `isOn` and `isPossible` keep nothing
 * themselves: they read the state passed to them and have to be asked again when it changes.
 */
import { type ChainedCommands, type CommandProps, isActive } from '@tiptap/core';
import { redoDepth, undoDepth } from '@tiptap/pm/history';
import type { EditorState } from '@tiptap/pm/state';

/** One button of the toolbar. */
export interface Tool {
  readonly name: string;
  readonly icon: string;
  /** The link tool has none: it asks for an address first. */
  readonly run?: (chain: ChainedCommands) => ChainedCommands;
  /** Whether the text at the caret has it; only for tools that switch something on and off. */
  readonly isOn?: (state: EditorState) => boolean;
  /**
   * Given for undo and redo, whose history can be empty.
   */
  readonly isPossible?: (state: EditorState) => boolean;
  /** Each half of a double click counts. */
  readonly repeats?: true;
}

export const TOOLS: readonly (readonly Tool[])[] = [
  [
    {
      name: 'editor.bold',
      icon: 'editor/bold',
      run: (chain) => chain.toggleBold(),
      isOn: (state) => isActive(state, 'bold'),
    },
    {
      name: 'editor.italic',
      icon: 'editor/italic',
      run: (chain) => chain.toggleItalic(),
      isOn: (state) => isActive(state, 'italic'),
    },
    {
      name: 'editor.underline',
      icon: 'editor/underline',
      run: (chain) => chain.toggleUnderline(),
      isOn: (state) => isActive(state, 'underline'),
    },
    {
      name: 'editor.heading',
      icon: 'editor/heading',
      run: (chain) => chain.toggleHeading({ level: 1 }),
      // The level has to match the one in `run`, or the button would switch one heading and report
      // on another.
      isOn: (state) => isActive(state, 'heading', { level: 1 }),
    },
    { name: 'editor.line', icon: 'editor/line', run: (chain) => chain.setHorizontalRule() },
  ],
  [
    {
      name: 'editor.bullets',
      icon: 'editor/bullets',
      run: (chain) => chain.toggleBulletList(),
      isOn: (state) => isActive(state, 'bulletList'),
    },
    {
      name: 'editor.numbers',
      icon: 'editor/numbers',
      run: (chain) => chain.toggleOrderedList(),
      isOn: (state) => isActive(state, 'orderedList'),
    },
  ],
  [
    { name: 'editor.link', icon: 'editor/link', isOn: (state) => isActive(state, 'link') },
    { name: 'editor.clear', icon: 'editor/clear', run: (chain) => chain.command(removeFormatting) },
  ],
  [
    {
      name: 'editor.undo',
      icon: 'editor/undo',
      run: (chain) => chain.undo(),
      isPossible: (state) => undoDepth(state) > 0,
      repeats: true,
    },
    {
      name: 'editor.redo',
      icon: 'editor/redo',
      run: (chain) => chain.redo(),
      isPossible: (state) => redoDepth(state) > 0,
      repeats: true,
    },
  ],
];

/** A link is content, not formatting. */
function removeFormatting({ commands, state }: CommandProps): boolean {
  // The names come from the schema, so a mark that an extension adds is cleared without a change
  // here. Bold, italic and link give bold and italic. Headings and lists are nodes, not marks, and
  // stay.
  const formats = Object.keys(state.schema.marks).filter((mark) => mark !== 'link');
  // These commands share the chain's transaction, so the marks go together in one step.
  return commands.forEach(formats, (format) => commands.unsetMark(format));
}
