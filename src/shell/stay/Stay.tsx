import { useEffect } from 'react';
import { nameReporter } from '../../platform/issueReports';
import { useAdBreaks } from '../../shared/ads/adBreaks';
import { useAppSocket } from '../../shared/ask/appSocket';
import { session } from '../../shared/net/session';
import { added } from '../../shared/open/added';
import { fetchSoon } from '../../shared/open/later';
import { tabNames } from '../../shared/state/tabNames';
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
  useTabsAhead();
  return null;
}

const often = [
  'StoriesShow',
  'windowContent',
  'Profile',
  'MessagesContent',
  'Notifications',
  'contentCreate',
];

/** What is most likely opened next is there when it is touched, one after the other. */
function useTabsAhead() {
  useEffect(() => {
    const wait = setTimeout(async () => {
      for (const name of [...tabNames, ...often]) await fetchSoon(added.screens[name]?.load);
    }, 1000);
    return () => clearTimeout(wait);
  }, []);
}

function useReporter() {
  useEffect(() => nameReporter(session.idUserSession, { pseudo: session.pseudoUserSession }), []);
}
