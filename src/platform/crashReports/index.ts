import { tellAtOnce, tellOutside } from '../outside';

interface Failure {
  name: string;
  message: string;
  stack?: string;
}

const tell = (what: string, report: object) => tellOutside('crashReports', { what, ...report });

/** Where failures are reported to. */
export const crashReports = {
  trackError: (failure: Failure, properties: Record<string, string>) =>
    tellAtOnce('crashReports', { what: 'error', failure, properties }),
  trackEvent: (title: string, properties: Record<string, unknown>) => tell('event', { title, properties }),
  setAttribute: (name: string, value: string) => tell('attribute', { name, value }),
};
