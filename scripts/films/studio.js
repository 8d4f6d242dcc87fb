/* global document, MediaRecorder, performance, requestAnimationFrame */
/**
 * Draws the demo films on a canvas, in a browser that `scripts/makeFilms.ts` opens.
 * Angles are in degrees: 0 points down, 90 to the right, 180 up.
 */
const WIDTH = 640;
const HEIGHT = 360;
/**
 * The y of the ground. Scenes with a person paint a floor 60 tall from here, which runs past the
 * lower edge at 360.
 */
const FLOOR = 318;

/**
 * `back` and `far` are darker shades for the arm and the leg on the far side of the body, so that
 * crossing limbs can be told apart.
 */
const colours = {
  skin: '#c98f6b',
  hair: '#3a2a28',
  shirt: '#3fa796',
  trousers: '#0c608a',
  back: '#2b7f73',
  far: '#0a4e70',
};

/**
 * The point at a distance from another. Sine goes with x and cosine with y, because y grows
 * downwards on a canvas: angle 0 adds the whole length to y, and 180 with length 84 goes from [0,
 * 0] to [0, -84].
 */
const from = ([x, y], angle, length) => {
  const turned = (angle * Math.PI) / 180;
  return [x + Math.sin(turned) * length, y + Math.cos(turned) * length];
};

/** The joints of a pose; the lowest one stands on the floor and the first foot stays where it is. */
function skeleton({ torso, arms, legs, head = torso, foot = 320 }) {
  // The body is first built around a hip at [0, 0] and moved into place at the end, as where it
  // stands depends on joints that aren't known before.
  const hip = [0, 0];
  const neck = from(hip, torso, 84);
  // Gives three points: start, elbow or knee, end. Both angles are measured from straight down, so
  // the lower one doesn't add to the upper. A leg of [78, -8] has its thigh almost level and its
  // shin almost upright.
  const limb = (start, [upper, lower], length) => {
    const joint = from(start, upper, length);
    return [start, joint, from(joint, lower, length)];
  };
  const shapes = {
    neck,
    head: from(neck, head, 30),
    arms: arms.map((arm) => limb(neck, arm, 40)),
    legs: legs.map((leg) => limb(hip, leg, 52)),
  };
  // The head isn't among these, so it has no say in how high the body lies.
  const joints = [hip, neck, ...shapes.arms.flat(), ...shapes.legs.flat()];
  // Puts the lowest joint at y 309, which leaves room for about half the width of a leg. For
  // `standing` that joint is a foot 103.7 below the hip, so everything moves down by 205.3. In
  // other poses a hand or the hip can be the lowest.
  const down = FLOOR - Math.max(...joints.map(([, y]) => y)) - 9;
  // Brings the end of the first leg to x `foot`. While that number is the same in both poses of an
  // exercise, this foot doesn't slide and the rest of the body moves around it.
  const aside = foot - shapes.legs[0][2][0];
  const move = ([x, y]) => [x + aside, y + down];
  return {
    hip: move(hip),
    neck: move(neck),
    head: move(shapes.head),
    arms: shapes.arms.map((arm) => arm.map(move)),
    legs: shapes.legs.map((leg) => leg.map(move)),
  };
}

/**
 * The points become one open line with round ends and corners, so limbs join without gaps.
 */
function stroke(pen, points, width, colour) {
  pen.lineWidth = width;
  pen.strokeStyle = colour;
  pen.lineCap = pen.lineJoin = 'round';
  pen.beginPath();
  // The first `lineTo` of a new path only sets its start, so no `moveTo` is needed.
  points.forEach(([x, y]) => pen.lineTo(x, y));
  pen.stroke();
}

/**
 * Paints from the far side to the near one: second arm and leg, trunk, then first leg and arm. The
 * order of the limbs in a pose therefore decides which is in front. Both hands come after the
 * trunk and stay visible.
 */
function person(pen, pose) {
  const { hip, neck, head, arms, legs } = skeleton(pose);
  stroke(pen, arms[1], 15, colours.back);
  stroke(pen, legs[1], 20, colours.far);
  stroke(pen, [hip, neck], 36, colours.shirt);
  stroke(pen, legs[0], 20, colours.trousers);
  stroke(pen, arms[0], 15, '#56bfae');
  for (const arm of arms) disc(pen, arm[2], 9, colours.skin);
  disc(pen, head, 22, colours.hair);
  // The face is a smaller disc, 18 against 22, moved over the hair by `face`. With [4, 4] hair
  // remains at the top and the back, so the person looks to the right.
  disc(pen, [head[0] + pose.face[0], head[1] + pose.face[1]], 18, colours.skin);
}

