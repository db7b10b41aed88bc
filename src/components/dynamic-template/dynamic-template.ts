/*
 * Fetches an HTML template, fills it with `data` and puts the result into its own element. This
 * happens once, after the first render, so a later change of `src` or `data` draws nothing anew.
 * `renderTemplate` gets callbacks for translating, drawing icons and sending events. The icons are
 * Angular components created on the template's own elements, and their lifetime is managed by
 * hand.
 */
import {
  afterNextRender,
  ApplicationRef,
  Component,
  createComponent,
  DestroyRef,
  ElementRef,
  inject,
  input,
  output,
  reflectComponentType,
  type Type,
  ViewEncapsulation,
} from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { cleanTemplate } from '@/util/markup/clean-markup';
import { renderTemplate, type TemplateEvent } from './render-template';

/**
 * Shows a template file of the assets, read anew each time, so that another file needs no other build.
 * Without a file of that name it stays empty.
 */
@Component({
  selector: 'pm-dynamic-template',
  template: '',
  styleUrl: './dynamic-template.scss',
  encapsulation: ViewEncapsulation.None,
})
export class DynamicTemplate {
  /** The file's path without its ending. */
  readonly src = input<string>();
  /** What the template reads as `data`. */
  readonly data = input<unknown>();
  readonly handler = output<TemplateEvent>();

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly application = inject(ApplicationRef);
  private readonly translate = inject(TranslateService);
  private readonly destroyed = inject(DestroyRef);

  constructor() {
    // By now the inputs are set, and the callback runs in a browser only, where `fetch` and
    // `document` can serve it.
    afterNextRender(() => void this.show());
  }

  private async show(): Promise<void> {
    const src = this.src()?.trim();
    if (!src) return;
    try {
      const template = await readTemplate(src);
      // The component may have gone while the file was on its way.
      if (this.destroyed.destroyed) return;
      const content = renderTemplate(
        template,
        { data: this.data() },
        {
          translate: (key) => this.translate.instant(key),
          drawIcon: (element) => void this.drawIcon(element),
          send: (event) => this.handler.emit(event),
        },
      );
      // The content is swapped in one step, so a failure before this leaves the element as it was.
      this.element.replaceChildren(...content);
    } catch (error) {
      console.warn(error);
    }
  }

  private async drawIcon(element: HTMLElement): Promise<void> {
    const icon = element.localName === 'pm-icon' ? PMIcon : await findIcon(element.localName);
    // An element without an icon of that name stays as it is. The second check is needed because
    // looking up the icon may have taken a while.
    if (!icon || this.destroyed.destroyed) return;
    const { injector } = this.application;
    const drawing = createComponent(icon, { environmentInjector: injector, hostElement: element });
    if (icon === PMIcon) drawing.setInput('src', element.getAttribute('src'));
    // A component created in code belongs to no template; unattached, it would get no change
    // detection.
    this.application.attachView(drawing.hostView);
    // The application holds the view, so it would outlive this component if it were not destroyed
    // here.
    this.destroyed.onDestroy(() => drawing.destroy());
  }
}

async function readTemplate(src: string): Promise<DocumentFragment> {
  // `no-cache` lets the browser keep a copy but makes it ask the server before using it.
  const answer = await fetch(new URL(`${src}.html`, document.baseURI), { cache: 'no-cache' });
  const text = await answer.text();
  // Some servers send the start page for a missing file.
  if (!answer.ok || /^\s*<!doctype/i.test(text)) throw new Error(`There is no template ${src}`);
  return cleanTemplate(text);
}

async function findIcon(selector: string): Promise<Type<unknown> | undefined> {
  // The set of icons is loaded on demand, so a template with `pm-icon` alone does not fetch it.
  const { IconModule } = await import('@/icons/icon.module');
  return IconModule.find((icon: Type<unknown>) => reflectComponentType(icon)?.selector === selector);
}
