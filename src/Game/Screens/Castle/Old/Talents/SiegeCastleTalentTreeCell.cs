/*
 * Shows one talent of the tree from its game data. Init writes the name and description only; the
 * icon and the level text have their own setters, which a caller has to call separately.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A talent in the tree.</summary>
public sealed class SiegeCastleTalentTreeCell : UIComponentBase
{
    public sealed class Config
    {
        public CastleTalentData TalentData = new();
    }

    [Stored] private Image? _Image = null;
    [Stored] private Label? _NameText = null;
    [Stored] private Label? _LevelText = null;
    [Stored] private Label? _DescriptionText = null;

    public void Init(Config config)
    {
        _NameText.SafeSetText(LocalizeText(config.TalentData.LocName));
        _DescriptionText.SafeSetText(LocalizeText(config.TalentData.LocDesc, config.TalentData.GetFigure(1)));
    }

    /// <summary>
    /// The path is relative to QUESTS_ICONS_DIR, and icon_quest_default from there steps in for a
    /// missing sprite. Without a live image no sprite is loaded.
    /// </summary>
    public void SetIcon(string iconPath) =>
        _Image.Live()?.Sprite = UIPrefabsManager.LoadSpriteOrDefault(Const.QUESTS_ICONS_DIR + iconPath, Const.QUESTS_ICONS_DIR + "icon_quest_default");

    public void SetLevelText(string text) => _LevelText.SafeSetText(text);
}
