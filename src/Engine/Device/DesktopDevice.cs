/*
 * Answers questions about the computer through .NET and, while the game window is open, through
 * the window; without one, the members that need it fall back to fixed or simulated values. The
 * given folder holds both the data folder, where the id is stored, and the cache. The id is kept
 * in memory after its first use.
 */
using System.Diagnostics;
using System.Globalization;
using System.Net.NetworkInformation;
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>A desktop computer. Its folders are created on first use.</summary>
internal sealed class DesktopDevice(string folder) : IDevice
{
    private string? id;

    public string Platform =>
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";

    public string Model => SystemDetails.Model;

    public string System => RuntimeInformation.OSDescription;

    public string Processor => SystemDetails.Processor;

    public string GpuName => GameWindow.IsOpen ? SystemDetails.GpuName : "none";

    /// <summary>
    /// Shifting by 20 divides by 1,048,576, so 8,589,934,592 bytes give 8192. The runtime counts a
    /// container's memory limit, so this can be less than what is installed.
    /// </summary>
    public int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    public Vector2 ScreenSize => GameWindow.IsOpen ? GameWindow.DisplaySize : Screen.Size;

    public float DotsPerInch
    {
        get
        {
            // Virtual screens and projectors report no physical size; assume the desktop default.
            int millimetres = GameWindow.IsOpen ? Raylib.GetMonitorPhysicalWidth(Raylib.GetCurrentMonitor()) : 0;
            // An inch has 25.4 millimetres: 1920 pixels across 508 millimetres give 96.
            return millimetres > 0 ? ScreenSize.X / millimetres * 25.4f : 96;
        }
    }

    // A system without a locale has the invariant culture.
    public string Language =>
        CultureInfo.CurrentUICulture.Name.Length > 0 ? CultureInfo.CurrentUICulture.TwoLetterISOLanguageName : "en";

    /// <summary>
    /// RegionInfo throws for a culture without a region, so "de-AT" gives "AT", but the neutral
    /// "de" gives "US".
    /// </summary>
    public string Country =>
        CultureInfo.CurrentCulture is { IsNeutralCulture: false, Name.Length: > 0 } culture
            ? new RegionInfo(culture.Name).TwoLetterISORegionName
            : "US";

    /// <summary>
    /// Creating a folder that exists does nothing, so each access also restores one that was
    /// deleted meanwhile.
    /// </summary>
    public string DataFolder => Directory.CreateDirectory(Device.GetDataFolder(folder)).FullName;

    public string CacheFolder => Directory.CreateDirectory(Path.Combine(folder, "cache")).FullName;

    public long FreeSpace => new DriveInfo(DataFolder).AvailableFreeSpace;

    /// <summary>
    /// The check only tells whether a network connection is up, not whether the internet can be
    /// reached, so the answer is at most Local.
    /// </summary>
    public Reachability Reachability => NetworkInterface.GetIsNetworkAvailable() ? Reachability.Local : Reachability.None;

    public string Id => id ??= ReadId();

    public bool StayAwake
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (GameWindow.IsOpen)
                SleepInhibitor.Set(value);
        }
    }

    public bool OpenUrl(string address)
    {
        // URLs may come from a server, and any scheme but http(s) could start a program.
        if (!GameWindow.IsOpen || !Uri.TryCreate(address, UriKind.Absolute, out var uri)
            || (uri.Scheme != Uri.UriSchemeHttps && uri.Scheme != Uri.UriSchemeHttp))
            return false;
        try
        {
            // The shell picks the default browser; without it, the address would be taken for the
            // name of a program. Disposing only releases the handle and doesn't close the browser.
            using var browser = Process.Start(new ProcessStartInfo(uri.AbsoluteUri) { UseShellExecute = true });
            return true;
        }
        catch (Exception error) when (error is InvalidOperationException or global::System.ComponentModel.Win32Exception)
        {
            Log.Warn($"No browser opened {uri}: {error.Message}");
            return false;
        }
    }

    /// <summary>Does nothing: desktops can't vibrate.</summary>
    public void Vibrate(bool strong) { }

    /// <summary>
    /// Returns the stored id, or stores a new one if the file is missing or blank. If reading or
    /// writing fails, the new id is still returned, and the caller keeps it for this run.
    /// </summary>
    private string ReadId()
    {
        string file = Path.Combine(DataFolder, "device-id");
        string newId = Guid.NewGuid().ToString("N");
        try
        {
            if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } kept)
                return kept;
            AtomicFile.Write(file, newId);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The device's id lasts only for this run: {error.Message}");
        }
        return newId;
    }
}
