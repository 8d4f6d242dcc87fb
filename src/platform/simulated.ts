const tab = typeof sessionStorage === 'undefined' ? undefined : sessionStorage;

/** What the address says of the simulated phone ("?sensor=45"). The tab remembers it. */
export function simulated(name: string): string | undefined {
  const asked =
    typeof window !== 'undefined' && window.location ? new URLSearchParams(window.location.search).get(name) : null;
  if (asked !== null) tab?.setItem(`simulated ${name}`, asked);
  return asked ?? tab?.getItem(`simulated ${name}`) ?? undefined;
}
