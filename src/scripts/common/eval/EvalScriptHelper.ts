import { documentUrl, loadDocument } from '../../../core/config/remote/remoteDocument';
import { LocalStorageEnum } from '../../../core/enums/LocalStorageEnum';
import { LogUtil } from '../../../core/log/LogUtil';
import { isSigned } from './isSigned';
import './kelpscript/ks';

/** The signatures of the kept scripts. They have an entry of their own, as that of the scripts holds only texts. */
const SIGNATURES = 'eval_config_signature';

/** A script as the release server has it: the members of a class, and the signature over exactly that text. */
interface ScriptFile {
  config?: unknown;
  signature?: unknown;
}

/** What the launch record says about scripts. */
interface HotFixSettings {
  /** In hexadecimal. Without it no script runs. */
  hotFixPublicKey?: string;
}

type Texts = Record<string, unknown>;

/**
 * Mends the client without a new build: runs the scripts that the remote configuration names. They can reach
 * and replace everything, so nothing runs, and nothing is kept, that is not signed.
 *
 * A script stays on the device under its name, and runs at each start until the configuration no longer names
 * it. A changed script therefore gets a new name.
 */
export class EvalScriptHelper {
  /** Runs the scripts at hand before it returns, and fetches the others. */
  hotFixScript(): void {
    const listed: unknown = this.getEvalConfigDataVersion();
    const pending = Array.isArray(listed) ? listed.filter((name) => typeof name === 'string') : [];
    if (pending.length === 0) {
      this.removeLocalEvalConfigData();
      return;
    }
    const scripts = this.readLocalEvalConfigData();
    const signatures = read(SIGNATURES);
    for (const [name, body] of Object.entries(scripts)) {
      const position = pending.indexOf(name);
      if (position >= 0 && this.#isTrusted(name, body, signatures[name])) {
        pending.splice(position, 1);
        LogUtil.log(`远程配置-Eval-本地加载 ${name}`);
        this.runHotFixScript(body);
      } else {
        delete scripts[name];
        delete signatures[name];
      }
    }
    write(scripts, signatures);
    for (const name of pending) this.downloadAndRunHotFixScript(name);
  }

  downloadAndRunHotFixScript(name: string): void {
    const url = documentUrl(appContext.configMgr, name);
    LogUtil.log(`远程配置-Eval-下载开始 ${url.replace(/\?t=\d+$/, '')}`);
    loadDocument(url, (error, file) => {
      if (error) LogUtil.error(`远程配置-Eval-下载失败 ${name}`);
      else if (file) this.#take(name, file);
    });
  }

  #take(name: string, { config, signature }: ScriptFile): void {
    if (!config) {
      LogUtil.error(`远程配置-Eval-下载失败 ${name}`);
      this.removeLocalEvalConfigData();
      return;
    }
    if (!this.#isTrusted(name, config, signature)) return;
    LogUtil.log(`远程配置-Eval-开始执行下载文件 ${config}`);
    this.runHotFixScript(config);
    this.saveEvalItem(name, config, signature);
  }

  /** Reads the entries again each time: several downloads end one after the other. */
  saveEvalItem(name: string, body: string, signature: unknown): void {
    write({ ...this.readLocalEvalConfigData(), [name]: body }, { ...read(SIGNATURES), [name]: signature });
  }

  /** The names of the scripts wanted. */
  getEvalConfigDataVersion(): string[] | undefined {
    return appContext.configMgr.getRemoteGameConfigData()?.evalConfigVersion;
  }

  readLocalEvalConfigData(): Texts {
    return read(LocalStorageEnum.EVAL_CONFIG);
  }

  removeLocalEvalConfigData(): void {
    try {
      appContext.sdk.removeStorageSync(LocalStorageEnum.EVAL_CONFIG);
      appContext.sdk.removeStorageSync(SIGNATURES);
    } catch (error) {
      LogUtil.error(error);
    }
  }

  /** A script does its work in the fields and the constructor of its class. Its errors end here. */
  runHotFixScript(body: string): void {
    try {
      ks.run(`export class Main { ${body} }`, 'Main', globalThis);
    } catch (error) {
      LogUtil.error(error);
    }
  }

  #isTrusted(name: string, body: unknown, signature: unknown): body is string {
    const settings = appContext.configMgr.getGameConfigData() as HotFixSettings | null;
    const isTrusted = isSigned(body, signature, settings?.hotFixPublicKey);
    if (!isTrusted) LogUtil.error(`远程配置-Eval-验证失败 ${name}`);
    return isTrusted;
  }
}

/** An entry that can't be read counts as empty. */
function read(entry: string): Texts {
  try {
    const text: unknown = appContext.sdk.getStorageSync(entry);
    const texts: unknown = typeof text === 'string' && text !== '' ? JSON.parse(text) : null;
    if (typeof texts === 'object' && texts && !Array.isArray(texts)) return texts as Texts;
  } catch (error) {
    LogUtil.error(error);
  }
  return {};
}

/** A full device keeps the scripts from staying, not from running, and not the client from starting. */
function write(scripts: Texts, signatures: Texts): void {
  try {
    appContext.sdk.setStorageSync(LocalStorageEnum.EVAL_CONFIG, JSON.stringify(scripts));
    appContext.sdk.setStorageSync(SIGNATURES, JSON.stringify(signatures));
  } catch (error) {
    LogUtil.error(error);
  }
}
