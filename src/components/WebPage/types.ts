/** Where a page's view has got to. */
export interface PageState {
  url: string;
  canGoBack: boolean;
  loading: boolean;
}

export interface WebPageProps {
  url?: string;
  title?: string;
  onLoaded: () => void;
  onNavigation?: (state: PageState) => void;
  /** Called for Escape typed in the page. */
  onEscape?: () => void;
}
