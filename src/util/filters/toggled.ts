/** The list without the value where it holds it, and otherwise with the value at its end. */
export function toggled<Value>(list: readonly Value[], value: Value): Value[] {
  return list.includes(value) ? list.filter((held) => held !== value) : [...list, value];
}
