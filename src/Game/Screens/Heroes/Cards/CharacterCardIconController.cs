/*
 * Keeps the row of icons on a hero's card in step with a Config. CharacterCardInfoWidget fills the
 * Config and calls Init, which stores it and then runs through the icons one by one. Those methods
 * read the stored Config for rarity and overlays. Later changes of selection or availability go
 * through SetAll, which touches the icons that exist at that moment.
 */
using Brask.Simulation;
using Engine;
using ItemRarity = Brask.Sarvik.UI.RarityHelper.ItemRarity;

namespace Brask.Sarvik.UI;

/// <summary>The small icons on a hero's card. Those that the template lacks are made when they are first needed.</summary>
public sealed partial class CharacterCardIconController : Component
{
    public sealed class Config
    {
        /// <summary>
        /// The flags start as false, so an icon appears only if the caller asks for it.
        /// </summary>
        public bool ShowLevel;
        public bool ShowEvoIdol;
        public bool ShowSkillIdol;
        public bool ShowAffinity;
        public bool ShowClass;
        public bool ShowEquipped;
        public bool ShowLocked;
        public bool ShowCastleEquipped;
        public bool ShowAwoken;
        public int Level;
        /// <summary>
        /// Stays Common on a card without an owned hero, since the rarity is read from the hero.
        /// </summary>
        public ItemRarity Rarity = ItemRarity.Common;
        public SimMercenaryData.ClassTypes Class = SimMercenaryData.ClassTypes.WARRIOR;
        public SimMercenaryData.AffinityTypes Affinity = SimMercenaryData.AffinityTypes.FIRE;
        public bool IsInvalid;
        public bool IsDisabled;
        public bool IsResting;
    }

    [Stored] private SceneObject _Container = null!;
    /// <summary>
    /// Null until the template or the first showing provides the icon, so code that uses these
    /// fields has to allow for null.
    /// </summary>
    [Stored] private CharacterCardIconWidget? _LevelObject = null;
    [Stored] private CharacterCardIconWidget? _AffinityWidget = null;
    [Stored] private CharacterCardIconWidget? _ClassWidget = null;
    [Stored] private CharacterCardIconWidget? _EvoIdolObject = null;
    [Stored] private CharacterCardIconWidget? _SkillIdolObject = null;
    [Stored] private CharacterCardIconWidget? _AwokenObject = null;
    [Stored] private CharacterCardIconWidget? _IsEquippedObject = null;
    [Stored] private CharacterCardIconWidget? _IsLockedObject = null;
    [Stored] private CharacterCardIconWidget? _IsCastleEquippedObject = null;

    private Config _config = new();

    public void Init(Config? config)
    {
        // Without a config the icons stay as they were.
        if (config == null)
            return;
        _config = config;
        // The row is hidden while its icons change and comes back when all are done.
        SetContainerActive(false);
        // Icons that the template lacks join the container in the order of these calls, so the
        // order matters for the row.
        ShowLevelWidget(config.ShowLevel, config.Level);
        ShowAffinityWidget(config.ShowAffinity, config.Affinity);
        ShowClassWidget(config.ShowClass, config.Class);
        ShowEvoWidget(config.ShowEvoIdol);
        ShowSkillWidget(config.ShowSkillIdol);
        ShowAwokenWidget(config.ShowAwoken);
        ShowEquippedWidget(config.ShowEquipped);
        ShowLockedWidget(config.ShowLocked);
        ShowCastleEquippedWidget(config.ShowCastleEquipped);
        SetContainerActive(true);
    }

    public void SetContainerActive(bool isShown) => _Container.Active = isShown;

    public void SetSelected(bool isSelected) => SetAll(static (icon, value) => icon.ShowSelectedOverlay(value), isSelected);

    /// <summary>
    /// Changes the overlays but not _config: the next Init or Show call sets them from the config
    /// again.
    /// </summary>
    public void SetDisabled(bool isDisabled) => SetAll(static (icon, value) => icon.ShowDisabledOverlay(value), isDisabled);

    private void SetAll(Action<CharacterCardIconWidget, bool> set, bool value)
    {
        // A new icon field has to be listed here too, or it would miss selection and disabling.
        var icons = (ReadOnlySpan<CharacterCardIconWidget?>)
        [
            _LevelObject, _AffinityWidget, _ClassWidget, _EvoIdolObject, _SkillIdolObject,
            _AwokenObject, _IsEquippedObject, _IsLockedObject, _IsCastleEquippedObject,
        ];
        foreach (var icon in icons)
            if (icon != null)
                set(icon, value);
    }
}
