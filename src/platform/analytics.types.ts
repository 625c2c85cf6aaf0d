export interface ScreenView {
  name: string;
  previous: string;
  /** Already free of anything personal. */
  params: string;
}
