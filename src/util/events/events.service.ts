import { Injectable } from '@angular/core';

type Handler = (data?: unknown) => void;

/** Connects parts of the application that do not know each other: a topic is a name, `CONFIG.EVENTS` among them. */
@Injectable({ providedIn: 'root' })
export class EventsService {
  private readonly handlers = new Map<string, Set<Handler>>();

  /** Returns the removal, which a component calls when it is destroyed. */
  subscribe(topic: string, handler: Handler): () => void {
    const handlers = this.handlers.get(topic) ?? new Set();
    this.handlers.set(topic, handlers.add(handler));
    return () => handlers.delete(handler);
  }

  publish(topic: string, data?: unknown): void {
    for (const handler of [...(this.handlers.get(topic) ?? [])]) handler(data);
  }
}
