/** Every key of the device's store. The texts are those of earlier versions: sessions survive an update. */
export const KEYS_GENERAL = {
  CURRENT_PAGE_IS_INITIAL: 'current_page_is_initial',
  EXIT_ALERT_COUNT: 'exit_alert_count',
  CREDENTIALS_SAVED: 'credentials_saved',
  EXPIRED_USER: 'expired_user',
  DO_NOT_SHOW_APPROVAL_CONFIRMATION: 'do_not_show_approval_confirmation',
} as const;

export const KEYS_USER = {
  CURRENT_USER: 'current_user',
  CURRENT_PHOTO: 'current_photo',
  CURRENT_MODULES: 'current_modules',
  CURRENT_USER_TOKEN: 'current_user_token',
  CURRENT_PERMISSIONS: 'current_permissions',
  CURRENT_COMPANY: 'current_company',
} as const;

/** One-time hints. */
export const KEYS_TIPS = {
  EVALUATION_REASONS: 'evaluation_reasons',
  CREATE_SHIPPING_STORE: 'shipping_store_file_model',
  MANUAL_NOTIFICATION_5STAR: 'manual_notification_5star',
  ROTATE_DEVICE: 'manual_ranking_rotate_device',
  TOUR_GUIDE: 'tour_guide_new_home',
} as const;

export const KEYS_MESSAGE_TOP = {
  CHECKLIST_STORE_SEND: 'checklist_store_send_mesage',
} as const;

export const KEYS_PREFERENCES = {
  VIEW_GALLERY_5_STARS: 'view_gallery_5_stars',
} as const;

/** What a sign-out leaves on the device. */
export const SURVIVES_LOGOUT: readonly string[] = [
  KEYS_GENERAL.CREDENTIALS_SAVED,
  KEYS_GENERAL.EXPIRED_USER,
  KEYS_TIPS.MANUAL_NOTIFICATION_5STAR,
];
