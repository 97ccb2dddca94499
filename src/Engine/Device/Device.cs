namespace Engine;

/// <summary>The machine that the game runs on. Tests and other platforms put their own in its place.</summary>
public static class Device
{
    private static string? tempFolder;

    public static IDevice Current { get; set; } = CreateTemporary();

    /// <summary>The player's machine, with folders of the program's name. Where none can be made the trial goes on.</summary>
    internal static void Start(string program)
    {
        try
        {
            string players = Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
            Current = new DesktopDevice(Directory.CreateDirectory(Path.Combine(players, program)).FullName);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Settings and downloads last only for this run, as the player has no folder for them: {error.Message}");
        }
    }

    /// <summary>Without a window nothing is the player's: whatever is stored is gone afterwards.</summary>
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