function disc(pen, [x, y], radius, colour) {
  pen.fillStyle = colour;
  pen.beginPath();
  pen.arc(x, y, radius, 0, Math.PI * 2);
  pen.fill();
}

function box(pen, x, y, width, height, colour, radius = 6) {
  pen.fillStyle = colour;
  pen.beginPath();
  pen.roundRect(x, y, width, height, radius);
  pen.fill();
}

/**
 * `x` is the middle of the text and `y` its baseline.
 */
function words(pen, text, x, y, size, colour = '#fff') {
  pen.fillStyle = colour;
  pen.font = `700 ${size}px sans-serif`;
  pen.textAlign = 'center';
  pen.fillText(text, x, y);
}

/**
 * Covers the whole canvas and so wipes out the frame before. A scene has to call it first.
 */
function room(pen, [top, bottom], width = WIDTH, height = HEIGHT) {
  const light = pen.createLinearGradient(0, 0, 0, height);
  light.addColorStop(0, top);
  light.addColorStop(1, bottom);
  pen.fillStyle = light;
  pen.fillRect(0, 0, width, height);
}

/** Between two poses, there and back again. */
const between = (one, other, share) =>
  Array.isArray(one) ? one.map((part, place) => between(part, other[place], share)) : one + (other - one) * share;

/**
 * Goes through the parts of the first pose, so a part that stands in the second alone is lost.
 * Angles are mixed as plain numbers and don't take the shorter way round: from -90 to 186 an arm
 * passes 48 at the half, sweeping down past the legs.
 */
function mix(one, other, share) {
  return Object.fromEntries(Object.keys(one).map((part) => [part, between(one[part], other[part], share)]));
}

/**
 * Runs from 0 to 1 and back within a period, slowly at both ends. With a period of 3 it gives 0 at
 * the start, 0.5 at 0.75 seconds, 1 at 1.5 and 0 again at 3. A period that divides the length of
 * the film evenly ends it in the pose it began with.
 */
const swing = (seconds, period) => (1 - Math.cos((seconds / period) * Math.PI * 2)) / 2;

/**
 * Arms and legs are a few degrees apart, so the far ones show behind the near ones. Many poses
 * spread this and replace some of its parts.
 */
const standing = {
  torso: 180,
  arms: [[8, 4], [-8, -4]],
  legs: [[4, 4], [-4, -4]],
};

/** Which way a face looks. */
const ahead = [4, 4];
/**
 * For people who lie on their back: a negative y moves the face towards the ceiling.
 */
const up = [3, -6];

/** Two poses, the seconds from one to the other and back, what stands around. */
const exercise =
  (one, other, period, { sky = ['#e4f3f6', '#bfe3ee'], floor = '#8cc4d8', around = () => undefined } = {}) =>
  (pen, seconds) => {
    // From back to front: wall colour, floor, furniture, person. Whatever `around` draws is
    // therefore behind the person.
    room(pen, sky);
    box(pen, 0, FLOOR, WIDTH, 60, floor, 0);
    around(pen);
    // The defaults are written into both poses before mixing, as `mix` needs the same parts in
    // each. `camel` begins without `head` and `face`, so these start as 180 and [4, 4]; halfway to
    // 250 and [-3, -6] they are 215 and [0.5, -1].
    person(
      pen,
      mix(
        { head: one.torso, foot: 320, face: ahead, ...one },
        { head: other.torso, foot: 320, face: ahead, ...other },
        swing(seconds, period),
      ),
    );
  };

const morning = { sky: ['#fdf0dc', '#f9d9a8'], floor: '#e08e45' };
const evening = { sky: ['#e6e4f6', '#c9c4ea'], floor: '#8c84c8' };
/**
 * Stands on the floor with its left side at x 452. The `foot` of a pose must suit it: in `press`
 * the near hand goes from about x 437 to 447, just short of the wall.
 */
