namespace Brask.Sarvik.UI;

/// <summary>The roster and the codex.</summary>
public class CardCollectionController : SarvikWindowController
{
    public enum TabName
    {
        None = 0,
        Owned = 1,
        Codex = 2,
    }

    public sealed class Config : WindowConfig
    {
        public TabName Tab;
        public bool ModeReturn;
        public TransitionWindowsInfo? PreviousWindowsState;
    }

    public void Init(Config config) { }

    /// <summary>Takes no more taps: another screen is opening.</summary>
    public void BlockInput() { }
}
