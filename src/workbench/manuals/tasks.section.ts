/*
 * Loads a stored manual with one of its spaces and opens the wizard's dialogs on it. The
 * constructor starts the load, the template waits for its value, and the openers are then computed
 * from the loaded space. The dialogs receive that same space object, so what they change in it
 * shows in the counts below the buttons and in the next dialog.
 */
import { Component, computed, inject } from '@angular/core';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { SpacePhotoEntry } from '@/util/manuals/photo-entries';
import { SpaceEntry } from '@/util/manuals/space-entry';
import { NavigationService } from '@/util/navigation/navigation.service';
import { Openers } from '../openers';

const GROUPS = ['Capitais', 'Interior e litoral', 'Lojas conceito', 'Lojas de rua', 'Outlets'].map(
  (groupName, id) => ({ id, groupName }),
);
const MODAL = { backdropDismiss: false };

/** The wizard's dialogs on the first space of the newest draft. What the wizard saves after them is not saved here. */
@Component({
  selector: 'workbench-tasks',
  imports: [Openers],
  template: `
    @if (draft.value(); as draft) {
      <workbench-openers [dialogs]="dialogs()" />
      <p>{{ draft.space.photos().length }} tasks, {{ draft.space.errors() }} failed uploads</p>
    }
  `,
})
export class TasksSection {
  private readonly manuals = inject(ManualsService);
  private readonly authoring = inject(ManualsCreateService);
  private readonly navigation = inject(NavigationService);

  protected readonly draft = new LatestLoad(() => this.load());

  /**
   * The "!" holds because the template reads this only inside its check of draft.value(). The
   * photos are read here too, so a changed list of photos rebuilds the openers: the first photo
   * becomes "task 1" with index 0.
   */
  protected readonly dialogs = computed(() => {
    const { manualId, space } = this.draft.value()!;
    const place = { manualId, spaces: [space], indexSpace: 0 };
    const groups = (active: boolean) => async () => {
      const result = await this.navigation.openDialog(
        'SpaceGroupsModal',
        { space, groups: GROUPS, active },
        MODAL,
      );
      return result?.space.groups()?.map(({ groupName }) => groupName);
    };
    // Without an index there is no photo, and the new card counts as a text resource.
    const task = (indexPhoto?: number) => async () => {
      const photo = indexPhoto === undefined ? undefined : space.photos()[indexPhoto];
      const params = { ...place, indexPhoto, photo, isTextResource: photo?.isTextCard() ?? true };
      const result = await this.navigation.openDialog('SpacePhotosModal', params, MODAL);
      // Read after the dialog has closed, so it shows the orientations as the dialog left them,
      // first the photo's and then those of its details.
      const written = photo && [photo, ...photo.details()].map(({ orientation }) => orientation());
      // Shortened to stay readable as a result: the spaces are blanked and the drawing is cut to
      // its first 15 characters. A dialog closed without a result passes that through.
      return result && { ...result, spacesManual: undefined, drawing: result.drawing?.slice(0, 15), written };
    };
    return {
      groups: groups(false),
      'locked groups': groups(true),
      // Reduces the answer to true or false, whatever the dialog closes with.
      order: () => this.navigation.openDialog('SpacePhotosReorderModal', place, MODAL).then(Boolean),
      'new card': task(),
      ...Object.fromEntries(space.photos().map((_, index) => [`task ${index + 1}`, task(index)])),
    };
  });

  constructor() {
    void this.draft.reload();
  }

  /**
   * Takes the first manual of the list and the first space of that manual; if either list is
   * empty, the destructuring throws and the load fails. The details of the tasks are requested
   * side by side, and Promise.all keeps the tasks in order but fails as soon as one request does.
   */
  private async load(): Promise<{ manualId: number; space: SpaceEntry }> {
    const [{ id: manualId }] = (await this.manuals.getManuals('RS')).data;
    const [{ id }] = (await this.authoring.getSpacesInManual(manualId)).data;
    const tasks = (await this.authoring.getPhotosInManual(manualId, id)).data.map(
      async (task) =>
        new SpacePhotoEntry(task, (await this.authoring.getDetailsPhotosInManual(task.id)).data),
    );
    const space = new SpaceEntry({ id, spaceName: 'VITRINE PRINCIPAL' });
    space.groups.set([GROUPS[0], GROUPS[2]]);
    space.photos.set(await Promise.all(tasks));
    return { manualId, space };
  }
}