const wall = { around: (pen) => box(pen, 452, 40, 22, FLOOR - 40, '#5f9fb8', 0) };
const chair = {
  around(pen) {
    // The two uprights end at y 318, the floor (160 + 158 and 250 + 68). A change of their top
    // needs a change of their height too.
    box(pen, 196, 244, 76, 12, '#a5673f');
    box(pen, 190, 160, 12, 158, '#8a5432');
    box(pen, 260, 250, 10, 68, '#8a5432');
  },
};

/** One that people sit down on. */
const seat = {
  around(pen) {
    // The seat is lower than that of `chair`, at y 266. In `chair-stand` the hip comes down to
    // about y 250 and the trunk is 36 wide, so its rounded end meets the seat.
    box(pen, 188, 180, 12, 138, '#8a5432');
    box(pen, 196, 266, 84, 12, '#a5673f');
    box(pen, 266, 272, 10, 46, '#8a5432');
  },
};

/** Seen from the front: somebody on a chair who turns to one side and then to the other. */
function twist(pen, seconds) {
  // One turn to each side in 6 seconds, the usual length of a film: fully to the right at 1.5, to
  // the left at 4.5.
  const turn = Math.sin((seconds / 6) * Math.PI * 2);
  // One set of coordinates serves both directions: `side` mirrors it and `far` tells how much of
  // the turn is done. The mirroring flips when `far` is 0, where the two arms are each other's
  // mirror image, so nothing jumps.
  const side = turn < 0 ? -1 : 1;
  const far = Math.abs(turn);
  // Measures x from the middle of the picture, on the side of the turn. A hand at 40 is at x 360
  // in a turn to the right and at 280 in one to the left.
  const at = (x, y) => [320 + side * x, y];
  /** From where a hand rests to where it goes. */
  const reach = (rest, aim) => at(rest[0] + (aim[0] - rest[0]) * far, rest[1] + (aim[1] - rest[1]) * far);
  room(pen, evening.sky);
  box(pen, 0, FLOOR, WIDTH, 60, evening.floor, 0);
  box(pen, 252, 112, 136, 12, '#8a5432');
  box(pen, 252, 112, 12, 206, '#8a5432');
  box(pen, 376, 112, 12, 206, '#8a5432');
  box(pen, 252, 236, 136, 14, '#a5673f');
  // Shoulders and trunk get narrower as the body turns: the shoulder goes from 30 to 20 from the
  // middle, the trunk below from 56 to 44 wide.
  const shoulder = 30 - far * 10;
  // This arm goes behind the trunk and so is painted before it; the other reaches across the body
  // and comes after.
  stroke(pen, [at(shoulder, 138), reach([52, 178], [70, 150]), reach([44, 226], [64, 112])], 15, colours.back);
  for (const leg of [-1, 1]) {
    stroke(pen, [at(leg * 16, 234), at(leg * 36, 246), at(leg * 36, 306)], 22, colours.trousers);
    stroke(pen, [at(leg * 36, 308), at(leg * 44, 309)], 16, colours.far);
  }
  stroke(pen, [[320, 142], [320, 222]], 56 - far * 12, colours.shirt);
  stroke(pen, [at(-shoulder, 138), reach([-52, 178], [-14, 184]), reach([-44, 226], [40, 212])], 15, '#56bfae');
  disc(pen, reach([-44, 226], [40, 212]), 9, colours.skin);
  disc(pen, reach([44, 226], [64, 112]), 9, colours.skin);
  disc(pen, [320, 88], 24, colours.hair);
  // Uses `turn` with its sign, so the face moves up to 8 to either side while the hair stays.
  disc(pen, [320 + turn * 8, 94], 19 - far * 2, colours.skin);
}

function steam(pen, x, y, seconds) {
  for (let place = 0; place < 3; place++) {
    // Each puff rises 90 and starts again below, about every 2.6 seconds. The three are 30 apart,
    // so they don't begin together. On the way up a puff fades from 0.7 to nothing and grows from
    // 10 to about 21, which hides the jump back.
    const height = (seconds * 34 + place * 30) % 90;
    pen.globalAlpha = 0.7 * (1 - height / 90);
    disc(pen, [x - 44 + place * 44 + Math.sin(seconds * 2 + place) * 8, y - height], 10 + height / 8, '#fff');
  }
  // The canvas keeps its alpha, so what is painted next would otherwise be see-through.
  pen.globalAlpha = 1;
}

