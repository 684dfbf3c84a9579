import { md5 } from 'js-md5';
import { loop, ports, scenes, type UpdateEvent, type UpdateManager, type UpdatePort } from '#engine';
import { single } from '#src/Game/fromework/global/single';
import { Scene, UIPath } from '../client/global/enum/game/Const';
import { PopHelper } from '../client/global/PopHelper';
import { LanguageModel } from '../client/model/LanguageModel';
import { UpdateModel } from '../client/model/UpdateModel';
import { UIHelper } from '../fromework/helper/UIHelper';
import { FOLDER, localVersion, prepareManifest, versionOf } from './localManifest';
import { UpdateNotice } from './UpdateNotice';
import { versionCompareHandle } from './versionCompareHandle';

const DOWNLOADS = 32;
const TRIES = 5;
/** Set when the player restarts in order to take an update that was put off. */
const TAKE_AT_ONCE = 'isUpdateInLobby';
const SEARCH_PATHS = 'HotUpdateSearchPaths';

type Handler = (event: UpdateEvent) => void;

/** Downloads new data files during play, once a run and only on phones. They take effect after a restart. */
export class SilentConfig {
  static getInstance(): SilentConfig {
    return single(SilentConfig);
  }

  private isFirst = true;
  /** An update waits to be announced in the lobby. */
  private isFinish = false;
  private _am: UpdateManager | null = null;
  private _manifestUrl = '';
  private packagedVersion = '';
  private _updating = false;
  private _failCount = 0;
  private handler: Handler | null = null;

  /** `project`: the manifest among the build's data files. */
  StartUpFunc(project: string): void {
    if (!this.isFirst) return;
    this.isFirst = false;
    const { updates, content } = ports();
    if (!updates) return;
    const read = content.read('resources', project, '').catch(() => '');
    void read.then((packaged) => loop.guard(() => this.start(updates, packaged)));
  }

  /** Announces a finished update, but only in the lobby: elsewhere it waits for the player's return. */
  HotUpdateFinish(): void {
    if (!this.isFinish || scenes.current.name !== Scene.Lobby) return;
    this.isFinish = false;
    UIHelper.Instance.addMaskLayer(UIPath.SilentHotUpdate, () => this.useFiles());
  }

  checkUpdate(): void {
    const { _am } = this;
    if (!_am || this._updating) return;
    if (!_am.initialised) _am.load(this._manifestUrl);
    if (_am.localVersion === null) {
      console.log('Failed to load local manifest ...');
      return;
    }
    this.begin(this.onChecked);
    _am.check();
  }

  private start(updates: UpdatePort, packaged: string): void {
    const url = UpdateModel.Instance.serverConfig?.silent_update_url;
    const path = url ? prepareManifest(packaged, url) : null;
    this.packagedVersion = versionOf(packaged);
    UpdateModel.Instance.updateVersion = localVersion(packaged);
    if (path === null) return;
    this._manifestUrl = path;
    this._am = updates.create({
      folder: ports().files.folder + FOLDER,
      concurrent: DOWNLOADS,
      compare: versionCompareHandle,
      verify: (_path, content, digest) => md5(content) === digest,
      event: (event) => this.handler?.(event),
    });
    this.checkUpdate();
  }

  // ---- the check

  private readonly onChecked: Handler = ({ code }) => {
    switch (code) {
      case 'no-local-manifest':
      case 'manifest-download-failed':
      case 'manifest-parse-failed':
        this.end();
        this.showError();
        break;
      case 'up-to-date':
        this.end();
        this.announceForgotten();
        break;
      case 'new-version':
        this.end();
        UpdateModel.Instance.hotUpdateSize = this._am?.totalBytes ?? 0;
        if (UpdateModel.Instance.serverConfig?.is_hot_update) this.askPlayer();
        else this.hotUpdate();
    }
  };

  /** Announces an update that an earlier run has downloaded, but not announced before the app was closed. */
  private announceForgotten(): void {
    const { _am } = this;
    const isNewer = versionCompareHandle(this.packagedVersion, _am?.localVersion ?? '') < 0;
    const inUse = ports().updates?.searchPaths ?? [];
    if (!isNewer || _am?.searchPaths.every((path) => inUse.includes(path))) return;
    this.isFinish = true;
    this.HotUpdateFinish();
  }

  private askPlayer(): void {
    const type = UpdateModel.Instance.hotUpdateNotice?.hot_update_type;
    const { store } = ports();
    if (type !== 1 && type !== 2) {
      this.hotUpdate();
    } else if (store.get(TAKE_AT_ONCE) === 'true') {
      store.set(TAKE_AT_ONCE, 'false');
      this.hotUpdate();
    } else {
      UIHelper.Instance.addMaskLayer(UIPath.UpdateNotice, (node) =>
        node.get(UpdateNotice)?.show(true, (isUpdate) => {
          if (isUpdate) this.hotUpdate();
          else UpdateModel.Instance.isJumpHotUpdate = true;
        }),
      );
    }
  }

  // ---- the download

  private hotUpdate(): void {
    if (!this._am || this._updating) return;
    this._failCount = 0;
    this.begin(this.onDownload);
    this._am.update();
  }

  private readonly onDownload: Handler = ({ code, asset, message }) => {
    switch (code) {
      case 'no-local-manifest':
      case 'manifest-download-failed':
      case 'manifest-parse-failed':
      case 'up-to-date':
        this.end();
        this.showError();
        break;
      case 'finished':
        this.end();
        this.isFinish = true;
        this.HotUpdateFinish();
        break;
      case 'failed':
        console.log('Update failed. ', message);
        this.retry();
        break;
      case 'error-updating':
        console.log(asset, message);
        break;
      case 'decompress-failed':
        console.log(message);
    }
  };

  private retry(): void {
    this._failCount++;
    if (this._failCount < TRIES) {
      this._am?.downloadFailed();
      return;
    }
    this.end();
    this.showError();
  }

  /** Lets the client look for files among the downloaded ones first, at once and after every restart. */
  private useFiles(): void {
    const { updates, store } = ports();
    if (!updates || !this._am) return;
    const paths = [...new Set([...this._am.searchPaths, ...updates.searchPaths])];
    store.set(SEARCH_PATHS, JSON.stringify(paths));
    updates.searchPaths = paths;
  }

  private begin(handler: Handler): void {
    this.handler = handler;
    this._updating = true;
  }
  private end(): void {
    this.handler = null;
    this._updating = false;
  }

  private showError(): void {
    PopHelper.Instance.showAlert({
      title: LanguageModel.getString('PROMPT_NOTICE'),
      content: LanguageModel.getString('PROMPT_ERROR'),
      rightTitle: LanguageModel.getString('PROMPT_RETRY'),
      rightCallFunc: this.checkUpdate,
      cancelCallFunc: this.checkUpdate,
      target: this,
    });
  }
}
