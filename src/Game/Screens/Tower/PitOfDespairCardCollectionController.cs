using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The page with the player's heroes and their health.</summary>
public sealed class PitOfDespairCardCollectionController : SarvikTabViewCell
{
    [Stored] private SimpleCardCollectionController cardCollectionController = null!;

    public override void Init(SarvikWindowController parent, object? tabConfig)
    {
        base.Init(parent, null);
        cardCollectionController.Init(new());
    }
}
