const fitness = (name: string, domainClass: string, picture: string) => ({
  name,
  fitness: { name, domainClass, thumbnail: `/content/pictures/${picture}.svg`, level: 'Beginner' },
});

/** The libraries of films, sounds and answers. */
export const libraries: Record<string, object[]> = {
  FITNESS: [
    fitness('Chair exercises for the legs', 'Strength', 'steps'),
    fitness('Ten minutes of stretching', 'Flexibility', 'walk'),
    fitness('Brisk walk at home', 'Endurance', 'walk'),
  ],
  HEALTH_TV: [fitness('Why sleep changes your glucose', 'Diabetes', 'sleep'), fitness('Reading a food label', 'Nutrition', 'millets')],
  MEDITATION: [
    { meditation: { name: 'Evening calm', track: { url: '/content/breathing.wav', oratorName: 'Leela Iyer' } } },
    { meditation: { name: 'Three slow breaths', track: { url: '/content/breathing.wav', oratorName: 'Leela Iyer' } } },
  ],
  FAQ: [
    { faq: { question: 'How do I change my medicines?', answer: 'Open "Medication" on the dashboard and tap the medicine.' } },
    { faq: { question: 'Who sees my readings?', answer: 'You and the coaches of your care team.' } },
  ],
};
