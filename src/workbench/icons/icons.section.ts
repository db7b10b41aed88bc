/*
 * Lists the icon components and the names of drawings, both narrowed by one search term. Typing
 * changes `term`, and the two computed lists follow.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, computed, reflectComponentType, signal } from '@angular/core';
import { IconModule, PMIcon } from '@/icons/icon.module';
import drawings from './drawings.json';

/**
 * Built once when the module loads. `PMIcon` is left out here and imported by the component
 * itself. The selector serves as the name to search for.
 */
const ICONS = IconModule.filter((type) => type !== PMIcon).map((type) => ({
  type,
  name: reflectComponentType(type)?.selector ?? '',
}));

/** Every icon at its size, on light and on dark ground. */
@Component({
  selector: 'workbench-icons',
  imports: [NgComponentOutlet, PMIcon],
  templateUrl: './icons.section.html',
  styleUrl: './icons.section.scss',
})
export class IconsSection {
  protected readonly term = signal('');
  protected readonly icons = computed(() => ICONS.filter(({ name }) => this.matches(name)));
  protected readonly drawings = computed(() => drawings.filter((name) => this.matches(name)));

  private matches(name: string): boolean {
    // Ignores case and outer spaces. An empty term is part of every name, so all are shown.
    return name.toLowerCase().includes(this.term().trim().toLowerCase());
  }
}
