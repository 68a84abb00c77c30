// Stands in for the page of a host that the game is embedded in: names the player, and takes payments.

const frame = document.querySelector('iframe');
const payWindow = document.querySelector('dialog');
const price = document.querySelector('.price');
const note = document.querySelector('.note');
const payButton = document.querySelector('.pay');
const hint = note.textContent;

const ask = async (service, question) => {
  const answer = await fetch(`/api/host/${service}`, { method: 'POST', body: JSON.stringify(question) });
  return answer.json();
};

/** Where the browser forbids the storage, or it is full, each visit is that of a new player. */
const attempt = (use) => {
  try {
    return use();
  } catch (error) {
    console.warn(error);
  }
};

const known = attempt(() => JSON.parse(localStorage.getItem('host_player')));
const player = await ask('enter', known ?? {});
attempt(() => localStorage.setItem('host_player', JSON.stringify(player)));

// An invitation is added by hand, also behind a `?` that is there already.
const query = location.search.replaceAll('?', '&');
const address = new URLSearchParams(query);
address.set('gameopenid', player.openId);
address.set('gameopenkey', player.openKey);
frame.src = `/?${address}`;

// Once an invitation has led to the table, the game forgets it. So must this address, or each reload would follow it.
const forgetting = setInterval(() => {
  const game = frame.contentWindow.location.search;
  if (!game || game.includes('inviteCode=')) return;
  clearInterval(forgetting);
  const ownAddress = new URL(location.href);
  const rest = new URLSearchParams(query);
  rest.delete('inviteCode');
  ownAddress.search = rest;
  history.replaceState(null, '', ownAddress);
}, 500);

/** Units of game currency, ten for a yuan. */
let units = 0;

window.addEventListener('message', ({ source, data }) => {
  if (source !== frame.contentWindow || data?.type !== 'pay') return;
  units = data.midasConf.n;
  price.textContent = `¥${units / 10}`;
  note.textContent = hint;
  payButton.disabled = false;
  payWindow.showModal();
});

const finish = (result) => {
  payWindow.close();
  frame.contentWindow.postMessage(result, location.origin);
};

payButton.addEventListener('click', async () => {
  payButton.disabled = true;
  // An answer that got lost is asked for again: an order is paid only once.
  const { errorMsg } = await ask('pay', { ...player, n: units }).catch(() => ({
    errorMsg: '网络异常，请重试',
  }));
  if (!errorMsg) return finish({ paySuccessCode: 1 });
  note.textContent = errorMsg;
  payButton.disabled = false;
});

document.querySelector('.close').addEventListener('click', () => finish({ payCloseCode: 2 }));
payWindow.addEventListener('cancel', (event) => {
  event.preventDefault();
  finish({ payCloseCode: 2 });
});
