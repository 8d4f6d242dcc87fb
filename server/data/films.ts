/*
 * Builds the video library as static data when the module loads. One curried function turns a
 * domain class into a builder, and each builder turns a type, a name, a level, a film name and
 * some details into a complete library item. Four of the builders fill the list of poses,
 * exercises, dishes and women's topics, and the fifth fills the separate list of talks. The
 * picture table at the end is written by hand: its keys join a domain class and a type in lower
 * case with hyphens, so Yoga and Standing give `yoga-standing`.
 */
import type { VideoLibraryItem } from '@/services/records';

/**
 * A closed set, so a misspelt level fails at compile time. The word goes into the item exactly as
 * written here, capital letter included. Not each kind uses all four: the recipes, for example,
 * stay with Basic and Intermediate.
 */
type Level = 'Basic' | 'Intermediate' | 'Advanced' | 'Pro';

/**
 * What an entry says beyond its four leading strings. It is an object because much of it is
 * optional, and a long row of positional strings would be easy to mix up. Only `about` and `steps`
 * must be given; the builder fills in or leaves out the rest.
 */
interface Details {
  /**
   * Needed only where the name itself is not English. Tadasana passes 'Mountain pose', whereas
   * Chair squats passes nothing and gets 'Chair squats' as its `englishName` too. The default
   * replaces a missing value only, so an empty string would be kept as it is.
   */
  english?: string;
  /**
   * Ends up as the item's `description`. It has no default, so an entry without it does not
   * compile.
   */
  about: string;
  /**
   * Becomes `instructions` in the same order, so write the steps in the order of doing them. The
   * type demands a list but not a filled one: an empty array would compile and give an item
   * without instructions.
   */
  steps: string[];
  /** Parts of the body. */
  parts?: string[];
  /**
   * Conditions with which somebody should leave the movement out; it is passed on as `majorCind`.
   * Left out, it becomes an empty list, not a missing field. Only yoga poses and exercises fill it
   * here: Vrikshasana names dizziness and migraine, while Tadasana names nothing.
   */
  avoid?: string[];
  /** Most films lie on the video site; some are files, one is still to be made. */
  lies?: 'file' | 'nowhere';
}

/**
 * The first call fixes the domain class, the second makes one item. `kind('Yoga')('Standing',
 * 'Tadasana', 'Basic', 'mountain', …)` gives an item with domain class 'Yoga', movement class
 * ['Standing'] and the picture `/content/films/mountain.jpg`. The default `english = name` works
 * because parameters are set from left to right, so `name` is known by then; moving it behind the
 * details would break that. Type, name and film are all plain strings, so the compiler does not
 * notice when two of them are swapped.
 */
const kind =
  (domainClass: string) =>
  (type: string, name: string, level: Level, film: string, { english = name, about, steps, parts = [], avoid = [], lies }: Details): VideoLibraryItem => {
    // The film name serves for the picture as well as for the video, and the picture is set even
    // for an entry whose film lies nowhere. It does not identify an item: 'march' stands for
    // Marching on the spot, Step touch, a walk after meals and a talk about insulin. Renaming a
    // picture therefore means changing each entry that shares it.
    const thumbnail = `/content/films/${film}.jpg`;
    // Name and thumbnail stand both on the item and inside `fitness`, from the same values, so the
    // two cannot differ at first. An item gets at most one source for its film. Without `lies`,
    // Tadasana has `videoId: 'mountain'`; with 'file', Trikonasana has `video:
    // '/content/films/triangle.mp4'`; with 'nowhere', Ustrasana has neither. Spreading `false`
    // adds nothing, so the unused key is absent and not merely undefined. Code that plays a film
    // has to expect items with neither key.
    return {
      name,
      thumbnail,
      fitness: {
        name,
        englishName: english,
        description: about,
        domainClass,
        movementClass: [type],
        level,
        thumbnail,
        instructions: steps,
        exerciseTypes: parts,
        majorCind: avoid,
        ...(lies === undefined && { videoId: film }),
        ...(lies === 'file' && { video: `/content/films/${film}.mp4` }),
      },
    };
  };

