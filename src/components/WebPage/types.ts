export interface WebPageProps {
  url?: string;
  title?: string;
  onLoaded: () => void;
}
