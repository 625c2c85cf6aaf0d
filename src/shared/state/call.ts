import { defineSlice } from './slice';

interface CallState {
  /** null: no call. */
  callData: CallData | null;
}

export interface CallData {
  idElseUser: string;
  pseudoElseUser: string;
  profileImgElseUser: string;
  /** The member who called. */
  userInitiate: string;
  /** 0 ringing, 1 in call. */
  statusCall: number;
  /** When the connection came up, in milliseconds. */
  dateStart: number | null;
  isConnected: boolean;
  /** The other member is in another call. */
  occuped: boolean;
  localMicOn: boolean;
  localWebcamOn: boolean;
  remoteWebcamOn: boolean;
  /** Flips at each change between the front and the back camera. */
  switchCamera: boolean;
  localMediaStream: object | null;
  remoteMediaStream: object | null;
}

const initial = (): CallState => ({ callData: null });

export const callReducer = defineSlice(initial, { SET_CALL_DATA: 'callData' }, {});