/**
 * Its entries carry Sanskrit names, so each of them passes `english` as well. Their types, from
 * Standing to Forward bend, each have a `yoga-` key in `typePictures`; a new type needs a key of
 * its own there to have a still.
 */
const yoga = kind('Yoga');
/**
 * The domain class covers everything from warming up to cooling down, stretches and marching
 * included, so don't read it as a description of the single exercise. These names are English
 * already, and `englishName` simply repeats them.
 */
const exercise = kind('Isometric');
/**
 * Dishes use the same shape as movements: the cooking steps land in `instructions`, while
 * `exerciseTypes` and `majorCind` stay empty lists. All of them share two film names, 'pot' and
 * 'bowl', so different dishes show the same picture.
 */
const recipe = kind('recipe');
/**
 * Three of its four types begin with PCOS themselves, which is why keys such as
 * `pcos-pcos-and-diet` in `typePictures` hold the word twice. Its entries borrow film names from
 * the other kinds, such as 'squat' and 'sitting'.
 */
const women = kind('pcos');
/**
 * The only builder that feeds `healthTalks`; the other four feed `films`. Its types, such as Sleep
 * or Food, have no keys in `typePictures`, so a lookup for them there gives undefined.
 */
const talk = kind('HEALTH_TV');

/**
 * Shared by four poses and the chest opener, as the last step each time. A new wording changes all
 * five, so it has to suit lying, sitting and standing alike.
 */
const breathe = 'Breathe calmly through your nose.';
/**
 * Closes the steps of movements that work one side at a time, such as the tree pose or the calf
 * stretch. It points back to what was just done, so it has to come after the steps to be repeated.
 * Like the builders above, it must be defined before the lists: they are evaluated as the module
 * loads, and using a `const` earlier would throw.
 */
const change = 'Change sides and do the same again.';

