import { cleanMarkup } from '@/util/markup/clean-markup';

/** What a template names: `data`, and within a repeated element its entry. */
type Scope = Readonly<Record<string, unknown>>;

export interface TemplateEvent {
  readonly type: string;
  readonly data: unknown;
}

/** What a template needs of the application around it. */
export interface TemplateHost {
  translate(key: string): string;
  /** Draws an icon into its element. */
  drawIcon(element: HTMLElement): void;
  send(event: TemplateEvent): void;
}

/**
 * Shows a template with its data. The data never becomes part of the template: it is inserted as text or passes
 * the cleaner. Beside plain markup and icons (`<pm-icon>`, `<icon-star>`) a template may hold:
 *
 * | In the template                              | What it does                                |
 * | -------------------------------------------- | ------------------------------------------- |
 * | `{{ data.title }}`                           | a field, in a text or in `class`            |
 * | `{{ 'common.close' \| translate }}`          | a text of the application                   |
 * | `<p data-if="data.title">`                   | only when the field is present              |
 * | `<li data-for="block of data.blocks">`       | once for each entry of the list             |
 * | `<img data-src="data.image">`                | the field is the picture's address          |
 * | `<div data-html="data.description">`         | the field holds markup                      |
 * | `<button data-click="more" data-value="data">` | sends `{type: 'more', data: ...}` when pressed |
 */
export function renderTemplate(template: Node, scope: Scope, host: TemplateHost): Node[] {
  return [...template.childNodes].flatMap((node) => renderNode(node, scope, host));
}

function renderNode(node: Node, scope: Scope, host: TemplateHost): Node[] {
  if (node instanceof Text) return [new Text(fill(node.data, scope, host))];
  if (!(node instanceof HTMLElement)) return [];
  const [, name, list] = /^(\w+) of ([\w.]+)$/.exec(node.dataset['for'] ?? '') ?? [];
  if (!name) return renderElement(node, scope, host);
  const entries = valueOf(list, scope);
  if (!Array.isArray(entries)) return [];
  return entries.flatMap((entry) => renderElement(node, { ...scope, [name]: entry }, host));
}

function renderElement(node: HTMLElement, scope: Scope, host: TemplateHost): Node[] {
  const { if: condition, src, html, click, value = '' } = node.dataset;
  if (condition && !valueOf(condition, scope)) return [];

  const element = node.cloneNode() as HTMLElement;
  if (node.className) element.className = fill(node.className, scope, host);
  if (src) element.setAttribute('src', String(valueOf(src, scope) ?? ''));
  if (click) element.addEventListener('click', () => host.send({ type: click, data: valueOf(value, scope) }));
  if (html) {
    element.classList.add('pm-markup');
    element.innerHTML = cleanMarkup(String(valueOf(html, scope) ?? ''));
  } else {
    element.append(...renderTemplate(node, scope, host));
  }
  if (element.localName.includes('-')) host.drawIcon(element);
  return [element];
}

function fill(text: string, scope: Scope, host: TemplateHost): string {
  return text.replace(/{{\s*(?:'([\w.]+)'\s*\|\s*translate|([\w.]+))\s*}}/g, (_, key?: string, path = '') =>
    key ? host.translate(key) : String(valueOf(path, scope) ?? ''),
  );
}

function valueOf(path: string, scope: Scope): unknown {
  return path
    .split('.')
    .reduce<unknown>((value, field) => (value as Scope | null | undefined)?.[field], scope);
}
