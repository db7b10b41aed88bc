/** How the tasks, the menu and the tour of the store's home show each module. The names are keys. */
export const MODULE_SIGNS = {
  manuals: { icon: 'Iconly/Light/24/file-paper', name: 'common.manual' },
  announcements: { icon: 'Iconly/Light/24/Communication-chat-4', name: 'home.announcement_abb' },
  forms: { icon: 'Iconly/Light/24/Circle-check', name: 'home.checklist_abb' },
  shipments: { icon: 'Iconly/Light/24/delivery-truck', name: 'home.shipping_abb' },
} as const;
