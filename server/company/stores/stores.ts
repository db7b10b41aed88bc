import type { Company } from '../../../src/interfaces/account/user.ts';
import { Dice } from '../../dice.ts';
import { type City, CITIES, DISTRICTS, FIRST_NAMES, LAST_NAMES, STREETS } from './places.ts';
import type { Supply } from '../supply.ts';
import { newUser, type StoredUser } from '../account/users.ts';

export interface Store {
  readonly id: number;
  readonly code: string;
  readonly name: string;
  readonly city: City;
  readonly address: string;
  readonly phone: string;
  readonly size: 'Pequeno porte' | 'Médio porte' | 'Grande porte';
  /** Works in the store and signs in for it. */
  readonly responsible: StoredUser;
  /** The people at head office who look after it. */
  readonly supervisor: StoredUser;
  readonly commercial: StoredUser;
  readonly viewer: StoredUser;
}

export interface Chain {
  readonly people: StoredUser[];
  readonly stores: Store[];
}

/** The stores of a company with their people; `known` are the company's users that exist already. */
export function openStores(
  company: Company,
  count: number,
  known: readonly StoredUser[],
  { nextId, file }: Supply,
): Chain {
  const dice = new Dice(company.id);
  const people = [...known];

  function hire(roleParent: StoredUser['roleParent'], login: string, phone: string): StoredUser {
    const index = people.length;
    const name = index % FIRST_NAMES.length;
    const person = newUser({
      id: nextId(),
      userName: `${FIRST_NAMES[name]} ${LAST_NAMES[index % LAST_NAMES.length]}`,
      email: `${login}@pelomar.example`,
      roleParent,
      company,
      phone,
      // Women's names and pictures stand at the same places, every other one.
      avatar: dice.chance(0.7) ? { url: file(`avatars/${1 + (name % 2) + 2 * dice.whole(0, 7)}.jpg`) } : null,
    });
    people.push(person);
    return person;
  }

  /** Each of them looks after `share` neighbouring stores; the first is a known user of the role, if any. */
  function team(roleParent: StoredUser['roleParent'], login: string, share: number): StoredUser[] {
    const first = known.filter((user) => user.roleParent === roleParent && !user.isSupplier);
    const size = Math.max(1, Math.ceil(count / share));
    const others = Array.from({ length: size - first.length }, (_, index) =>
      hire(roleParent, `${login}.${company.id}.${index + 2}`, phoneNumber(11, dice)),
    );
    return [...first, ...others];
  }

  team('ADM', 'admin', count);
  const supervisors = team('APROVADOR', 'aprovador', 20);
  const commercials = team('COMERCIAL', 'comercial', 25);
  const viewers = team('VISUALIZADOR', 'visualizador', 50);

  return {
    people,
    stores: sites(count).map(({ city, district }, index) => {
      const phone = phoneNumber(city.areaCode, dice);
      const code = String(index + 1).padStart(4, '0');
      return {
        id: nextId(),
        code,
        name: `${district} - ${city.name}`,
        city,
        address: `${dice.pick(STREETS)}, ${dice.whole(12, 2980)}`,
        phone,
        size: dice.pick(['Pequeno porte', 'Médio porte', 'Grande porte'] as const),
        responsible:
          (index === 0 && known.find(({ roleParent }) => roleParent === 'EXECUTOR')) ||
          hire('EXECUTOR', `loja.${company.id}.${code}`, phone),
        supervisor: supervisors[Math.floor(index / 20)],
        commercial: commercials[Math.floor(index / 25)],
        viewer: viewers[Math.floor(index / 50)],
      };
    }),
  };
}

/** So many places, spread over the whole country. */
function sites(count: number): { city: City; district: string }[] {
  const all = CITIES.flatMap((city, cityIndex) =>
    Array.from({ length: city.stores }, (_, index) => ({
      city,
      district: DISTRICTS[(cityIndex * 5 + index) % DISTRICTS.length],
    })),
  );
  const step = Math.floor(all.length / count);
  return all.filter((_, index) => index % step === 0).slice(0, count);
}

function phoneNumber(areaCode: number, dice: Dice): string {
  return `(${areaCode}) 3${dice.whole(200, 999)}-${dice.whole(1000, 9999)}`;
}
