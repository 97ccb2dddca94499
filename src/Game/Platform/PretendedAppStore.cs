using Engine;

namespace Brask;

/// <summary>
/// Stands in for a phone's storage permission and the app store's expansion file. As it is, it describes a desktop, where
/// all content is installed; tests derive phones from it.
/// </summary>
public class PretendedAppStore
{
    public static PretendedAppStore Current { get; set; } = new();

    public readonly Signal<bool> PermissionResult = new();

    public virtual int ApiLevel => 28;

    /// <summary>False where the expansion file comes with the program, so that the player has nothing to allow.</summary>
    public virtual bool NeedsPermission => false;

    /// <summary>Null without external storage.</summary>
    public virtual string? ExpansionFolder => Assets.FindContentFolder();

    /// <returns>Null while the file is missing.</returns>
    public virtual string? FindMainExpansionFile(string folder) => folder;

    public virtual void FetchExpansionFiles()
    {
    }

    public virtual void RequestStoragePermission() => PermissionResult.Raise(true);

    public virtual void OpenAppSettings()
    {
    }

    /// <summary>Leads to the game's page, where it can be rated. A desktop has no such page.</summary>
    public virtual void OpenGamePage()
    {
    }
}
