import NodeEnvironment from 'jest-environment-node';

/** Runs a test file in the time zone that its first comment names after `@zone`. */
export default class ZoneEnvironment extends NodeEnvironment {
  private readonly usualZone = process.env.TZ;
  private readonly zone: string;

  constructor(...[config, context]: ConstructorParameters<typeof NodeEnvironment>) {
    super(config, context);
    this.zone = String(context.docblockPragmas.zone);
  }

  override async setup() {
    process.env.TZ = this.zone;
    await super.setup();
  }

  override async teardown() {
    process.env.TZ = this.usualZone;
    await super.teardown();
  }
}
