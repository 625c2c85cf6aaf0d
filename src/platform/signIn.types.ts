export type SignIn =
  | {
      outcome: 'done';
      /** Signed by the provider; the service checks it. */
      token: string;
      /** Empty from Apple: the service reads it from the token. */
      email: string;
      /** Given and family name, as far as the provider tells. */
      name: string;
    }
  | { outcome: 'cancelled' }
  | { outcome: 'failed'; code: string };
