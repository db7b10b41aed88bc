import type { TourStep } from '@/interfaces/home/tour-step';

/** The guided tour of the store's home. `page` is the selector of that page. */
export const HomeUtils = {
  getStepsHome(page: string): TourStep[] {
    return [
      { id: 'INTRO', class: 'intro-tour', step: 0 },
      { id: 'STEP1', class: 'step1', step: 1, otherData: HomeUtils.getOtherDataStep1(page) },
      { id: 'STEP2', class: 'step2', step: 2 },
      { id: 'STEP3', class: 'step3', step: 3 },
    ];
  },

  /** The first task's offset counts from its slide: this is where that slide stands in the page's content. */
  getOtherDataStep1(page: string): TourStep['otherData'] {
    const content = document.querySelector(`${page} ion-content`);
    const place = { top: 0, left: 0 };
    let box = content?.querySelector<HTMLElement>('.step1')?.offsetParent;
    for (; box instanceof HTMLElement && box !== content; box = box.offsetParent) {
      place.top += box.offsetTop;
      place.left += box.offsetLeft;
    }
    return place;
  },
};
