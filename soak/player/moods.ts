import type { Random } from '../../practice/gateway/random';
import type { Target } from './look';

/** What he is after for a while, by the names of targets. Curiosity alone would hardly ever sit out a hand. */
export interface Mood {
  /** A scene. */
  longsFor?: string;
  likes?: RegExp;
  shuns?: RegExp;
  /** How often he turns to another app. */
  restlessness?: number;
}

const PLAYING = 'dealCard|actionLayer|cardMjFan|.*(dealBtnLayer|start|continue|trust|close)';
const LEAVING = '.*(quit|exit|btnBack|dismiss|changeTab)';

const LOGIN = '^loading (: checkBgNode.*checkToggle|LoginBtn.*(btn-gold|wxLoginBtn)|messageBox.*ok$)';
const ENDING_APP = '^loading LoginBtn.*node#1/node$';

/** At the other game's table he looks for the door. */
const playing = (scene: string, way: string, restlessness = 0.005): Mood => ({
  longsFor: scene,
  restlessness,
  likes: new RegExp(
    `^${scene} (${PLAYING})|^hall .*(${way}|close)|^(?!${scene})\\d+ (${LEAVING}|.*ok$)|${LOGIN}`,
    'i',
  ),
  shuns: new RegExp(`^${scene} ${LEAVING}|${ENDING_APP}`, 'i'),
});

const inRooms = 'gameBtn|roomItem|quickStart';
const amongFriends = 'haoYou|btnCreate|tabs/\\d';

/** Between a hand and another app. */
const DISTRACTED = 0.05;

export const AT_TABLES: Mood[] = [
  playing('42038', inRooms),
  playing('42092', inRooms),
  playing('42038', inRooms, DISTRACTED),
  playing('42092', inRooms, DISTRACTED),
  playing('42038', amongFriends),
  playing('42092', amongFriends),
];

export const MOODS: Mood[] = [
  ...AT_TABLES,
  { longsFor: 'loading' },
  { longsFor: 'loading' },
  { likes: /^hall : |close|btnBack/i },
  {},
  {},
  {},
];

export const HOMESICK: Mood = { likes: /close|(?<!feed)back|quit|exit|dismiss|leave|ok$/i };

/** How often he does what he likes, if he can. */
const STEADINESS = 0.7;

export function fancied(targets: Target[], { likes, shuns }: Mood, random: Random): Target[] {
  const allowed = targets.filter(({ name }) => !shuns?.test(name));
  const liked = allowed.filter(({ name }) => likes?.test(name));
  return liked.length && random() < STEADINESS ? liked : allowed;
}
