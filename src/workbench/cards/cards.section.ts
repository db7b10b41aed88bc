/*
 * Sample data for profile cards, a manual's card and file icons, all fixed when the component is
 * created. The template reads the three lists directly, and nothing changes them afterwards.
 */
import { Component } from '@angular/core';
import { GroupProfileComponent } from '@/components/group-profile/group-profile.component';
import { InfoProfileComponent } from '@/components/info-profile/info-profile.component';
import { ManualInfoComponent } from '@/components/manuals/manual-info/manual-info.component';
import { HelpersService } from '@/util/helpers/helpers.service';

const NAME = 'Mariana de Albuquerque Figueiredo dos Santos';

/** The cards that tell who stands behind something, a manual's, and the pictures of file types. */
@Component({
  selector: 'workbench-cards',
  imports: [GroupProfileComponent, InfoProfileComponent, ManualInfoComponent],
  templateUrl: './cards.section.html',
  styleUrl: './cards.section.scss',
})
export class CardsSection {
  /**
   * From much to nothing: role and place, a place without a role, a photo without a name, and no
   * user at all. The cards have to cope with each.
   */
  protected readonly users = [
    { userName: NAME, roleParentDesc: 'Loja', location: 'Curitiba' },
    { userName: 'Rui Prado', location: 'Shopping Horizonte, Avenida das Palmeiras 1200, Curitiba' },
    { photo: { url: '' } },
    undefined,
  ];
  /**
   * The stores' end, 25 September, comes before the end of the manual itself, 30 September.
   */
  protected readonly manual = {
    id: 1,
    photo: null,
    name: 'Vitrines da coleção de primavera',
    start: '2026-09-01 08:00:00',
    end: '2026-09-30 23:59:00',
    endstore: '2026-09-25 20:00:00',
    status: { badgeColor: 'green', badgeTitle: 'No prazo' },
  };
  /**
   * The helper is made with `new` for each name, outside injection, so it is not the instance that
   * the app shares.
   */
  protected readonly icons = ['a.pdf', 'a.png', 'a.jpeg', 'a.docx', 'a.xls', 'a.pptx', 'a.txt', 'a.mp4'].map(
    (file) => new HelpersService().getIcon(file),
  );
}
