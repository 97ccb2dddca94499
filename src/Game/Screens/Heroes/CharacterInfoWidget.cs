/*
 * Shows one hero on a set of optional widgets. Init takes level and rarity from an owned hero, or
 * else from the config, and then sets portrait, rarity colour, affinity and class from the game
 * data. Only an owned hero also gets its level text and experience bar from Init; in other cases,
 * and for the name, the caller uses the setters.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows a hero's portrait, name, level, affinity and class. Every part is optional.</summary>
public sealed class CharacterInfoWidget : UIComponentBase
{
    private const string DefaultIcon = "icon_mercenary_default";

    [Stored] private Image? _Image = null;

    /// <summary>The portrait shows only the face.</summary>
    [Stored] private bool _RoundImage = false;
    [Stored] private Label? _NameText = null;
    [Stored] private Label? _LevelText = null;
    [Stored] private IProgressWidget? _ExperienceBarWidget = null;
    [Stored] private AffinityInfoWidget? _AffinityWidget = null;
    [Stored] private ClassInfoWidget? _ClassWidget = null;
    [Stored] private List<Image> _RarityStateNonAwakened = [];
    [Stored] private List<Image> _RarityStateAwakened = [];

    public int Level { get; private set; }
    public int Rarity { get; private set; }

    public void Init(Config config)
    {
        // Done before the check for game data, so Level and Rarity are set even when nothing is
        // drawn.
        var hero = config.UserMercenary;
        (Level, Rarity) = (hero?.Level ?? config.Level, hero?.Rarity ?? config.Rarity);
        if ((hero?.GetGameData() ?? config.MercenaryData) is not { } data)
            return;

        if (hero != null)
            ShowProgress(hero);
        SetIcon(data.Icon);
        var color = UIColorsHelper.GetRarityColor((int)RarityHelper.GetMercenaryRarity(Rarity)).MainColor;
        // The rarity gives the colour, but each image keeps its own alpha.
        foreach (var image in data.IsAwakened ? _RarityStateAwakened : _RarityStateNonAwakened)
            image.Color = color.WithAlpha(image.Alpha);
        _AffinityWidget?.Init(new() { Affinity = data.Affinity });
        _AffinityWidget.SafeSetActive(data.Affinity != SimMercenaryData.AffinityTypes.NEUTRAL);
        _ClassWidget?.Init(new() { Class = data.Class });
    }

    public void SetNameText(string text) => _NameText.SafeSetText(text);

    /// <summary>
    /// Also moves Level, so the property agrees with the text.
    /// </summary>
    public void SetLevelText(int level)
    {
        Level = level;
        _LevelText.SafeSetText(level.ToString());
    }

    public void SetExperienceBar(float fraction) => _ExperienceBarWidget?.Set(fraction);

    public void SetIcon(string icon)
    {
        // A full portrait is stored as "runa_card", a face as "runa"; the default icon takes the
        // same suffix.
        string suffix = _RoundImage ? "" : "_card";
        _Image?.Sprite = UIPrefabsManager.LoadSprite(Const.CHARACTER_ICONS_DIR + icon + suffix)
            ?? UIPrefabsManager.LoadSprite(Const.CHARACTER_ICONS_DIR + DefaultIcon + suffix);
    }

    private void ShowProgress(UserMercenary hero)
    {
        SetLevelText(hero.Level);
        // With 30 of 120 experience the bar stands at 0.25, and at the highest level it is full. A
        // cost below 1 counts as 1, which avoids a division by zero. Without an evolution entry
        // the bar stays as it was.
        if (Gamedata.Evolution.FindByPK(hero.EvoId) is { } evolution)
            SetExperienceBar(hero.Level < evolution.MaxLevel ? (float)hero.Xp / Math.Max(1, evolution.GetXpForLevelUp(hero.Level)) : 1);
    }

    public sealed class Config
    {
        public UserMercenary? UserMercenary;

        /// <summary>Shown with <see cref="Level"/> and <see cref="Rarity"/> when there is no <see cref="UserMercenary"/>.</summary>
        public MercenaryData? MercenaryData;
        public int Level;
        public int Rarity;
    }
}
