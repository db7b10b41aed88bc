/**
 * The drawings that come from the icon package: our name, then the package's, then a colour where the icon has
 * one of its own. Every other file of the folder "public/assets/svg" is drawn by hand.
 */
export const DRAWINGS: Readonly<Record<string, string>> = {
  'icon-redo': 'refresh-cw',

  'Iconly/Light/2 User': 'users-round',
  'Iconly/Light/Arrow - Left 4': 'arrow-left',
  'Iconly/Light/Arrow - Right 2': 'chevron-right',
  'Iconly/Light/Arrow - Right Circle': 'circle-arrow-right',
  'Iconly/Light/Location': 'map-pin',
  'Iconly/Light/Profile': 'user-round',
  'Iconly/Light/user': 'user-round',

  'Iconly/Light/10/Profile': 'user-round',

  'Iconly/Light/12/arrow-order': 'arrow-up',
  'Iconly/Light/12/Arrow-synchronize': 'refresh-cw',
  'Iconly/Light/12/Cloud-download': 'cloud-download',

  'Iconly/Light/16/Arrow-down-2': 'chevron-down',
  'Iconly/Light/16/arrow-right-blue': 'chevron-right #063DFE',
  'Iconly/Light/16/Arrow-synchronize': 'refresh-cw',
  'Iconly/Light/16/Build-store': 'store',
  'Iconly/Light/16/minus-blue': 'minus #063DFE',
  'Iconly/Light/16/plus-blue': 'plus #063DFE',
  'Iconly/Light/16/Right': 'arrow-right',

  'Iconly/Light/18/Basic-Home': 'house',
  'Iconly/Light/18/Time-stopwatch': 'timer',

  'Iconly/Light/20/Arrow-external-link': 'external-link',
  'Iconly/Light/20/Arrow-synchronize': 'refresh-cw',
  'Iconly/Light/20/next-circle': 'arrow-right',
  'Iconly/Light/20/ray': 'zap',
  'Iconly/Light/20/smile': 'smile',
  'Iconly/Light/20/Subtract': 'image-plus',

  'Iconly/Light/24/Arrow - Left 2': 'chevron-left',
  'Iconly/Light/24/Arrow - Right 2': 'chevron-right',
  'Iconly/Light/24/Basic-trophy': 'trophy',
  'Iconly/Light/24/bell-icon': 'bell',
  'Iconly/Light/24/Build-store': 'store',
  'Iconly/Light/24/Circle-more': 'circle-ellipsis',
  'Iconly/Light/24/delivery-truck': 'truck',
  'Iconly/Light/24/geo-location': 'map-pin',
  'Iconly/Light/24/user-3': 'user-round',
  'Iconly/Light/24/User-two-users': 'users-round',

  'filters/icon-commercial': 'briefcase-business',
  'filters/icon-evaluator': 'clipboard-check',
  'filters/icon-group2': 'users-round',
  'filters/icon-profile': 'user-round',
  'filters/icon-store': 'store',
  'filters/icon-viewer': 'eye',

  'editor/bullets': 'list',
  'editor/clear': 'remove-formatting',
  'editor/italic': 'italic',
  'editor/line': 'minus',
  'editor/link': 'link',
  'editor/numbers': 'list-ordered',
  'editor/redo': 'redo-2',
  'editor/underline': 'underline',
  'editor/undo': 'undo-2',

  'menu/user-3': 'user-round',
};
