using Brask.Pellam;
using Engine;

/// <summary>Asks the device for what the engine doesn't offer. This base class serves platforms without a helper of their own.</summary>
public class PlatformHelper : Component
{
    private const ulong MarginBytes = 20_000_000;

    private static PlatformHelper? _instance;

    protected string _deviceID = "";

    /// <summary>Null before <see cref="Initialize"/>.</summary>
    public static PlatformHelper? Instance => _instance.Live();

    public static List<BundleSizeInfo> bundleSizeList { get; } = [];

    public string DeviceID => _deviceID;

    public static void Initialize()
    {
        bundleSizeList.Clear();
        (Scenes.Find(nameof(PlatformHelper)) ?? new SceneObject(nameof(PlatformHelper))).Add<AndroidHelper>();
    }

    /// <returns>Bytes.</returns>
    public virtual ulong GetFreeDiskspace() => ulong.MaxValue;

    public virtual void ShowMessagePopup(string header, string body)
    {
    }

    public virtual void UpdateDeviceUniqueId()
    {
    }

    /// <summary>Compares whole mebibytes, with a margin, and tells the player how many are missing.</summary>
    public bool DoWeHaveEnoughDiskSpace(ulong spaceRequired)
    {
        ulong free = GetFreeDiskspace() >> 20, needed = (spaceRequired + MarginBytes) >> 20;
        if (needed <= free)
            return true;
        var texts = LocalizationManager.Instance!;
        ShowMessagePopup(texts.Localize("ID_BOOT_INSUFFICIENT_STORAGE_TITLE"), texts.Localize("ID_BOOT_INSUFFICENT_STORAGE_DESC", needed - free));
        return false;
    }

    protected override void OnCreate()
    {
        _instance = this;
        _deviceID = Device.Current.Id;
        Object.Persist();
    }
}
