/** The catalogue of the feature modules' event names. Each module adds its own when it loads. */
export const EventTarget: { EventName: Record<string, string | number> } = {
  EventName: {},
};

/** A name that the catalogue already holds keeps its value. */
export function addEventNames(names: Record<string, string | number>): void {
  Object.assign(EventTarget.EventName, { ...names, ...EventTarget.EventName });
}
