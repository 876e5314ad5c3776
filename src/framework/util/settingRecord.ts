import { changeRecord, isObject, storedRecord } from './jsonRecord';

/** The player's choices for the tables. */
export interface LocalSetting {
  ani: boolean;
  flicker: boolean;
  front: boolean;
  rightClick: boolean;
  agreeLookCard: boolean;
}

const KEY = 'setting';
const byDefault: LocalSetting = {
  ani: true,
  flicker: true,
  front: false,
  rightClick: false,
  agreeLookCard: false,
};

export function saveLocalSettingData(fields: Partial<LocalSetting>): void {
  if (isObject(fields)) changeRecord(KEY, fields);
}

/** A stored record comes back as it is, without the fields that it lacks. */
export function readLocalSettingData(): Partial<LocalSetting> {
  return storedRecord(KEY) ?? { ...byDefault };
}
