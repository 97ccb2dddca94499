using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>Runs the tutorial.</summary>
public sealed class FtueManager : Component
{
    private static FtueManager? _instance;

    public static FtueManager? Instance => _instance.Live();

    public static bool CheckAndStartSequence(string id, bool isPrefix) => false;

    public static bool CheckAndStartLevelSequence(string sequenceId) => false;

    public static void CompleteLevelTutorial()
    {
    }

    public static void CatchUp(string sequenceId, int step, bool evenIfCompleted)
    {
    }

    public bool HasCompletedCastle() => SettingsManager.Instance?.HasUnlockedCastleByFTE() == true;

    public void ForceCleanUp()
    {
    }

    protected override void OnCreate() => _instance = this;
}
