export interface CaptchaProps {
  /** The service's address, for which the captcha was made. */
  serverURL: string;
  /** The proof for the service; null when the member gives up or the captcha fails. */
  onDone: (token: string | null) => void;
}
