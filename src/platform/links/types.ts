export interface LaunchLink {
  url?: string;
  utmParameters: Record<string, string>;
}

interface AttributionEvent {
  params?: Record<string, unknown>;
}

/** Links that open the app and say where its user comes from. */
export interface Links {
  initialLink(): Promise<LaunchLink | null>;
  /** The link that led to the installation, from the social network. */
  deferredAppLink(): Promise<string | null>;
  onAttributionLink(listener: (event: AttributionEvent) => void): () => void;
}
