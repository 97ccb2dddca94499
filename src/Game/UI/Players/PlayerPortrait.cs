using Brask.Client.Model;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A player is shown with the face of the hero that leads his party.</summary>
public static class PlayerPortrait
{
    /// <summary>The rarity of the leader.</summary>
    public static Color GetFrameColor(UserInfo player) =>
        UIColorsHelper.GetRarityColor(player.PartyInfo.FirstOrDefault() is { } leader ? (int)RarityHelper.GetMercenaryRarity(leader.Rarity) : 0).MainColor;

    /// <param name="suffix">That of a variant of the picture.</param>
    /// <returns>Null without a leader; the default picture if his own is missing.</returns>
    public static Sprite? FindPicture(UserInfo player, string suffix = "")
    {
        var mercenaries = ServiceLocator.Require<IGamedataProvider>().Gamedata?.Mercenaries;
        return mercenaries?.FindByPK(player.PartyInfo.FirstOrDefault()?.GID)?.Icon is { Length: > 0 } icon
            ? UIPrefabsManager.LoadSprite(Const.CHARACTER_ICONS_DIR + icon + suffix) ?? LoadDefault(suffix)
            : null;
    }

    public static Sprite? LoadDefault(string suffix = "") => UIPrefabsManager.LoadSprite(Const.CHARACTER_CARD_DEFAULT_ICON + suffix);
}
