using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The small badge of a hero's rarity.</summary>
public static class RarityBadge
{
    /// <summary>Fills the container with it.</summary>
    public static SceneObject? Load(int rarity, SceneObject container)
    {
        var badge = UIPrefabsManager.Load(RarityHelper.RaritySmallInfoPaths[RarityHelper.GetMercenaryRarity(rarity)]);
        UIUtility.ExpandToParent(container.Transform, badge?.Rect);
        return badge;
    }
}
