/** How long an iPhone's sheet takes to slide in, or out again. */
const SLIDES_FOR = 400;

/**
 * An iPhone's own sheets, for choosing, sharing and paying; on Android they are other apps. Each is shown by what
 * is topmost. While one is still leaving, nothing can show a second: it never comes, and nobody is told.
 */
export class Sheets {
  private shown: string | undefined;

  constructor(private readonly complaints: string[]) {}

  /** Whether one takes all touches, also while it slides. */
  get cover() {
    return this.shown !== undefined;
  }

  /** Opens one for as long as the person needs, and hands over what they did there while it leaves. */
  async during<Result>(name: string, work: () => Promise<Result> | Result): Promise<Result> {
    if (this.shown) {
      this.complaints.push(`${name} was to open while ${this.shown} stood there. It is never shown.`);
      return new Promise<never>(() => undefined);
    }
    this.shown = name;
    await new Promise((resolve) => setTimeout(resolve, SLIDES_FOR));
    try {
      return await work();
    } finally {
      setTimeout(() => (this.shown = undefined), SLIDES_FOR);
    }
  }
}