function pot(pen, seconds) {
  room(pen, ['#fbe3c2', '#eeb98a']);
  box(pen, 0, 290, WIDTH, 80, '#a5673f', 0);
  steam(pen, 320, 130, seconds);
  box(pen, 210, 150, 220, 140, '#d95d5d', 26);
  box(pen, 176, 180, 288, 18, '#b34545', 9);
  box(pen, 200, 140, 240, 20, '#8f3636', 10);
  // The lower end of the spoon moves 60 to each side and the upper end 1.4 times as far, so it
  // leans as it stirs: at the right it goes from [380, 146] to [434, 40].
  const stir = Math.sin(seconds * 2.6) * 60;
  stroke(
    pen,
    [
      [320 + stir, 146],
      [350 + stir * 1.4, 40],
    ],
    10,
    '#f6c85f',
  );
}

function bowl(pen, seconds) {
  room(pen, ['#d8efd9', '#9bcfa4']);
  box(pen, 0, 290, WIDTH, 80, '#5c9a68', 0);
  const pieces = ['#d95d5d', '#ffe08a', '#3fa796', '#f39c5a', '#7bbf6a', '#d95d5d', '#ffe08a'];
  // The pieces circle on flat ellipses from 30 to 108 wide to each side. With their radius of 20
  // the outermost reaches 128, which stays within the bowl's 150.
  pieces.forEach((colour, place) => {
    const turn = seconds * 1.5 + place * 0.9;
    disc(pen, [320 + Math.cos(turn) * (30 + place * 13), 172 + Math.sin(turn) * 14 - (place % 3) * 6], 20, colour);
  });
  pen.fillStyle = '#fff';
  pen.beginPath();
  // From 0 to pi is the lower half, as y grows downwards. It is painted last and hides the pieces
  // that dip below the rim at y 180.
  pen.ellipse(320, 180, 150, 112, 0, 0, Math.PI);
  pen.fill();
}

function talk(pen, seconds) {
  room(pen, ['#dff3f6', '#a9d8e3']);
  box(pen, 330, 60, 250, 170, '#fff', 16);
  // The curve grows for 3.5 seconds, stays whole until 6 and then starts again.
  const shown = Math.min(1, (seconds % 6) / 3.5);
  // At least two points, as one alone makes no line. At 1.75 seconds there are 20 of the 40; the
  // last of all is at x 556.8, inside the board that ends at 580.
  const curve = Array.from({ length: Math.max(2, Math.round(shown * 40)) }, (_, place) => [
    354 + place * 5.2,
    170 - Math.sin(place / 5) * 38 - place * 0.6,
  ]);
  stroke(pen, curve, 6, '#992b3a');
  stroke(
    pen,
    [[350, 206], [560, 206]],
    3,
    '#8cc4d8',
  );
  box(pen, 0, FLOOR, WIDTH, 60, '#5f9fb8', 0);
  // Added to both angles of the raised arm, so it waves as one piece.
  const wave = Math.sin(seconds * 3) * 14;
  person(pen, { ...standing, arms: [ [110 + wave, 130 + wave], [-10, -4], ], foot: 180, face: ahead });
}

/** What the first film of all tells, a sentence at a time. */
const story = [
  ['Answer a few questions', '?'],
  ['Get a life plan of your own', '✓'],
  ['Food, movement and sleep, day by day', '☀'],
  ['Your coaches are a message away', '♥'],
];

function introduction(pen, seconds) {
  // Three seconds for each sentence. The last frame of a film is drawn at its end or slightly
  // later, where 12 / 3 gives 4; the limit keeps the last sentence in place instead of reading
  // past the list.
  const place = Math.min(story.length - 1, Math.floor(seconds / 3));
  const [sentence, mark] = story[place];
  // Goes from 0 to 1 in the first half second of a sentence. At 3.25 seconds it is 0.5: the second
  // card is half visible and still 15 below its place.
  const arrived = Math.min(1, (seconds - place * 3) * 2);
  room(pen, ['#0c608a', '#3fa796']);
  pen.globalAlpha = arrived;
  box(pen, 262, 50 + (1 - arrived) * 30, 116, 190, '#fff', 18);
  words(pen, mark, 320, 165 + (1 - arrived) * 30, 64, '#992b3a');
  words(pen, sentence, 320, 300, 28);
  // Set back before the dots, which stay while the cards come and go.
  pen.globalAlpha = 1;
  story.forEach((_, dot) => disc(pen, [284 + dot * 24, 335], 5, dot === place ? '#ffe08a' : '#ffffff80'));
}

