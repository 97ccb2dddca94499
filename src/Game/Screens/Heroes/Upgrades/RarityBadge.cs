using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The small badge of a hero's rarity.</summary>
public static class RarityBadge
{
    /// <summary>Puts it into the middle of the container.</summary>
    public static void Load(int rarity, SceneObject container) =>
        UIPrefabsManager.Load(RarityHelper.RaritySmallInfoPaths[RarityHelper.GetMercenaryRarity(rarity)])?.SetParent(container);
}
