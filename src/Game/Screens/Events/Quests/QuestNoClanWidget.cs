using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells a player without a clan what he misses.</summary>
public sealed class QuestNoClanWidget : Component
{
    [Handler]
    public void ClickedJoinClan() => new FeatureLink("Clans").Go();
}
