/*
 * A codex window with a settings object for its caller to fill, in which hero and previous window
 * state may be null.
 */
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>A hero's page in the codex.</summary>
public sealed class CardCollectionInfoWindow : SarvikWindowController
{
    public sealed class Config
    {
        public UserMercenary? UserMercenary;
        public int Index;
        public bool ModeReturn;
        public TransitionWindowsInfo? PreviousWindowsState;
    }

    public void Init(Config config) { }
}