function unboxing(pen, seconds) {
  // The lid waits 0.8 seconds and then takes one to open.
  const opened = Math.min(1, Math.max(0, seconds - 0.8));
  // This film stands upright, so the size is passed in place of the usual one.
  room(pen, ['#276188', '#0c3f5c'], 360, 640);
  for (let place = 0; place < 24; place++) {
    // Confetti starts at 1.2 seconds with five speeds from 60 to 156 a second. At 3.2 seconds the
    // fastest has risen 312 and about a quarter of its colour is left; at 420 it is gone.
    const flight = Math.max(0, seconds - 1.2) * (60 + (place % 5) * 24);
    // The second factor hides pieces that haven't started, which would otherwise lie on the edge
    // of the box.
    pen.globalAlpha = Math.max(0, 1 - flight / 420) * (flight > 0 ? 1 : 0);
    const aside = Math.sin(place * 2.4) * flight * 0.5;
    disc(pen, [180 + aside, 360 - flight], 6, ['#ffe08a', '#72e3d7', '#f08c9c'][place % 3]);
  }
  pen.globalAlpha = 1;
  box(pen, 90, 360, 180, 130, '#f6c85f', 10);
  box(pen, 168, 360, 24, 130, '#992b3a', 0);
  // The origin moves to the lid's lower left corner, so the lid turns around it like a hinge, up
  // to 70 degrees anticlockwise. `restore` undoes this; without it the next frame would begin with
  // a turned canvas.
  pen.save();
  pen.translate(80, 360);
  pen.rotate((-opened * 70 * Math.PI) / 180);
  box(pen, 0, -34, 200, 34, '#e0a93a', 8);
  pen.restore();
}

