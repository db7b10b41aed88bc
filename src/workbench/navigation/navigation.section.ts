import { Component } from '@angular/core';
import { SampleSteps } from './sample-steps';

/** Pages and dialogs that do nothing but open each other. */
@Component({ selector: 'workbench-navigation', imports: [SampleSteps], template: `<workbench-steps />` })
export class NavigationSection {}
