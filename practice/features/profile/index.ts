import type { Feature } from '../../gateway/Feature';
import { identity } from './identity';
import { ownData } from './ownData';
import { realNameAnswers, realNamePages } from './realName';

export const profile: Feature = {
  answers: { lobby: [...ownData, ...realNameAnswers] },
  pages: { ...identity, ...realNamePages },
};
