using Engine;

namespace ZorvSDK.Core;

/// <summary>The build-time settings of the SDK, read once from a text resource.</summary>
public sealed partial class Settings
{
    public const string EnginePackageVersion = "2.33.1";
    public const string settingsAssetName = "ZorvMobileSdkSettingsJson";
    public const string settingsAssetExtension = ".json";

    // Placeholders for a build without the resource. Keys and secrets have none.
    public const string EXAMPLE_SDK_INSTALL_PATH = "Assets/ZorvMobileSdk";
    public const string EXAMPLE_PARTNER_APP_NAME = "example";
    public const string EXAMPLE_APP_ID = "00000000-0000-0000-0000-000000000000";
    public const string EXAMPLE_FACEBOOK_APP_ID = "0";
    public const string EXAMPLE_FACEBOOK_DISPLAY_NAME = "Example";
    public const string EXAMPLE_GOOGLE_APP_ID = "0";
    public const string EXAMPLE_GOOGLE_CLIENT_ID = EXAMPLE_GOOGLE_APP_ID + "-example";
    public const string EXAMPLE_GOOGLE_WEB_CLIENT_ID = "";
    public const string EXAMPLE_TWITTER_CONSUMER_KEY = "";
    public const string EXAMPLE_TWITTER_CONSUMER_SECRET = "";

    private static Settings? instance;

    private string installPath = EXAMPLE_SDK_INSTALL_PATH;
    private string partnerAppName = EXAMPLE_PARTNER_APP_NAME;
    private string appId = EXAMPLE_APP_ID;
    private string facebookAppId = EXAMPLE_FACEBOOK_APP_ID;
    private string facebookDisplayName = EXAMPLE_FACEBOOK_DISPLAY_NAME;
    private string googleClientId = EXAMPLE_GOOGLE_CLIENT_ID;
    private string googleServerKey = EXAMPLE_GOOGLE_WEB_CLIENT_ID;
    private string googleAppId = EXAMPLE_GOOGLE_APP_ID;
    private string twitterConsumerKey = EXAMPLE_TWITTER_CONSUMER_KEY;
    private string twitterConsumerSecret = EXAMPLE_TWITTER_CONSUMER_SECRET;
    private StoreType targetStore;

    public enum StoreType
    {
        Google,
    }

    public static Settings Instance
    {
        get => instance ??= Parse(Assets.Load<TextFile>(settingsAssetName)?.Text);
        internal set => instance = value;
    }

    public static string InstallPath { get => Instance.installPath; set => Instance.installPath = value; }
    public static string QvAppName { get => Instance.partnerAppName; set => Instance.partnerAppName = value; }
    public static string AppId { get => Instance.appId; set => Instance.appId = value; }
    public static string FacebookAppId { get => Instance.facebookAppId; set => Instance.facebookAppId = value; }
    public static string FacebookDisplayName { get => Instance.facebookDisplayName; set => Instance.facebookDisplayName = value; }
    public static string GoogleClientId { get => Instance.googleClientId; set => Instance.googleClientId = value; }
    public static string GoogleWebClientId { get => Instance.googleServerKey; set => Instance.googleServerKey = value; }
    public static string GoogleAppId { get => Instance.googleAppId; set => Instance.googleAppId = value; }
    public static string TwitterConsumerKey { get => Instance.twitterConsumerKey; set => Instance.twitterConsumerKey = value; }
    public static string TwitterConsumerSecret { get => Instance.twitterConsumerSecret; set => Instance.twitterConsumerSecret = value; }
    public static StoreType TargetStore { get => Instance.targetStore; set => Instance.targetStore = value; }

    /// <summary>Puts back the example values of all but the partner app name and the store.</summary>
    public static void ResetAppInformation() => Instance = new Settings { partnerAppName = QvAppName, targetStore = TargetStore };

    /// <summary>A development aid: logs an error if the package's folder is missing.</summary>
    public static void RefreshInstallPath()
    {
        string path = $"{Path.GetDirectoryName(Device.Current.DataFolder)}/{InstallPath}".Replace('\\', '/');
        if (!Directory.Exists(path))
            Log.Error("ZorvMobileSdk directory not exist");
    }

    /// <summary>Finds nothing: only an editor can search the project.</summary>
    public static string SearchDirectory(string folder, string searchName) => "";

    /// <summary>Does nothing: only an editor can save the settings.</summary>
    public static void DirtyEditor()
    {
    }
}
