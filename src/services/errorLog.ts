import { crashReports } from '@/platform/crashReports';

export interface ErrorContext {
  screenName?: string;
  /** The step that failed. */
  functionClass?: string;
  /** Who was signed in. */
  id?: string | null;
}

/** The parts of whatever was thrown; a text or a refusal's record has no more than a message. */
function partsOf(error: unknown): { name: string; message: string; stack?: string } {
  if (typeof error !== 'object' || error === null) return { name: 'Error', message: String(error) };
  const { name, message, stack } = error as Partial<Error>;
  return { name: name ?? 'Error', message: message ?? 'Unknown', stack };
}

/** Reports a caught failure with the place where it was caught. */
export function logErrorToConsole(error: unknown, context: ErrorContext = {}): void {
  const { screenName, functionClass, id } = context;
  console.debug('logErrorToConsole1', screenName, functionClass);
  const failure = partsOf(error);
  crashReports.trackError(failure, {
    Message: failure.message,
    StackTrace: failure.stack || 'Unknown',
    User: id || 'Anonymous',
    Screen: screenName ?? 'Unknown',
    Timestamp: new Date().toISOString(),
    functionClass: functionClass ?? 'Unknown',
  });
}

/** Records a named event, such as a failed request. */
export function sendLog(title: string, properties: Record<string, unknown> = {}): void {
  console.debug('title', title);
  crashReports.trackEvent(title, properties);
}