/** Every film by name: what it shows at a second, its length, and its size where it isn't the usual one. */
const films = {
  march: {
    draw: exercise(
      { ...standing, arms: [[50, 110], [-30, 20]], legs: [[0, 0], [78, -8]] },
      { ...standing, arms: [[-30, 20], [50, 110]], legs: [[0, 0], [-4, -30]] },
      1.5,
      morning,
    ),
  },
  squat: {
    draw: exercise(
      standing,
      { torso: 158, arms: [[92, 92], [88, 88]], legs: [[80, -16], [76, -20]] },
      3,
      chair,
    ),
  },
  press: {
    draw: exercise(
      { torso: 166, arms: [[92, 92], [88, 88]], legs: [[-14, -14], [-18, -18]], foot: 312 },
      { torso: 154, arms: [[40, 130], [36, 126]], legs: [[-24, -24], [-28, -28]], foot: 312 },
      3,
      wall,
    ),
  },
  circles: {
    draw: exercise(
      { ...standing, arms: [[30, 30], [-30, -30]] },
      { ...standing, arms: [[168, 168], [-168, -168]] },
      3,
      morning,
    ),
  },
  calf: {
    draw: exercise(
      { torso: 170, arms: [[96, 96], [92, 92]], legs: [[24, 0], [-26, -26]], foot: 360 },
      { torso: 164, arms: [[80, 112], [76, 108]], legs: [[44, -10], [-34, -34]], foot: 360 },
      3,
      wall,
    ),
  },
  'forward-bend': {
    draw: exercise(
      { ...standing, arms: [[176, 176], [172, 172]] },
      { torso: 62, arms: [[4, 4], [0, 0]], legs: [[0, 0], [-3, -3]] },
      6,
      evening,
    ),
  },
  tree: {
    draw: exercise(
      { torso: 180, arms: [[160, 196], [-160, -196]], legs: [[0, 0], [-58, 40]] },
      { torso: 177, arms: [[168, 190], [-168, -190]], legs: [[2, 2], [-56, 42]] },
      4,
      evening,
    ),
  },
  warrior: {
    draw: exercise(
      { torso: 180, arms: [[90, 90], [-90, -90]], legs: [[30, 0], [-40, -40]], foot: 400 },
      { torso: 180, arms: [[92, 92], [-92, -92]], legs: [[72, 0], [-52, -52]], foot: 400 },
      5,
      evening,
    ),
  },
  cobra: {
    draw: exercise(
      { torso: 94, arms: [[-82, 80], [-84, 78]], legs: [[-90, -90], [-90, -88]], foot: 190 },
      { torso: 132, arms: [[45, -30], [41, -34]], legs: [[-90, -90], [-90, -88]], foot: 190 },
      5,
      evening,
    ),
  },
  bridge: {
    draw: exercise(
      { torso: -90, arms: [[88, 88], [84, 86]], legs: [[140, 22], [136, 18]], head: -92, foot: 410 },
      { torso: -64, arms: [[80, 90], [76, 86]], legs: [[112, 4], [108, 0]], head: -92, foot: 410 },
      4,
      evening,
    ),
  },
  mountain: {
    draw: exercise(standing, { ...standing, arms: [[172, 178], [-172, -178]] }, 5, evening),
  },
  triangle: {
    draw: exercise(
      { torso: 180, arms: [[90, 90], [-90, -90]], legs: [[32, 32], [-32, -32]], foot: 380 },
      { torso: 112, arms: [[8, 4], [186, 182]], legs: [[32, 32], [-32, -32]], foot: 380 },
      5,
      evening,
    ),
  },
  camel: {
    draw: exercise(
      { torso: 180, arms: [[10, 4], [-10, -4]], legs: [[0, -90], [-4, -90]], foot: 270 },
      { torso: 224, arms: [[2, 6], [-2, 2]], legs: [[-14, -90], [-18, -90]], head: 250, foot: 270, face: [-3, -6] },
      6,
      evening,
    ),
  },
  locust: {
    draw: exercise(
      { torso: 92, arms: [[-86, -88], [-88, -90]], legs: [[-90, -90], [-90, -88]], foot: 190 },
      { torso: 108, arms: [[-100, -96], [-104, -100]], legs: [[-106, -110], [-102, -104]], foot: 190 },
      5,
      evening,
    ),
  },
  corpse: {
    draw: exercise(
      { torso: -90, arms: [[74, 90], [70, 90]], legs: [[90, 90], [87, 90]], foot: 430, face: up },
      { torso: -91, arms: [[76, 90], [72, 90]], legs: [[90, 90], [87, 90]], foot: 430, face: up },
      4,
      evening,
    ),
  },
  'knee-to-chest': {
    draw: exercise(
      { torso: -90, arms: [[80, 92], [76, 88]], legs: [[140, 22], [90, 90]], head: -94, foot: 380, face: up },
      { torso: -90, arms: [[118, 100], [114, 96]], legs: [[206, 62], [90, 90]], head: -104, foot: 330, face: up },
      5,
      evening,
    ),
  },
  staff: {
    draw: exercise(
      { torso: 172, arms: [[-8, -4], [-12, -8]], legs: [[90, 90], [88, 90]], foot: 430 },
      { torso: 181, arms: [[-4, 0], [-8, -4]], legs: [[90, 90], [88, 90]], foot: 430 },
      5,
      evening,
    ),
  },
  child: {
    draw: exercise(
      { torso: 180, arms: [[24, 60], [20, 56]], legs: [[86, -92], [84, -94]], foot: 290 },
      { torso: 98, arms: [[74, 88], [70, 84]], legs: [[86, -92], [84, -94]], head: 72, foot: 290 },
      6,
      evening,
    ),
  },
  // Seen from the front, with crossed legs.
  sitting: {
    draw: exercise(
      { torso: 180, arms: [[36, 30], [-36, -30]], legs: [[78, -82], [-78, 82]], foot: 300 },
      { torso: 180, arms: [[40, 26], [-40, -26]], legs: [[78, -82], [-78, 82]], foot: 300 },
      4,
      evening,
    ),
  },
  lunge: {
    draw: exercise(
      { ...standing, arms: [[30, 150], [-30, -150]], legs: [[22, 10], [-22, -22]], foot: 370 },
      { ...standing, arms: [[30, 150], [-30, -150]], legs: [[80, 0], [-14, -84]], foot: 370 },
      4.8,
      morning,
    ),
  },
  'side-stretch': {
    draw: exercise(
      { ...standing, arms: [[20, 10], [-172, -180]] },
      { ...standing, torso: 158, arms: [[24, 10], [170, 140]] },
      5,
      morning,
    ),
  },
  'chest-opener': {
    draw: exercise(
      { torso: 178, arms: [[-14, -8], [-18, -12]], legs: [[4, 4], [-4, -4]] },
      { torso: 186, arms: [[-46, -50], [-50, -54]], legs: [[4, 4], [-4, -4]], head: 192 },
      4,
      morning,
    ),
  },
  'knee-push-up': {
    draw: exercise(
      { torso: 126, arms: [[2, 0], [-2, -4]], legs: [[-50, -92], [-54, -94]], foot: 220 },
      { torso: 101, arms: [[-98, 6], [-102, 2]], legs: [[-75, -92], [-78, -94]], foot: 220 },
      3,
      morning,
    ),
  },
  'chair-stand': {
    draw: exercise(
      { torso: 176, arms: [[34, 150], [30, 146]], legs: [[86, 0], [82, -4]] },
      { ...standing, arms: [[30, 150], [26, 146]] },
      3,
      seat,
    ),
  },
  'sit-up': {
    draw: exercise(
      { torso: -92, arms: [[60, 96], [56, 92]], legs: [[140, 22], [136, 18]], head: -96, foot: 410 },
      { torso: -158, arms: [[66, 84], [62, 80]], legs: [[140, 22], [136, 18]], head: -166, foot: 410 },
      3,
      morning,
    ),
  },
  'seated-bend': {
    draw: exercise(
      { torso: 180, arms: [[168, 172], [164, 168]], legs: [[90, 90], [88, 90]], foot: 430 },
      { torso: 114, arms: [[70, 84], [66, 80]], legs: [[90, 90], [88, 90]], head: 104, foot: 430 },
      6,
      evening,
    ),
  },
  'chair-twist': { draw: twist },
  pot: { draw: pot },
  bowl: { draw: bowl },
  talk: { draw: talk },
  introduction: { draw: introduction, seconds: 12 },
  unboxing: { draw: unboxing, seconds: 4, width: 360, height: 640 },
};

