/*
 * Draws the unselected variant from its own SVG and tracks no selection.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-execucao-dinamica-unselected',
  templateUrl: '../../../public/assets/svg/execucao-dinamica-unselected.svg',
})
export class ExcecucaoDinamicaUnelected {}
