/*
 * Looks up the sheet named by the route's parameters, loads its body lazily and draws it on a
 * ground that receives the sheet's look. A kind without an entry in the table gets a placeholder
 * instead.
 */
import type { RouteProp } from '@react-navigation/native';
import { useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { lazy, useEffect, useState } from 'react';
import { deviceId } from '../../platform/device';
import { postForm } from '../net/requests';
import type { Sheet } from './sheet';
import { SheetGround } from './SheetGround';
import type { SheetKind } from './table';
import { sheets } from './table';
import { UnbuiltSheet } from './UnbuiltSheet';

type ModalRoute = RouteProp<{ Modal: { modalType: SheetKind; params?: object } }, 'Modal'>;

/** Draws every sheet of the table; what it shows and does is its body's. */
export default function Modal() {
  const { modalType, params } = useRoute<ModalRoute>().params;
  const [sheet] = useState(() => sheets[modalType] ?? unbuilt(modalType));
  // `lazy` must run once per opening: a new component type on a later render would remount the
  // body and lose its state.
  const [Body] = useState(() => lazy(sheet.load));
  useSeenReport(sheet);
  return (
    <SheetGround {...sheet}>
      <Body {...params} />
    </SheetGround>
  );
}

function useSeenReport({ popupNumber }: Sheet): void {
  useEffect(() => {
    // Returned as the effect's cleanup, so the report goes out on closing, not on opening.
    if (popupNumber !== undefined) return () => void tellPopupSeen(popupNumber);
  }, [popupNumber]);
}

/** Some information is shown once in a member's life; the service remembers what they have seen. */
export async function tellPopupSeen(value: number): Promise<void> {
  const fields = { type: 'setPopup', value, deviceID: await deviceId() };
  await postForm({ path: '/app/users/userParams.php', fields });
}

function unbuilt(modalType: SheetKind): Sheet {
  const Body: ComponentType = () => <UnbuiltSheet name={modalType} />;
  // Same form as a real entry, so `lazy` treats both alike.
  return { position: 'center', animation: 'fade', load: async () => ({ default: Body }) };
}