const asText = (blob) =>
  new Promise((resolve) => {
    const reader = new window.FileReader();
    // A data URL is a short head, a comma and the content in base64. The part after the comma is
    // plain text, which can leave the page and which `makeFilms.ts` turns back into bytes.
    reader.onload = () => resolve(reader.result.split(',')[1]);
    reader.readAsDataURL(blob);
  });

// Put on `window` so that `makeFilms.ts` can ask for the names when it gets none as arguments.
window.filmNames = Object.keys(films);

/** Records one film in its own time; hands back the file and a still of it. */
window.record = async (name) => {
  const { draw, seconds = 6, width = WIDTH, height = HEIGHT } = films[name];
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  document.body.append(canvas);
  const pen = canvas.getContext('2d');
  // The still shows the film at 2.4 seconds, when the first sentence has arrived or the box is
  // open with confetti in the air. A new film should have something to show at that moment.
  draw(pen, 2.4);
  const still = await new Promise((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.72));

  // The stream takes up to 25 frames a second from the canvas. The browser must be able to write
  // H.264 in MP4, as the recorder can't be made with a type it doesn't support.
  const recorder = new MediaRecorder(canvas.captureStream(25), {
    mimeType: 'video/mp4;codecs=avc1.42E01E',
    videoBitsPerSecond: 150_000,
  });
  const pieces = [];
  // `start` is called without an interval, so the data comes after `stop`, before `onstop` is
  // called. Once `ended` is settled, `pieces` is complete.
  recorder.ondataavailable = ({ data }) => pieces.push(data);
  const ended = new Promise((resolve) => (recorder.onstop = resolve));
  const start = performance.now();
  const next = () => {
    // Each frame is drawn for the time that has really passed, so a slow computer skips frames but
    // the film keeps its speed and length.
    const now = (performance.now() - start) / 1000;
    draw(pen, now);
    if (now < seconds) requestAnimationFrame(next);
    else recorder.stop();
  };
  recorder.start();
  next();
  await ended;
  // The same page records the next film, so the canvas isn't left behind.
  canvas.remove();
  return { film: await asText(new Blob(pieces)), still: await asText(still) };
};
