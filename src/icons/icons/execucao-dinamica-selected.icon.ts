/*
 * Draws the selected variant; choosing between the two is left to callers.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-execucao-dinamica-selected',
  templateUrl: '../../../public/assets/svg/execucao-dinamica-selected.svg',
})
export class ExcecucaoDinamicaSelected {}
