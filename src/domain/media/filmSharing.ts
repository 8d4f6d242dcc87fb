const athlete = '\u{1F3CB}\uFE0F\u200D\u2642\uFE0F\u{1F4AA}';

const kinds = new Map([
  ['pcos', 'video - \u{1F6BA}\u{1F440}'],
  ['Isometric', `workout  - ${athlete}`],
  ['Yoga', `workout - ${athlete}`],
  ['recipe', 'recipe - \u{1F372}\u{1F469}\u200D\u{1F373}'],
]);

/** What friends read when a film of the video site is shared; only the exact name of a domain has words of its own. */
export function sharedFilmText(domainClass: string | undefined, site: string, videoId: string): string {
  const kind = kinds.get(domainClass ?? '') ?? 'Health Tv - \u{1F4FA}\u{1F440}';
  return `Hey! Checkout this ${kind} "${site}/watch?v=${encodeURIComponent(videoId)}`;
}
