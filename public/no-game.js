// Runs after the game's first script, which takes this link away. Where it is still there, that script has failed.
for (const link of document.querySelectorAll('a#launch-failure')) {
  link.style.visibility = 'visible';
  link.onclick = (event) => {
    event.preventDefault();
    fetch(location.href, { cache: 'no-store' }).then(
      ({ ok }) => ok && location.reload(),
      () => {},
    );
  };
}
