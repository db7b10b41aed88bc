import { Component, computed, input, output } from '@angular/core';
import type { DashTaskItem } from '@/interfaces/dashboard/dash-task-item';

type TaskStatus = DashTaskItem['status'];

export interface StatusCount {
  readonly type: TaskStatus;
  readonly title: string;
  readonly value: number;
}

/** How many tasks of a store are late, open and finished, each judged by an emoji and leading to its list. */
@Component({
  selector: 'pm-tasks-status-card',
  template: `
    @for (item of judged(); track item.type) {
      <button type="button" (click)="clickItem.emit(item.type)">
        <span class="pm-label">{{ item.title }}</span>
        <strong
          ><span aria-hidden="true">{{ item.emoji }}</span> {{ item.value }}</strong
        >
      </button>
    }
  `,
  styleUrl: './tasks-status.component.scss',
  host: { class: 'pm-card flush' },
})
export class TasksStatusComponent {
  readonly items = input.required<readonly StatusCount[]>();
  readonly clickItem = output<TaskStatus>();

  private readonly openAndLateValue = computed(() =>
    this.items().reduce((sum, { type, value }) => (type === 'CLOSE' ? sum : sum + value), 0),
  );
  protected readonly judged = computed(() =>
    this.items().map((item) => ({ ...item, emoji: emojiFor(item, this.openAndLateValue()) })),
  );
}

/** What is finished is measured by what is left to do. */
export function emojiFor({ type, value }: Omit<StatusCount, 'title'>, toDo: number): string {
  if (type === 'CLOSE') return value > toDo ? '✅' : '⚠️';
  if (value === 0) return '🎉';
  return value <= (type === 'LATE' ? 1 : 3) ? '✋🏻' : '😞';
}
