// From the files of the drawings: the package's list of them is one script, of which the first page would get all that is
// used anywhere.
import eyeOff from '../../../../node_modules/ionicons/dist/svg/eye-off-outline.svg' with { loader: 'text' };
import eye from '../../../../node_modules/ionicons/dist/svg/eye-outline.svg' with { loader: 'text' };
import lock from '../../../../node_modules/ionicons/dist/svg/lock-closed-outline.svg' with { loader: 'text' };
import person from '../../../../node_modules/ionicons/dist/svg/person-outline.svg' with { loader: 'text' };

const drawn = (markup: string) => `data:image/svg+xml;utf8,${markup}`;

export const ICONS = {
  eyeOffOutline: drawn(eyeOff),
  eyeOutline: drawn(eye),
  lockClosedOutline: drawn(lock),
  personOutline: drawn(person),
};
