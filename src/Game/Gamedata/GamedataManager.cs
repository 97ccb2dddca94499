using System.Text;
using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>Owns the game data. The old tables stay in use until the new ones are ready.</summary>
public sealed partial class GamedataManager : Component, IGamedataProvider
{
    private static GamedataManager? _instance;

    private ResponseGameData _serverGamedata = new();

    public static GamedataManager? Instance => _instance.Live();

    public GamedataWrapper? Gamedata { get; private set; }

    public bool Initialized { get; private set; }

    /// <summary>The version of the current tables; empty before the first load.</summary>
    public string Version { get; private set; } = "";

    /// <summary>The hash that was announced with the version.</summary>
    public string Hash { get; private set; } = "";

    /// <summary>The last seven characters of the hash, for version lines.</summary>
    public string ShortHash => Hash[Math.Max(0, Hash.Length - 7)..];

    /// <summary>Called for new tables, before any download callback.</summary>
    public Action? OnDataLoaded { get; set; }

    /// <param name="announced">Null keeps the last announcement.</param>
    public void UpdateGameDataInfo(ResponseGameData? announced) => _serverGamedata = announced ?? _serverGamedata;

    public void DownloadGamedata(Action? onComplete)
    {
        var windows = ServiceLocator.Get<IWindowsManager>();
        windows?.ShowLoading(LoadingViewType.SERVER, blockInput: false, alwaysShow: false);
        DownloadAndParse(_serverGamedata.url, _serverGamedata.hash, _serverGamedata.version, () =>
        {
            windows?.HideLoading(LoadingViewType.SERVER);
            onComplete?.Invoke();
        });
    }

    /// <summary>Does nothing if that version is already loaded.</summary>
    /// <param name="callback">Called when the tables are loaded, but not after a fatal error.</param>
    public void DownloadAndParse(string url, string hash, string version, Action? callback) =>
        App.Observe(DownloadAndParseAsync(url, hash, version, callback));

    private async Task DownloadAndParseAsync(string url, string hash, string version, Action? callback)
    {
        Initialized = false;
        if (Version != version || Gamedata == null)
        {
            var tables = await LoadTables(url, hash);
            if (tables == null || Destroyed)
                return;
            Gamedata = tables;
            Version = version;
            Hash = hash;
            OnDataLoaded?.Invoke();
        }

        Initialized = true;
        callback?.Invoke();
    }

    /// <summary>Downloads the texts of the player's language, falling back to English.</summary>
    public void DownloadAndParseLocalization(string url, Action? callback) => App.Observe(DownloadLocalizationAsync(url, callback));

    private async Task DownloadLocalizationAsync(string url, Action? callback)
    {
        LocalizationWrapper? texts = null;
        try
        {
            texts = await CachedDownload(url, ParseLanguage);
        }
        catch (Exception failure)
        {
            LogManager.LogError($"Error loading localization: {failure.Message}");
        }

        if (Destroyed)
            return;
        if (Gamedata != null)
            Gamedata.SettingsLocalization = texts ?? Gamedata.Localization;
        callback?.Invoke();
    }

    /// <summary>Loads tables from a string, ignoring the server's announcement.</summary>
    public void LoadGameData(string text)
    {
        Gamedata = Parse<GamedataWrapper>(CompressionHelper.StringToBytes(text));
        OnDataLoaded?.Invoke();
    }

    /// <summary>Downloads an uncompressed text without caching it.</summary>
    public void Download(string url, Action<string> callback) => App.Observe(DownloadAsync(url, callback));

    private async Task DownloadAsync(string url, Action<string> callback)
    {
        string text;
        try
        {
            text = Encoding.UTF8.GetString(await PlainHttp.DownloadAsync(url, CompressionHelper.MaxDocumentBytes));
        }
        catch (Exception failure)
        {
            LogManager.LogError($"Error downloading {url}: {failure.Message}");
            RaiseFatalError("ID_ERROR_PROCESSING_REQUEST");
            return;
        }

        callback(text);
    }

    protected override void OnCreate() => _instance = this;

    protected override void OnDestroy() => ServiceLocator.Unregister<IGamedataProvider>(this);

    /// <returns>Null after a fatal error.</returns>
    private static async Task<GamedataWrapper?> DownloadTables(string url, string hash)
    {
        string error = "ID_ERROR_PROCESSING_REQUEST";
        try
        {
            return await CachedDownload(url, document => Parse<GamedataWrapper>(Check(document, hash)));
        }
        catch (WrongHashException failure)
        {
            LogManager.LogError($"Error loading gamedata: {failure.Message}");
            error = "ID_ERROR_INVALID_GD_HASH";
        }
        catch (JsonException failure)
        {
            LogManager.LogError($"Error parsing gamedata -> {failure.Message}", LogChannel.SERVER);
        }
        catch (Exception failure)
        {
            LogManager.LogError($"Error loading gamedata: {failure.Message}");
        }

        RaiseFatalError(error);
        return null;
    }

    private static void RaiseFatalError(string message) =>
        ClientErrorManager.HandleFatalError(message);
}
