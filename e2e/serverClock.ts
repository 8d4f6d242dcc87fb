import { setClockAhead } from './clock';

// Loaded before the local server of a walk, which gives it its own clock.
setClockAhead(Number(process.env.CLOCK_AHEAD));
process.on('message', setClockAhead);
