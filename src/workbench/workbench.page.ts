import { Component, signal } from '@angular/core';
import { IonContent } from '@ionic/angular';
import { NavigationSection } from './navigation/navigation.section';

/** One section for each kind of thing that developers look at. */
@Component({
  selector: 'page-workbench',
  imports: [IonContent, NavigationSection],
  templateUrl: './workbench.page.html',
  styleUrl: './workbench.page.scss',
})
export class WorkbenchPage {
  protected readonly sections = ['navigation'] as const;
  protected readonly section = signal<(typeof this.sections)[number]>('navigation');
}
