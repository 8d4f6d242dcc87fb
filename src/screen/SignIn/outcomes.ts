/** What the status page says at the end of a registration that cannot go on. */
export const alreadyRegistered = {
  data: 'Email-id Already Registered',
  buttonText: 'Click here to Login',
  status: 'registered',
  offersNewPassword: true,
};

export const withoutLifePlan = {
  data: 'Unable to register participant as Lifeplan is not available. Please contact customer support',
  buttonText: 'Go Back',
  status: 'registered',
};

export const registeredWithGoogle = {
  data: 'You have previously used Google to login. Please login using the same',
  buttonText: 'Go Back',
  status: 'registered',
};

export const passwordChanged = {
  data: 'Password has been changed successfully',
  buttonText: 'Click here to login',
  status: 'passwordchanged',
};
