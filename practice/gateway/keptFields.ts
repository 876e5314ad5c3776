import { type Owner, type Plain, stateOf } from './stateOf';

/** A class whose fields are kept as a state: `class Player extends keptFields('player', () => ({ gold: 0 }))`. */
export function keptFields<Fields extends object>(name: string, first: () => Fields): new () => Fields {
  const fieldsOf = stateOf<Owner, Fields>(name, first as () => Fields & Plain<Fields>);
  const Kept = class {} as new () => Fields;
  for (const field of Object.keys(first()) as (keyof Fields)[])
    Object.defineProperty(Kept.prototype, field, {
      get(this: Owner) {
        return fieldsOf(this)[field];
      },
      set(this: Owner, value: Fields[typeof field]) {
        fieldsOf(this)[field] = value;
      },
    });
  return Kept;
}