/** Poses, exercises, dishes and talks. */
export const films: VideoLibraryItem[] = [
  yoga('Standing', 'Tadasana', 'Basic', 'mountain', { english: 'Mountain pose', about: 'Standing well is the beginning of every pose. It straightens the back and calms the mind.', steps: ['Stand with your feet a hand apart and your weight on both of them.', 'Stretch your arms up and make yourself tall.', breathe], parts: ['Core', 'Legs', 'Upper back'] }),
  yoga('Standing', 'Vrikshasana', 'Intermediate', 'tree', { english: 'Tree pose', about: 'Trains your balance and strengthens ankles and thighs.', steps: ['Stand on one leg and lay the sole of the other foot on your calf, never on the knee.', 'Fold your hands over your head and look at a fixed point.', change], parts: ['Legs', 'Core', 'Calf and thighs'], avoid: ['Dizziness', 'Migraine'] }),
  yoga('Standing', 'Virabhadrasana', 'Intermediate', 'warrior', { english: 'Warrior pose', about: 'Strengthens the legs and opens chest and shoulders.', steps: ['Take a long step and turn the front foot forward.', 'Bend the front knee until it stands over the ankle.', 'Stretch your arms out to both sides.', change], parts: ['Legs', 'Buttocks', 'Arms and shoulder'], avoid: ['Knee pain', 'High blood pressure that is not under control'] }),
  yoga('Standing', 'Trikonasana', 'Advanced', 'triangle', { english: 'Triangle pose', about: 'Stretches the side of the body from foot to fingertip.', steps: ['Stand with your legs wide apart and your arms stretched out.', 'Lean to one side and lay your hand on your shin.', change], parts: ['Legs', 'Pelvis', 'Chest'], avoid: ['Slipped disc'], lies: 'file' }),
  yoga('Sitting', 'Dandasana', 'Basic', 'staff', { english: 'Staff pose', about: 'Straightens the back and prepares all sitting poses.', steps: ['Sit with your legs stretched out and your hands beside your hips.', 'Pull your toes towards you and lift your chest.', breathe], parts: ['Core', 'Mid back'] }),
  yoga('Sitting', 'Sukhasana', 'Basic', 'sitting', { english: 'Easy pose', about: 'A comfortable seat for breathing exercises and meditation.', steps: ['Sit with crossed legs, on a folded blanket if you like.', 'Rest your hands on your knees and close your eyes.', breathe], parts: ['Pelvis', 'Lower back'], avoid: ['Knee pain'] }),
  yoga('Sitting', 'Paschimottanasana', 'Advanced', 'seated-bend', { english: 'Seated forward bend', about: 'Stretches the whole back of the body.', steps: ['Sit with your legs stretched out.', 'Bend forward from the hips, with a long back.', 'Hold your shins or feet and let your head hang.'], parts: ['Lower back', 'Legs'], avoid: ['Slipped disc', 'Pregnancy'], lies: 'file' }),
  yoga('Supine', 'Savasana', 'Basic', 'corpse', { english: 'Corpse pose', about: 'The end of every session: body and mind rest.', steps: ['Lie on your back with your arms beside you.', 'Let every part of the body become heavy, from the toes to the head.', 'Stay for five minutes.'], parts: ['Head and neck'] }),
  yoga('Supine', 'Setu Bandhasana', 'Intermediate', 'bridge', { english: 'Bridge pose', about: 'Strengthens back and buttocks and opens the chest.', steps: ['Lie on your back and set your feet up near your buttocks.', 'Lift your hips and hold them for five breaths.', 'Roll down slowly.'], parts: ['Buttocks', 'Lower back', 'Core'], avoid: ['Neck injury'] }),
  yoga('Supine', 'Pavanamuktasana', 'Basic', 'knee-to-chest', { english: 'Wind-relieving pose', about: 'Relaxes the lower back and helps digestion.', steps: ['Lie on your back and pull one knee to your chest.', 'Hold it for five breaths.', change], parts: ['Lower back', 'Pelvis'] }),
  yoga('Backward bend', 'Bhujangasana', 'Basic', 'cobra', { english: 'Cobra pose', about: 'Strengthens the back and opens the chest.', steps: ['Lie on your belly with your hands under your shoulders.', 'Lift head and chest without pushing hard.', 'Hold for five breaths and lower yourself slowly.'], parts: ['Upper back', 'Lower back', 'Chest'], avoid: ['Pregnancy', 'Hernia'] }),
  yoga('Backward bend', 'Shalabhasana', 'Intermediate', 'locust', { english: 'Locust pose', about: 'Strengthens all of the back.', steps: ['Lie on your belly with your arms beside you.', 'Lift your legs, then your chest.', 'Hold for three breaths.'], parts: ['Lower back', 'Buttocks'], avoid: ['Back injury'] }),
  yoga('Backward bend', 'Ustrasana', 'Pro', 'camel', { english: 'Camel pose', about: 'A deep backward bend for people with practice.', steps: ['Kneel with your legs a hand apart.', 'Push your hips forward and reach for your heels.', 'Come up slowly, the head last.'], parts: ['Chest', 'Mid back'], avoid: ['High blood pressure', 'Neck injury'], lies: 'nowhere' }),
  yoga('Forward bend', 'Uttanasana', 'Intermediate', 'forward-bend', { english: 'Standing forward bend', about: 'Stretches the back of the legs and calms the nerves.', steps: ['Stand and stretch your arms up.', 'Bend forward from the hips, with soft knees.', 'Let your head hang and breathe five times.'], parts: ['Legs', 'Lower back'], avoid: ['Glaucoma', 'Dizziness'] }),
  yoga('Forward bend', 'Balasana', 'Basic', 'child', { english: "Child's pose", about: 'A rest between two poses.', steps: ['Kneel and sit back on your heels.', 'Lay your forehead on the floor or on a cushion.', breathe], parts: ['Lower back', 'Pelvis'], avoid: ['Knee pain'] }),

  exercise('Warm Up', 'Marching on the spot', 'Basic', 'march', { about: 'Brings heart and legs going, in any room.', steps: ['Stand upright and lift one knee to the height of your hip.', 'Change legs at an even pace and let your arms swing.', 'Go on for one to three minutes.'], parts: ['Legs', 'Core'], lies: 'file' }),
  exercise('Warm Up', 'Arm circles', 'Basic', 'circles', { about: 'Warms the shoulders before they have to work.', steps: ['Stretch your arms out to both sides.', 'Draw circles, small ones first, then larger ones.', 'Do the same backwards.'], parts: ['Arms and shoulder'] }),
  exercise('Warm Up', 'Calf stretch', 'Basic', 'calf', { about: 'For calves that are stiff from walking or sitting.', steps: ['Stand a step from a wall and lean on it with both hands.', 'Set one foot back and push its heel to the floor.', change], parts: ['Calf and thighs'] }),
  exercise('Warm Up', 'Step touch', 'Basic', 'march', { about: 'Steps to the side that raise your pulse gently.', steps: ['Take a step to the right and bring the left foot to it.', 'Take a step to the left and go on in the rhythm of a song.'], parts: ['Legs', 'Pelvis'] }),
  exercise('Main Workout', 'Chair squats', 'Basic', 'squat', { about: 'The safest way to strong thighs: the chair is always there.', steps: ['Stand in front of a chair with your feet apart.', 'Push your hips back until you nearly sit.', 'Breathe out and stand up again.'], parts: ['Legs', 'Buttocks', 'Knee'], avoid: ['Knee pain'] }),
  exercise('Main Workout', 'Wall press-ups', 'Basic', 'press', { about: 'Strengthens chest and arms without any weights.', steps: ['Stand an arm away from a wall and lay your hands on it.', 'Bend your elbows until your nose nearly touches the wall.', 'Push yourself back.'], parts: ['Chest', 'Arms and shoulder', 'Bicep-tricep'] }),
  exercise('Main Workout', 'Warm lunges', 'Intermediate', 'lunge', { about: 'Works one leg at a time and trains your balance.', steps: ['Take a long step forward.', 'Lower the back knee towards the floor, and come up again.', change], parts: ['Legs', 'Knee', 'Buttocks'], avoid: ['Knee pain', 'Hip replacement'] }),
  exercise('Main Workout', 'Hip bridge', 'Intermediate', 'bridge', { about: 'Strengthens what holds your lower back.', steps: ['Lie on your back with your feet set up.', 'Lift your hips, hold for two seconds, lower them.', 'Repeat ten times.'], parts: ['Buttocks', 'Lower back', 'Core'] }),
  exercise('Main Workout', 'Deep squat hold', 'Advanced', 'squat', { about: 'Holds the lowest point of the squat.', steps: ['Go down into a squat as far as your heels stay on the floor.', 'Hold for twenty seconds with a straight back.'], parts: ['Legs', 'Core'], avoid: ['Knee pain'] }),
  exercise('Main Workout', 'Slow press-ups', 'Pro', 'press', { about: 'Four seconds down, two seconds up.', steps: ['Begin at the wall, then at a table, then on the floor.', 'Lower yourself while you count to four.', 'Push up while you count to two.'], parts: ['Chest', 'Bicep-tricep', 'Core'], avoid: ['Shoulder injury'] }),
  exercise('Cool Down', 'Side stretch', 'Basic', 'side-stretch', { about: 'Lengthens the sides after a workout.', steps: ['Stretch one arm over your head and lean to the other side.', 'Hold for three breaths.', change], parts: ['Core', 'Mid back'] }),
  exercise('Cool Down', 'Hamstring stretch', 'Basic', 'forward-bend', { about: 'For the back of the thighs.', steps: ['Stand with soft knees and bend forward with a long back.', 'Stay where it pulls gently, for thirty seconds.'], parts: ['Legs', 'Calf and thighs'], avoid: ['Slipped disc'] }),
  exercise('Cool Down', 'Chest opener', 'Basic', 'chest-opener', { about: 'Undoes a day at the desk.', steps: ['Fold your hands behind your back.', 'Pull your shoulders back and lift your chest.', breathe], parts: ['Chest', 'Upper back'] }),

  recipe('Herbal Infusions', 'Ginger and tulsi tea', 'Basic', 'pot', { about: 'Warm, spicy and without sugar.', steps: ['Bring two cups of water to the boil.', 'Add a thumb of grated ginger and ten tulsi leaves.', 'Let it draw for five minutes and strain it.'] }),
  recipe('Herbal Infusions', 'Cinnamon water', 'Basic', 'pot', { about: 'For those who miss something sweet.', steps: ['Boil a stick of cinnamon in half a litre of water for ten minutes.', 'Drink it warm, or cold with lemon.'] }),
  recipe('Smoothies', 'Spinach and guava smoothie', 'Basic', 'bowl', { about: 'A glass full of fibre.', steps: ['Blend a handful of spinach, one guava and a cup of curd.', 'Add water until it pours.', 'Drink it at once, with the pulp.'] }),
  recipe('Smoothies', 'Buttermilk with cucumber', 'Basic', 'bowl', { about: 'Cool and light after a walk.', steps: ['Blend half a cucumber with a cup of buttermilk.', 'Season with roasted cumin and a little salt.'], lies: 'nowhere' }),
  recipe('Soups', 'Lentil soup', 'Basic', 'pot', { about: 'Protein and fibre that fill for hours.', steps: ['Wash a cup of red lentils and cook them soft in a litre of water.', 'Fry cumin, garlic and tomato in a spoon of oil and stir them in.', 'Add lemon and coriander.'] }),
  recipe('Soups', 'Drumstick soup', 'Basic', 'pot', { about: 'A clear soup with iron and vitamin C.', steps: ['Cook drumsticks in water until they are soft.', 'Press out the pulp and strain it.', 'Season with pepper and cumin.'] }),
  recipe('Soups', 'Tomato and bottle gourd soup', 'Basic', 'pot', { about: 'Hardly any calories, a lot of taste.', steps: ['Cook tomatoes and bottle gourd with garlic.', 'Blend everything and warm it up again.', 'Serve without cream.'] }),
  recipe('Salads', 'Sprouted moong salad', 'Basic', 'bowl', { about: 'Crisp, with plant protein.', steps: ['Steam a cup of sprouts for three minutes.', 'Mix them with onion, tomato and cucumber.', 'Season with lemon and chaat masala.'] }),
  recipe('Salads', 'Chickpea salad', 'Basic', 'bowl', { about: 'Keeps well in a lunch box.', steps: ['Mix a cup of boiled chickpeas with chopped vegetables.', 'Add a spoon of oil, lemon and coriander.'] }),
  recipe('Breakfast', 'Ragi dosa', 'Intermediate', 'pot', { about: 'Finger millet keeps your glucose steadier than rice.', steps: ['Stir ragi flour, curd and water to a thin batter.', 'Let it rest for twenty minutes.', 'Bake thin dosas with little oil.'] }),
  recipe('Breakfast', 'Vegetable poha', 'Basic', 'bowl', { about: 'Half flakes, half vegetables.', steps: ['Rinse the flattened rice and let it drain.', 'Fry mustard seeds, peas, carrots and beans.', 'Stir in the flakes and steam them for two minutes.'] }),
  recipe('Main Course', 'Foxtail millet pulao', 'Intermediate', 'pot', { about: 'A pulao without white rice.', steps: ['Soak the millet for half an hour.', 'Fry whole spices and vegetables, add millet and twice the water.', 'Cook it covered for fifteen minutes.'] }),
  recipe('Main Course', 'Grilled fish with greens', 'Intermediate', 'pot', { about: 'Good fats and little oil.', steps: ['Marinate the fish in lemon, turmeric and pepper.', 'Grill it for five minutes on each side.', 'Serve it on sautéed greens.'] }),
  recipe('Snacks', 'Roasted makhana', 'Basic', 'bowl', { about: 'Crunches like crisps.', steps: ['Roast fox nuts in a dry pan for eight minutes.', 'Mix them with a little ghee, salt and turmeric.'] }),
  recipe('Snacks', 'Carrot sticks with hummus', 'Basic', 'bowl', { about: 'For the hour between tea and dinner.', steps: ['Blend chickpeas, sesame, garlic and lemon.', 'Cut carrots and cucumbers into sticks.'] }),

  women('Basics of PCOS', 'What polycystic ovaries are', 'Basic', 'talk', { about: 'What happens in the body, in plain words.', steps: ['Write down your questions and take them to your doctor.'] }),
  women('Basics of PCOS', 'Why cycles become irregular', 'Basic', 'talk', { about: 'Hormones, insulin and ovulation.', steps: ['Note the first day of every period.'] }),
  women('PCOS and Diet', 'Meals that keep insulin low', 'Basic', 'bowl', { about: 'What to put on your plate, and in which order to eat it.', steps: ['Begin with vegetables, then protein, then grains.'] }),
  women('PCOS and Diet', 'Sweets without a sugar peak', 'Basic', 'bowl', { about: 'Small, after a meal, and not every day.', steps: ['Eat fruit whole in place of juice.'] }),
  women('PCOS and Workouts', 'Strength training for beginners', 'Intermediate', 'squat', { about: 'Muscles make the body listen to insulin again.', steps: ['Train twice a week, with a day of rest between.'] }),
  women('PCOS and Workouts', 'A walk after every meal', 'Basic', 'march', { about: 'Ten minutes are enough.', steps: ['Set out within half an hour after eating.'] }),
  women('PCOS and Wellness', 'Sleep and hormones', 'Basic', 'talk', { about: 'Why seven hours matter.', steps: ['Go to bed at the same time, at weekends too.'] }),
  women('PCOS and Wellness', 'Breathing against stress', 'Basic', 'sitting', { about: 'Three minutes for bad days.', steps: ['Breathe in for four counts and out for six.'], lies: 'nowhere' }),
];

