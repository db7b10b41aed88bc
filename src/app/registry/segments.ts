import { RolesEnum } from '@/Enums/roles.enum';
import type { Rights } from '@/providers/session/rights';
import type { Area } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

const administersSegments = (rights: Rights) =>
  rights.hasRole(RolesEnum.ADM, RolesEnum.SUPERADM) && rights.hasPermission('advanced_filters');

export const SEGMENTS = {
  SegmentationPage: { load: unbuilt, access: administersSegments },
  UsersPage: { load: unbuilt, access: administersSegments },
  ClueSegmentationModal: { load: unbuilt },
  DefineSegmentationModal: { load: unbuilt },
  SegmentationFormModal: { load: unbuilt },
  SegmentationUsersModal: { load: unbuilt },
} satisfies Area;
