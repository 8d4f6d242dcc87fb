const RealDate = Date;
let ahead = 0;

/** Puts the clock of a page or a process ahead; it runs on from there. Pages get this function alone, so it uses nothing around it. */
export function putClockAhead(milliseconds: number, Real = Date) {
  const clock = { now: () => Real.now() + milliseconds };
  globalThis.Date = new Proxy(Real, {
    apply: () => new Real(clock.now()).toString(),
    construct: (_, given, made) => Reflect.construct(Real, given.length > 0 ? given : [clock.now()], made) as Date,
    get: (_, name) => (name === 'now' ? clock.now : (Reflect.get(Real, name) as unknown)),
  });
}

/** How far the clock of this process is ahead of the machine's. */
export const clockAhead = () => ahead;

/** Sets the clock of this process, whatever it showed before. */
export function setClockAhead(milliseconds: number) {
  ahead = milliseconds;
  putClockAhead(ahead, RealDate);
}
