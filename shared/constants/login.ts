/** How the service says that the last password was wrong. */
export const invalidPasswordErrorString = 'Bad password: Invalid password. Server rejected login attempt..'