/** Talks of doctors and coaches. */
export const healthTalks: VideoLibraryItem[] = [
  talk('Sleep', 'Why sleep changes your glucose', 'Basic', 'talk', { about: 'One short night can raise the next day’s readings.', steps: ['Compare your fasting glucose after a good and a bad night.'] }),
  talk('Food', 'Reading a food label', 'Basic', 'bowl', { about: 'Where sugar hides, and what "light" means.', steps: ['Look at 100 grams, not at the portion.'] }),
  talk('Medicines', 'Taking tablets on time', 'Basic', 'talk', { about: 'What to do when you have missed a dose.', steps: ['Never take a double dose. Ask your doctor.'] }),
  talk('Heart', 'Blood pressure at home', 'Intermediate', 'talk', { about: 'How to sit, when to measure, what to write down.', steps: ['Sit quietly for five minutes first.', 'Measure at the same time each day.'] }),
  talk('Feet', 'Looking after your feet', 'Basic', 'calf', { about: 'Two minutes every evening.', steps: ['Look at your soles with a mirror.', 'Show every wound to your doctor.'] }),
  talk('Movement', 'Exercise when you take insulin', 'Advanced', 'march', { about: 'How to keep low glucose away.', steps: ['Measure before you begin.', 'Keep something sweet at hand.'] }),
  talk('Food', 'Festivals and sweets', 'Basic', 'pot', { about: 'Enjoy them without a bad conscience.', steps: ['Choose one sweet and eat it slowly.'] }),
  talk('Mind', 'Talking about diabetes at home', 'Basic', 'talk', { about: 'How family can help, and how not.', steps: ['Say what helps you.'], lies: 'nowhere' }),
];

/** The still that stands for each type of the library, by the name of its picture. */
export const typePictures: Partial<Record<string, string>> = {
  'yoga-standing': 'tree',
  'yoga-sitting': 'sitting',
  'yoga-supine': 'bridge',
  'yoga-backward-bend': 'cobra',
  'yoga-forward-bend': 'forward-bend',
  'isometric-warm-up': 'march',
  'isometric-main-workout': 'squat',
  'isometric-cool-down': 'calf',
  'recipe-herbal-infusions': 'pot',
  'recipe-smoothies': 'bowl',
  'recipe-soups': 'pot',
  'recipe-salads': 'bowl',
  'recipe-breakfast': 'pot',
  'recipe-main-course': 'pot',
  'recipe-snacks': 'bowl',
  'recipe-desserts': 'bowl',
  'pcos-basics-of-pcos': 'talk',
  'pcos-pcos-and-diet': 'bowl',
  'pcos-pcos-and-workouts': 'squat',
  'pcos-pcos-and-wellness': 'sitting',
};
