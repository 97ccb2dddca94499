using Brask.Pellam;

namespace Brask.Sarvik.Managers;

// What happens inside a sequence. Steps are not played yet: see docs/open-ends.md.
public sealed partial class FtueManager
{
    public static bool Init()
    {
        if (Table != null && SettingsManager.Instance != null)
            return Instance != null;
        LogManager.Log(MissingManagersMessage);
        return false;
    }

    public static void CatchUp(string sequenceId, int step, bool evenIfCompleted)
    {
    }

    public static void ClearBufferedEvents(string? name)
    {
    }

    /// <summary>Ends the sequence without recording it, so that it never holds the game up.</summary>
    private void StartStepPass() => CleanUp();
}
