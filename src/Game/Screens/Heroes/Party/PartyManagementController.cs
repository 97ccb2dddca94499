namespace Brask.Sarvik.UI;

/// <summary>The party screen.</summary>
public sealed class PartyManagementController : SarvikWindowController
{
    public sealed class Config : WindowConfig
    {
        public bool ModeReturn;
        public TransitionWindowsInfo? PreviousWindowsState;
    }

    public void Init(Config config) { }
}
