/*
 * Holds the section names and the chosen one, and loads a section's code when it is chosen.
 */
import { NgComponentOutlet } from '@angular/common';
import { Component, resource, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { SECTIONS } from './sections';

@Component({
  selector: 'page-workbench',
  imports: [IonContent, NgComponentOutlet],
  templateUrl: './workbench.page.html',
  styleUrl: './workbench.page.scss',
})
export class WorkbenchPage {
  protected readonly sections = Object.keys(SECTIONS);
  /**
   * Must be a key of `SECTIONS`, since the loader calls the entry unchecked. A change of this
   * signal runs the loader again.
   */
  protected readonly section = signal('navigation');
  protected readonly shown = resource({
    params: () => this.section(),
    loader: ({ params }) => SECTIONS[params](),
  });
}
