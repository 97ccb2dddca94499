using System.Numerics;

namespace Engine;

/// <summary>Information and services of the machine that the game runs on.</summary>
public interface IDevice
{
    /// <summary>"Linux", "Windows" or "macOS".</summary>
    string Platform { get; }

    string Model { get; }

    /// <summary>Name and version of the operating system.</summary>
    string System { get; }

    string Processor { get; }

    string GpuName { get; }

    int MemoryMegabytes { get; }

    /// <summary>The whole screen in pixels.</summary>
    Vector2 ScreenSize { get; }

    float DotsPerInch { get; }

    /// <summary>Two letters, as in "en".</summary>
    string Language { get; }

    /// <summary>Two letters, as in "US".</summary>
    string Country { get; }

    /// <summary>An existing folder for persistent data, such as settings and downloads.</summary>
    string DataFolder { get; }

    /// <summary>An existing folder for data that can be recreated. The player or the system may empty it.</summary>
    string CacheFolder { get; }

    /// <summary>The free bytes on the data folder's drive.</summary>
    long FreeSpace { get; }

    Reachability Reachability { get; }

    /// <summary>A random id, generated at the first start and stored.</summary>
    string Id { get; }

    /// <summary>Keeps the screen from dimming and going to sleep.</summary>
    bool StayAwake { get; set; }

    /// <summary>Opens a web page in the browser. Returns false if the URL isn't http(s) or no browser can be started.</summary>
    bool OpenUrl(string address);

    void Vibrate(bool strong);
}
