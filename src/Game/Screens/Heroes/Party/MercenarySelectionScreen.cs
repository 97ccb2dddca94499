using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Lists the player's heroes that the opener accepts, and reports the one that is tapped.</summary>
public sealed class MercenarySelectionScreen : SarvikWindowController
{
    public sealed class Config
    {
        public Action<UserMercenary>? OnMercenarySelected;
        public Func<UserMercenary, bool>? ShouldShowMercenaryFunction;
    }

    public void Init(Config config) { }
}
