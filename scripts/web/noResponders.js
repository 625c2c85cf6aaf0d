/** Phones agree by "responders" on whose a finger is. In a browser `shared/ui/Followed.tsx` asks the page. */
export default () => {};
