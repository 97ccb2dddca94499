namespace Engine;

/// <summary>Provides the current device. Tests and other platforms can replace it.</summary>
public static class Device
{
    private static string? tempFolder;

    public static IDevice Current { get; set; } = CreateTemporary();

    /// <summary>Where a program that was started with this folder has its <see cref="IDevice.DataFolder"/>.</summary>
    public static string GetDataFolder(string folder) => Path.Combine(folder, "data");

    /// <summary>
    /// Switches to the real device, with folders named after the program. Keeps the temporary one if they can't be created.
    /// </summary>
    internal static void Start(string program, string? folder = null)
    {
        try
        {
            string players = Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
            Current = new DesktopDevice(Directory.CreateDirectory(folder ?? Path.Combine(players, program)).FullName);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Settings and downloads last only for this run, as the player has no folder for them: {error.Message}");
        }
    }

    /// <summary>Deletes the temporary folder and starts a new temporary device.</summary>
    internal static void Reset()
    {
        Current.StayAwake = false;
        if (Directory.Exists(tempFolder))
            Directory.Delete(tempFolder, recursive: true);
        Current = CreateTemporary();
    }

    private static DesktopDevice CreateTemporary()
    {
        tempFolder = Path.Combine(Path.GetTempPath(), $"engine-{Guid.NewGuid():N}");
        return new DesktopDevice(tempFolder);
    }
}
