/*
 * Declares the window for a hero's details and the config that hands it the hero and the earlier
 * windows' state.
 */
using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>A hero's details.</summary>
public sealed class CharacterInfoController : SarvikWindowController
{
    public sealed class Config : WindowConfig
    {
        public UserMercenary? UserMercenary;
        public bool ModeReturn;
        public TransitionWindowsInfo? PreviousWindowsState;
    }

    public void Init(Config config) { }
}
