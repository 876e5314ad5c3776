/** The result codes of one ad network: a block of codes that begins at `base`, with one code for each event. */
function block<Network extends string, Event extends string>(
  network: Network,
  base: number,
  events: Record<Event, number>,
) {
  const names = Object.keys(events) as Event[];
  return Object.fromEntries(names.map(event => [`AD_${network}_${event}`, base + events[event]])) as Record<
    `AD_${Network}_${Event}`,
    number
  >;
}

/** Events that every network reports. */
const common = {
  CLICK_ACTION: 0,
  CLOSE_ACTION: 1,
  ERROR: 2,
  SHOW_ACTION: 3,
  READY_ACTION: 4,
  DONE_ACTION: 5,
  IS_LOADED: 7,
  IS_LOADING: 8,
  LOAD_API: 9,
  CHECK_FAILED: 10,
  SHOW_API: 11,
};

export const adCodes = {
  ...block('VIVO', 60000, { ...common, SUSPEND_ACTION: 6, SHOW_FAILED: 12 }),
  ...block('OPPO', 62000, { ...common, SHOW_ERROR: 12 }),
  ...block('XM', 66000, common),
  ...block('YSDK', 70000, common),
  ...block('CSJ', 79000, { ...common, AWARD_ACTION: 6 }),
  ...block('HW', 98000, { ...common, AWARD_ACTION: 6, SHOW_FAILED: 12, PROTOCOL_YES: 20, PROTOCOL_NO: 21 }),
  ...block('TOPON', 121000, { ...common, AWARD_ACTION: 6, SHOW_FAILED: 12 }),
};
