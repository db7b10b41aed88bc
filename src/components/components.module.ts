import { GroupProfileComponent } from './group-profile/group-profile.component';
import { InfoProfileComponent } from './info-profile/info-profile.component';

/** Every shared component. A page imports the few that it places. */
export const ComponentsModule = [GroupProfileComponent, InfoProfileComponent] as const;
