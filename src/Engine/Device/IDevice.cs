using System.Numerics;

namespace Engine;

/// <summary>What the game asks of the machine it runs on.</summary>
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

    /// <summary>For what must last: settings and downloads. It exists.</summary>
    string DataFolder { get; }

    /// <summary>For what can be made again. It exists, but the player or the system may empty it.</summary>
    string CacheFolder { get; }

    /// <summary>Bytes that still fit into the data folder.</summary>
    long FreeSpace { get; }

    Reachability Reachability { get; }

    /// <summary>A random text, made at the first start and kept.</summary>
    string Id { get; }

    /// <summary>Keeps the screen from dimming and going to sleep.</summary>
    bool StayAwake { get; set; }

    /// <summary>Shows a web page in the player's browser. False if it is no web address or nothing can show it.</summary>
    bool OpenUrl(string address);

    void Vibrate(bool strong);
}
