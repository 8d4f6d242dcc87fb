/** A request that is answered with a status and a short text for the person. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    text: string,
  ) {
    super(text);
  }
}

/** Each time is given once. */
export const taken = () => new Refusal(409, 'Sorry, this time has just been taken. Please choose another one.');
