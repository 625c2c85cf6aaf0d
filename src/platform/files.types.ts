/** A file on the device, for as long as the app runs. */
export interface LocalFile {
  uri: string;
  /** The name it has for others. */
  name: string;
  /** Its media type, such as "image/jpeg". */
  type: string;
}
