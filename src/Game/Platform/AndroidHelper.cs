using System.Security.Cryptography;
using System.Text;
using Brask;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;

/// <summary>The platform helper of the game's one platform, on top of the engine's device.</summary>
public sealed class AndroidHelper : PlatformHelper
{
    private const string MacAddressFile = "/sys/class/net/wlan0/address";

    public static int getSDKInt() => PretendedAppStore.Current.ApiLevel;

    /// <param name="oldBehavior">Prefers the hardware address. Without one, the device's stored random id serves.</param>
    public static string generateDeviceUniqueIdentifier(bool oldBehavior) =>
        getMd5Hash(oldBehavior && ReadMacAddress() is { Length: > 0 } address ? address : Device.Current.Id);

    public static string getMd5Hash(string input) =>
        input.Length == 0 ? "" : Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(input)));

    public override ulong GetFreeDiskspace() => (ulong)Math.Max(0, Device.Current.FreeSpace);

    /// <summary>The message has no buttons: it stays until the game ends.</summary>
    public override void ShowMessagePopup(string header, string body) => Alert.Show(new() { Title = header, Message = body, ShowClose = false });

    public override void UpdateDeviceUniqueId() => _deviceID = generateDeviceUniqueIdentifier(oldBehavior: true);

    protected override void OnStart() => UpdateDeviceUniqueId();

    // Most desktops have no such file, so its absence is no error.
    private static string? ReadMacAddress()
    {
        try
        {
            return File.Exists(MacAddressFile) ? File.ReadLines(MacAddressFile).FirstOrDefault()?.Replace(":", "") : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            LogManager.LogError("Cannnot read MAC address: " + failure.Message);
            return null;
        }
    }
}
