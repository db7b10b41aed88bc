/*
 * Ties general dialogs to loaders that import their code on demand. Some carry `open: true`, the
 * mark that the login page has too; the others have no condition of their own. No entry names an
 * access rule or asks for a record, so a restriction belongs on the page that opens the dialog.
 */
import type { Area } from '@/util/navigation/page-registry';

/** What every area opens: messages, questions and small tools. */
export const COMMON = {
  AlertModal: { load: () => import('@/modals/alert/alert.modal'), open: true },
  CalendarModal: { load: () => import('@/modals/calendar/calendar.modal') },
  ConfirmCancelModal: { load: () => import('@/modals/confirm-cancel/confirm-cancel.modal'), open: true },
  CustomSelectOptionsModal: {
    load: () => import('@/modals/custom-select-options/custom-select-options.modal'),
  },
  ForceUpdateAppModal: {
    // Marked open, while `UpdateAppModal` below is not: the two update dialogs are separate
    // modules with separate conditions, so a change to one leaves the other as it was.
    load: () => import('@/modals/updates/force-update-app/force-update-app.modal'),
    open: true,
  },
  InformationModal: { load: () => import('@/modals/information/information.modal'), open: true },
  IntroVideoModal: { load: () => import('@/modals/updates/intro-video/intro-video.modal') },
  NotificationFileModal: {
    load: () => import('@/modals/notification-file/notification-file.modal'),
    open: true,
  },
  NotificationModal: { load: () => import('@/modals/notification/notification.modal'), open: true },
  ObservationsModal: { load: () => import('@/modals/observations/observations.modal') },
  OptionSheetModal: { load: () => import('@/modals/option-sheet/option-sheet.modal'), open: true },
  TimepickerModal: { load: () => import('@/modals/timepicker/timepicker.modal') },
  UpdateAppModal: { load: () => import('@/modals/updates/update-app/update-app.modal') },
  VideoWebModal: { load: () => import('@/modals/video-web/video-web.modal') },
} satisfies Area;
