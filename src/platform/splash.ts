/** Takes the launch screen away; done once it has faded. */
export async function hideSplash(): Promise<void> {
  const splash = document.getElementById('splash');
  await splash?.animate({ opacity: 0 }, { duration: 200, fill: 'forwards' }).finished;
  splash?.remove();
}
