using Brask.Pellam.Services;
using Engine;

namespace Brask.Pellam;

/// <summary>
/// Turns the identifiers that stand in code and game data into the player's language, at the moment they are shown.
/// </summary>
public sealed partial class LocalizationManager : Component, ILocalizationProvider, ILocalizationManager
{
    public const string DEFAULT_LOCALE = "en";

    private static LocalizationManager? _instance;

    private string defaultLocale = DEFAULT_LOCALE;

    /// <summary>The first is the fallback. "debug" shows the text ids themselves.</summary>
    public static IReadOnlyList<string> language_abbr { get; } = ["en", "fr", "pt", "de", "ru", "es", "it", "debug"];

    public static LocalizationManager? Instance => _instance.Live();

    /// <summary>The language in use: lower case, with "_" between its parts.</summary>
    public static string Locale { get; private set; } = DEFAULT_LOCALE;

    public bool Initialized => _lookupTable.Count > 0;

    string ILocalizationManager.Locale => Locale;

    /// <summary>Takes the device's language and the texts that are installed with the program.</summary>
    public void Initialize()
    {
        SetLocale(defaultLocale);
        LoadOfflineData();
    }

    /// <param name="lang">
    /// A locale such as "pt-BR". An unknown region falls back to its language, an unknown language to English.
    /// </param>
    public void SetLocale(string lang)
    {
        string code = lang.Replace('-', '_').ToLowerInvariant();
        string language = code.Split('_')[0];
        Locale = language_abbr.Contains(code) ? code
            : language_abbr.Contains(language) ? language
            : DEFAULT_LOCALE;
        if (!language_abbr.Contains(language))
            LogManager.LogError("Locale does not exist! Locale=" + code);
    }

    public string GetCountryCode() => Device.Current.Country;

    internal static void ResetLocale() => Locale = DEFAULT_LOCALE;

    protected override void OnCreate()
    {
        _instance = this;
        defaultLocale = Device.Current.Language;
        ServiceLocator.Register<ILocalizationProvider>(this);
        ServiceLocator.Register<ILocalizationManager>(this);
        Translation.Translator = Localize;
    }

    protected override void OnDestroy()
    {
        if (_instance == this)
            Translation.Translator = null;
        ServiceLocator.Unregister<ILocalizationProvider>(this);
        ServiceLocator.Unregister<ILocalizationManager>(this);
    }
}
