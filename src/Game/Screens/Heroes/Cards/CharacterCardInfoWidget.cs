/*
 * Draws the face of a hero's card from a Config, either for an owned hero or for plain game data
 * with a level. Init collects the settings of the small icons on the way: ShowHero writes the
 * might or the idol's text, SetMarker picks the marker, ShowEvolution and ShowPicture draw stars
 * and portrait, and SetIcons fills in the rest. The icon controller gets the finished settings
 * last. The Level property has to be set before SetIcons, which reads it.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using Engine;
using ItemRarity = Brask.Sarvik.UI.RarityHelper.ItemRarity;

namespace Brask.Sarvik.UI;

/// <summary>The face of a hero's card: portrait, might, stars and the row of small icons. Every part is optional.</summary>
public sealed partial class CharacterCardInfoWidget : UIComponentBase
{
    public sealed class Config
    {
        public UserMercenary? UserMercenary;

        /// <summary>Shown with <see cref="Level"/> when there is no <see cref="UserMercenary"/>.</summary>
        public MercenaryData? MercenaryData;

        /// <summary>Those that count for the might; null: those that the hero wears.</summary>
        public List<Talisman>? Talismans;

        /// <summary>How many of an idol there are.</summary>
        public int Quantity;

        /// <summary>Names an idol without a quantity.</summary>
        public bool ShowIdolName;
        /// <summary>
        /// Ignored when there is a UserMercenary, whose own level is used.
        /// </summary>
        public int Level;
        public string EvoWidgetPrefab = Const.CHARACTER_EVO_WIDGET_PREFAB;

        /// <summary>Shows the stars that the hero can still earn, too.</summary>
        public bool ShowMaxEvoSlots = true;

        /// <summary>Shows stars and might.</summary>
        public bool ShowEvo = true;
        public bool IsInvalid;
        public bool IsDisabled;
        /// <summary>
        /// Becomes IsResting on the icons, where it shows the same overlay as IsInvalid.
        /// </summary>
        public bool IsHealing;
        /// <summary>
        /// The lock marker appears only if this is true.
        /// </summary>
        public bool IsUserMercenary = true;
    }

    [Stored] private Image? _Image = null;

    /// <summary>Lamps fill less of the card than heroes. Without it they are shown like them.</summary>
    [Stored] private Image? _IdolImage = null;
    [Stored] private Image? _AwakenedImage = null;
    [Stored] private SceneObject? _AwakenedFx = null;
    [Stored] private SceneObject? _PerfectEvo = null;

    /// <summary>Marks the heroes who are in the party.</summary>
    [Stored] private SceneObject? _EquippedLayer = null;
    [Stored] private Label? _MightText = null;
    [Stored] private SceneObject? _MightGround = null;
    [Stored] private CharacterCardIconController? _CardIconController = null;

    public int Level { get; set; }

    public void Init(Config config)
    {
        var icons = new CharacterCardIconController.Config();
        var hero = config.UserMercenary;
        // Can be null in both cases, so picture, stars and most icons are drawn only if data was
        // found.
        var data = hero != null ? hero.GetGameData() : config.MercenaryData;
        Level = hero?.Level ?? config.Level;
        if (hero != null)
        {
            // Has to come before the stars and the awakened frame, which take their colour from
            // this rarity.
            icons.Rarity = RarityHelper.GetMercenaryRarity(hero.Rarity);
            ShowHero(config, hero, data);
            SetMarker(icons, config, hero, data);
        }

        if (data != null)
        {
            ShowEvolution(config, data, icons.Rarity);
            ShowPicture(data);
            SetIcons(icons, config, data);
        }

        icons.Level = Level;
        // Without a hero the marker flags are still false, so this also clears the layer when a
        // card is used again.
        SetEquippedLayerActive(icons.ShowEquipped);
        SetAwakenedState(icons.ShowAwoken, icons.Rarity);
        // Comes last, because the controller draws from the settings as they are now.
        _CardIconController?.Init(icons);
    }

    public void SetIconsSelected(bool isSelected) => _CardIconController?.SetSelected(isSelected);

    public void SetIconsDisabled(bool isDisabled) => _CardIconController?.SetDisabled(isDisabled);

    /// <summary>
    /// A might of 12345 is written with group separators and no decimals, such as "12,345",
    /// depending on the culture.
    /// </summary>
    public void SetMightText(int might) => _MightText.SafeSetText($"{Const.INLINE_ICON_MIGHT} {might:N0}");

    /// <summary>
    /// The ground belongs to the text, so the two are switched together.
    /// </summary>
    public void ShowMightTextActive(bool isShown)
    {
        _MightText.SafeSetActive(isShown);
        _MightGround.SafeSetActive(isShown);
    }

    public void SetMightTextColor(Color color) => _MightText?.Color = color;

    public void SetEquippedLayerActive(bool isEquipped) => _EquippedLayer.SafeSetActive(isEquipped);

    public void SetAwakenedState(bool awakened, ItemRarity rarity)
    {
        _AwakenedImage.SafeSetActive(awakened);
        // Takes the rarity's colour but keeps the image's own alpha, so the template decides how
        // strong the glow is.
        if (awakened)
            _AwakenedImage?.Color = UIColorsHelper.GetRarityColor((int)rarity).MainColor.WithAlpha(_AwakenedImage.Alpha);
        _AwakenedFx.SafeSetActive(awakened);
    }

    public void SetIcon(string iconName) => _Image?.Sprite = CharacterPortraits.Load(iconName, isRound: false);

    private void ShowPicture(MercenaryData data)
    {
        // Exactly one of the two images is in use: an idol without an _IdolImage falls back to the
        // normal one.
        bool isLamp = data.IsIdol && _IdolImage != null;
        _Image.SafeSetActive(!isLamp);
        _IdolImage.SafeSetActive(isLamp);
        if (isLamp)
            _IdolImage!.Sprite = CharacterPortraits.Load(data.Icon, isRound: false);
        else
            SetIcon(data.Icon);
    }

    private void ShowHero(Config config, UserMercenary hero, MercenaryData? data)
    {
        bool isIdol = data is { IsIdol: true };
        // An idol has no might, so its label shows only if there is a quantity or its name is
        // wanted. ShowEvo set to false hides the label for heroes and idols alike.
        ShowMightTextActive(config.ShowEvo && (!isIdol || config.Quantity > 0 || config.ShowIdolName));
        // A quantity of 3 gives "×3", and 0 gives the idol's name. For a hero, a stored might
        // above 0 is used as it is; otherwise it is computed with the config's talismans.
        if (isIdol)
            _MightText.SafeSetText(config.Quantity < 1 ? LocalizeText(data!.LocalizationName) : $"×{config.Quantity}");
        else
            SetMightText(hero.Might > 0 ? hero.Might : MightUtility.GetMight(hero, config.Talismans));
        // For idols the mark comes from the game data, for heroes from the hero itself.
        _PerfectEvo.SafeSetActive(isIdol ? data!.PerfectEvo : hero.IsPerfectEvo);
    }

    /// <summary>A hero shows one marker: party before lock before castle.</summary>
    private static void SetMarker(CharacterCardIconController.Config icons, Config config, UserMercenary hero, MercenaryData? data)
    {
        // Idols carry no marker.
        if (data is { IsIdol: true })
            return;
        // Each later marker requires the earlier ones to be off: a locked hero in the party shows
        // only the party marker. Without the manager the answer counts as no.
        icons.ShowEquipped = ServiceLocator.Get<PartyManager>()?.IsMercenaryInParty(hero.ID) == true;
        icons.ShowLocked = !icons.ShowEquipped && config.IsUserMercenary && hero.Locked;
        icons.ShowCastleEquipped = !icons.ShowEquipped && !icons.ShowLocked && ServiceLocator.Get<ICastleManager>()?.IsMercenaryInCastleParty(hero.ID) == true;
    }

    private void SetIcons(CharacterCardIconController.Config icons, Config config, MercenaryData data)
    {
        icons.ShowAwoken = data.IsAwakened;
        // The idol icons tell what an idol is for: stars unless it is marked NoEvo, and skill if
        // it has LevelSkill. An idol can show both.
        icons.ShowEvoIdol = data is { IsIdol: true, NoEvo: false };
        icons.ShowSkillIdol = data is { IsIdol: true, LevelSkill: true };
        // Level 0 counts as no level, and kinds without evolution show none. Below, a neutral
        // affinity and the class of an idol are left out in the same way.
        icons.ShowLevel = !data.NoEvo && Level != 0;
        (icons.ShowAffinity, icons.Affinity) = (data.Affinity != SimMercenaryData.AffinityTypes.NEUTRAL, data.Affinity);
        (icons.ShowClass, icons.Class) = (!data.IsIdol, data.Class);
        icons.IsDisabled = config.IsDisabled;
        icons.IsInvalid = config.IsInvalid;
        icons.IsResting = config.IsHealing;
    }
}
