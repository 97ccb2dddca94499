using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The pictures of heroes and foes, by the icon name in the game data.</summary>
public static class CharacterPortraits
{
    /// <param name="isRound">Only the face.</param>
    /// <returns>A common picture for an unknown name.</returns>
    public static Sprite? Load(string iconName, bool isRound)
    {
        string suffix = isRound ? "" : "_card";
        return UIPrefabsManager.LoadSprite(Const.CHARACTER_ICONS_DIR + iconName + suffix)
            ?? UIPrefabsManager.LoadSprite(Const.CHARACTER_CARD_DEFAULT_ICON + suffix);
    }
}
