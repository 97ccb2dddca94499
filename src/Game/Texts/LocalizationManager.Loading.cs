using Brask.Client;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam;

// Fetching the player's language once the game data is there. Whatever fails, the game goes on in English.
public sealed partial class LocalizationManager
{
    // The language files are beside the game data.
    private ResponseGameData? _serverGamedata;

    /// <summary>The language's own font; without one the templates' fonts serve.</summary>
    public Font? LocFont { get; set; }

    public TextMaterial? LocMaterial { get; set; }

    /// <param name="responseGameData">Null keeps the last announcement.</param>
    public void UpdateGameDataInfo(ResponseGameData? responseGameData) =>
        _serverGamedata = responseGameData ?? _serverGamedata;

    /// <summary>Loads the language behind a loading view.</summary>
    public void DownloadLocdata(Action? onComplete)
    {
        ShowLoading();
        LoadLanguage(() =>
        {
            HideLoading();
            onComplete?.Invoke();
        });
    }

    public void LoadLanguage(Action? cb)
    {
        if (Locale != DEFAULT_LOCALE && !IsOffered(Locale))
            Locale = DEFAULT_LOCALE;
        if (Locale == DEFAULT_LOCALE)
        {
            LoadDictionary();
            cb?.Invoke();
            return;
        }
        DownloadLocalization(Locale, () =>
        {
            LoadDictionary();
            LoadLocAssets(Locale, cb);
        });
    }

    public void DownloadLocalization(string lang, Action? callback)
    {
        if (GamedataManager.Instance is not { } data || GetFolder(_serverGamedata) is not { } folder)
        {
            callback?.Invoke();
            return;
        }
        ShowLoading();
        data.DownloadAndParseLocalization($"{folder}/loc_{lang.ToLowerInvariant()}.json.gzip", () =>
        {
            HideLoading();
            callback?.Invoke();
        });
    }

    /// <summary>Loads the language's font, if it has one.</summary>
    public void LoadLocAssets(string fontid, Action? cb) => Run(LoadFonts($"Localization/{fontid}_Bundle")).Then(_ => cb?.Invoke());

    /// <param name="loc">If empty or "debug", text ids are shown untranslated and the callback isn't called.</param>
    public void SetLanguage(string loc, Action? cb)
    {
        Locale = loc;
        if (loc is not ("" or "debug"))
        {
            LoadLanguage(cb);
            return;
        }
        (LocFont, LocMaterial) = (null, null);
        _dictionaries.Clear();
        _lookupTable = [];
        Translation.Refresh();
    }

    private static string? GetFolder(ResponseGameData? gamedata) =>
        gamedata?.url.LastIndexOf('/') is >= 0 and int end ? gamedata.url[..end] : null;

    /// <summary>Whether the game data offers the language and its texts can be found.</summary>
    private bool IsOffered(string locale) =>
        GamedataManager.Instance is not { } data
        || (GetFolder(_serverGamedata) != null && data.Gamedata?.Constants.GetSupportedLanguages([DEFAULT_LOCALE]).Contains(locale) == true);

    private IEnumerator<Wait> LoadFonts(string bundleId)
    {
        if (AssetManager.Instance is not { } assets)
            yield break;
        yield return Wait.For(assets.LoadBundleAsync(bundleId));
        if (!assets.GetBundle(bundleId, out var bundle))
            yield break;
        foreach (string name in bundle!.Names)
        {
            if (!name.Contains("/fonts") || !name.EndsWith(AssetId.TemplateExtension, StringComparison.Ordinal))
                continue;
            object? asset = assets.LoadAsset(name, AssetManager.AssetStorage.PERMANENT);
            LocFont = asset as Font ?? LocFont;
            LocMaterial = asset as TextMaterial ?? LocMaterial;
        }
    }

    private static void ShowLoading() =>
        ServiceLocator.Get<IWindowsManager>()?.ShowLoading(LoadingViewType.SERVER, blockInput: false, alwaysShow: false);

    private static void HideLoading() => ServiceLocator.Get<IWindowsManager>()?.HideLoading(LoadingViewType.SERVER);
}
