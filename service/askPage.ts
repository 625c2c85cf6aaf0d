import type { World } from './world/world';

const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
const safe = (text: string) => text.replace(/[&<>"]/g, (sign) => signs[sign]!);

/** Where a member's link leads: anybody may ask them something, with or without an account. */
export function askPage(world: World, id: string | null): string {
  const member = world.members.get(Number(id));
  const body = member
    ? `<img src="/app/medias/users/avatars/${encodeURIComponent(member.picture)}" alt="">
<h1>Pose une question à ${safe(member.name)}</h1>
<p>C’est anonyme : @${safe(member.pseudo)} ne saura pas que c’est toi.</p>
<form>
  <input type="hidden" name="id" value="${member.id}">
  <textarea name="question" maxlength="300" rows="4" required aria-label="Ta question" placeholder="Écris ta question…"></textarea>
  <button>Envoyer</button>
</form>
<script>
  const form = document.querySelector('form');
  form.onsubmit = async (event) => {
    event.preventDefault();
    const body = new URLSearchParams(new FormData(form));
    const reply = await fetch('/ask', { method: 'POST', body }).then((response) => response.json(), () => ({}));
    const said = reply.statusCode === 1 ? 'C’est envoyé ! 💜' : reply.error || 'Vérifie ta connexion et réessaie.';
    form.previousElementSibling.textContent = said;
    if (reply.statusCode === 1) form.remove();
  };
</script>`
    : '<h1>Ce lien ne mène à personne</h1><p>Demande-le de nouveau à la personne qui te l’a envoyé.</p>';
  return `<!doctype html>
<html lang="fr">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Rozider</title>
<link rel="stylesheet" href="/legal/style.css">
<body class="ask"><main>${body}</main></body>
</html>`;
}
