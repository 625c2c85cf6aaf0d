import { useEffect } from 'react';
import { nameReporter } from '../../platform/issueReports';
import { useAdBreaks } from '../../shared/ads/adBreaks';
import { useAppSocket } from '../../shared/ask/appSocket';
import { session } from '../../shared/net/session';
import { useAccountNews } from './useAccountNews';
import { useNews } from './useNews';
import { usePush } from './usePush';
import { useReturn } from './useReturn';

/** What the app itself does while a member is signed in, whatever screen is open. It starts in this order. */
export default function Stay() {
  usePush();
  useReporter();
  useAdBreaks();
  useAccountNews();
  useAppSocket();
  useNews();
  useReturn();
  return null;
}

function useReporter() {
  useEffect(() => nameReporter(session.idUserSession, { pseudo: session.pseudoUserSession }), []);
}
