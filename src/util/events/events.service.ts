import { Injectable } from '@angular/core';

/** Every topic, with what is published along. */
export interface Topics {
  'user:created': [];
  'user:photo-changed': [];
  'permission:reloaded': [];
}

export type Topic = keyof Topics;

export type TopicHandler<Name extends Topic> = (...data: Topics[Name]) => void;

/** Connects parts of the application that do not know each other. */
@Injectable({ providedIn: 'root' })
export class EventsService {
  private readonly bus = new EventTarget();

  /** Returns the removal. A page subscribes through its `Lifetime`, which sees to that. */
  subscribe<Name extends Topic>(topic: Name, handler: TopicHandler<Name>): () => void {
    const listener = (event: Event) => handler(...(event as CustomEvent<Topics[Name]>).detail);
    this.bus.addEventListener(topic, listener);
    return () => this.bus.removeEventListener(topic, listener);
  }

  /** The subscribers have run when this returns; one that fails stops neither the others nor the publisher. */
  publish<Name extends Topic>(topic: Name, ...detail: Topics[Name]): void {
    this.bus.dispatchEvent(new CustomEvent(topic, { detail }));
  }
}
