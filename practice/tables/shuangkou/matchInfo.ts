import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Message } from '#net/messages/Message';
import { Player } from '../../gateway/Player';
import { type MatchScore, matchScores } from '../../gateway/rooms/matchScores';
import type { Company } from '../common/Company';

type Scores = (MatchScore | undefined)[];

/** By seat, in the contest that is held in the table's room; nothing for who takes no part. */
export function matchScoresAt({ table }: Company): Scores {
  const scoreOf = matchScores.get(table.room.flag ?? 0);
  return table.seats.map(sitter => (sitter instanceof Player ? scoreOf?.(sitter) : undefined));
}

/** What a contest's room tells of the scores. With those from `before` a hand it belongs to that hand's result. */
export function matchInfo(company: Company, before?: Scores): Message[] {
  if (!company.table.room.flag) return [];
  const now = matchScoresAt(company);
  const changes = now.map((own, seat) => (own && before?.[seat] ? own.score - before[seat].score : 0));
  return [
    new GL.msgGameMatchInfo({
      bSignUp: now.map(own => !!own),
      nMatchScore: now.map(own => own?.score ?? 0),
      nChangeScore: changes,
      nMatchExtraScore: now.map((own, seat) => (own && changes[seat] ? own.extra : 0)),
      bResult: !!before,
    }),
  ];
}
