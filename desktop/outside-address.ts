import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { refusal } from './refusal';
import { portalHosts, type Settings } from './settings';

const openers: Partial<Record<NodeJS.Platform, [command: string, ...options: string[]]>> = {
  darwin: ['open'],
  win32: ['rundll32', 'url.dll,FileProtocolHandler'],
};

/**
 * Opens an address in the default browser of the user, if it belongs to the portal or to a host that the settings
 * allow.
 */
export async function openOutside(text: string, settings: Settings): Promise<void> {
  const address = URL.canParse(text) ? new URL(text) : undefined;
  if (!address || !isAllowed(address, settings))
    throw refusal(403, 'This address is not one that may be opened.');
  const [command, ...options] = openers[process.platform] ?? ['xdg-open'];
  // On some systems the command is a shell script, so characters with a special meaning in a shell are percent-encoded.
  const plain = address.href.replace(/['`$()\\]/g, (sign) => `%${sign.charCodeAt(0).toString(16)}`);
  const child = spawn(command, [...options, plain], { stdio: 'ignore', detached: true });
  try {
    await once(child, 'spawn');
  } catch {
    throw refusal(503, 'This machine has no browser to open the address with.');
  }
  child.unref();
}

function isAllowed(address: URL, settings: Settings): boolean {
  if (portalHosts(settings).includes(address.origin)) return /^https?:$/.test(address.protocol);
  return address.protocol === 'https:' && settings.outsideHosts.split(/[\s,]+/).includes(address.host);
}
