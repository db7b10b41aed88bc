/*
 * Exposes icon-problem.svg as a tag with its shapes in the DOM.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-problem',
  templateUrl: '../../../public/assets/svg/icon-problem.svg',
})
export class ProblemIcon {}
