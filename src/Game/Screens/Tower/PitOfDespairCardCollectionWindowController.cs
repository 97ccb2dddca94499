namespace Brask.Sarvik.UI;

/// <summary>The player's heroes with their health in the tower.</summary>
public sealed class PitOfDespairCardCollectionWindowController : SarvikWindowController
{
    public sealed class Config : WindowConfig
    {
        public bool ModeReturn;
        public TransitionWindowsInfo? PreviousWindowsState;
    }

    public void Init(Config config) { }
}
