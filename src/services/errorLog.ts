import { crashReports } from '@/platform/crashReports';

export interface ErrorContext {
  screenName?: string;
  /** The step that failed. */
  functionClass?: string;
  /** Who was signed in. */
  id?: string | null;
}

/** Reports a caught failure with the place where it was caught. */
export function logErrorToConsole(error: unknown, context: ErrorContext = {}): void {
  const { screenName, functionClass, id } = context;
  console.debug('logErrorToConsole1', screenName, functionClass);
  const { name, message, stack } = error instanceof Error ? error : new Error(String(error));
  crashReports.trackError(
    { name, message, stack },
    {
      Message: message,
      StackTrace: stack ?? 'Unknown',
      User: id || 'Anonymous',
      Screen: screenName ?? 'Unknown',
      Timestamp: new Date().toISOString(),
      functionClass: functionClass ?? 'Unknown',
    },
  );
}

/** Records a named event, such as a failed request. */
export function sendLog(title: string, properties: Record<string, unknown> = {}): void {
  console.debug('title', title);
  crashReports.trackEvent(title, properties);
}
