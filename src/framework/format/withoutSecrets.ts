/** What lets somebody in as the player goes by these names, or by longer ones with them inside. */
const credentials = String.raw`passw|pwd|psw|密码|ssid|session|token|secret|signature|aeskey|identify|\bext\b`;

/** A gift card is money, and where its owner lives is nobody's business. */
const belongings = String.raw`card(?:no|pws)|\b(?:szData|szPhone|rname|mobile|addr(?:ess)?|sfz|idno)\b`;

const names = String.raw`(?:${credentials}|${belongings})\w*`;

/**
 * In quotes, which are escaped as often as JSON was put into JSON; a list of bytes; a session's text; another list or
 * record, of which the end can't be told; or a bare word.
 */
const value = String.raw`(\\*")(?:[^]*?[^\\])??\2|\[[\d,\s]*\]|\{[\w-]*\}|[[{][^]*|[^\s,;&]+`;

const secretName = new RegExp(names, 'i');
const secrets = new RegExp(String.raw`(${names}(?:\\*")?(?:\s*[:：=]\s*|\s+(?=\[)))(?:${value})`, 'gi');

/** For the fields of a record that is to be logged. A "processid" has nothing of an "ssid" but the letters. */
export const isSecret = (name: string): boolean => name !== 'processid' && secretName.test(name);

/** A logged text with everything masked that bears the name of a credential: in JSON, addresses and sentences. */
export const withoutSecrets = (text: string): string => text.replace(secrets, '$1***');
