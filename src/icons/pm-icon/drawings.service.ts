import { Injectable } from '@angular/core';
import { cleanDrawing } from '@/util/markup/clean-drawing';

/** The drawings of the folder "assets/svg", each fetched once. */
@Injectable({ providedIn: 'root' })
export class DrawingsService {
  private readonly drawings = new Map<string, Promise<SVGElement>>();

  /** A copy of its own for each caller. Rejects when there is no such drawing. */
  async load(name: string): Promise<SVGElement> {
    let drawing = this.drawings.get(name);
    if (!drawing) {
      drawing = fetchDrawing(name);
      this.drawings.set(name, drawing);
      drawing.catch(() => this.drawings.delete(name));
    }
    return (await drawing).cloneNode(true) as SVGElement;
  }
}

async function fetchDrawing(name: string): Promise<SVGElement> {
  // Part of the names come from the server: none may lead out of the folder.
  const parts = name.split('/');
  if (!parts.every((part) => /^[\p{L}\d _.-]+$/u.test(part) && part !== '.' && part !== '..')) {
    throw new Error('Not the name of a drawing');
  }
  const path = parts.map(encodeURIComponent).join('/');
  const answer = await fetch(new URL(`assets/svg/${path}.svg`, document.baseURI));
  if (!answer.ok) throw new Error(`Status ${answer.status}`);
  return cleanDrawing(await answer.text());
}
