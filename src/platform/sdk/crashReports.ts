/** Gets the first three values of an error output. */
type Report = (first: unknown, text: unknown, level: unknown) => void;

let isInstalled = false;

/** Sends what goes to the error output to the phone's crash reports too. */
export function reportErrors(report: Report): void {
  if (isInstalled) return;
  isInstalled = true;
  const output = console.error;
  let isReporting = false;
  console.error = (...values: unknown[]) => {
    // A report that fails may itself end in the error output.
    if (!isReporting) {
      isReporting = true;
      try {
        report(values[0], values[1], values[2]);
      } catch {
        // The error's own output matters more.
      }
      isReporting = false;
    }
    output(...values.slice(0, 4));
  };
}
