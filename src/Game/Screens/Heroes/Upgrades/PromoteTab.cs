/*
 * Shows the hero beside a copy of it that is one rarity higher, with the price of that step. Init
 * fills the copy before it calls ShowPrice, because the price is looked up by the copy's rarity.
 * ShowPrice runs again whenever the user's stats change, so the button and the missing amounts
 * follow the balance. A click hands the promotion to Upgrade, which sends it and celebrates. A
 * hero at the highest rarity gets only the notice that says so.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Raises the hero's rarity by a step.</summary>
public sealed class PromoteTab : UpgradeTab
{
    private static readonly Celebration promoteCelebration = new(
        "hub_evolve", "ec_ui_chr_evolve", GameEventsConstants.ON_FX_CHARACTER_EVOLVE, Const.CHARACTER_PROMOTE_SUMMARY_SCREEN_PREFAB);

    [Stored] private SceneObject? _CurrentRarityContainer = null;
    [Stored] private SceneObject? _CurrentCardContainer = null;
    [Stored] private SceneObject? _PromotedRarityContainer = null;
    [Stored] private SceneObject? _PromotedCardContainer = null;
    [Stored] private SceneObject? _RarityTabObject = null;
    [Stored] private SceneObject? _MaxRarityReachedObject = null;
    [Stored] private ButtonBaseController? _PromoteButton = null;

    /// <summary>What is missing, or else the soul dust, which the top bar doesn't show.</summary>
    [Stored] private Label? _BalanceText = null;

    /// <summary>Where soul dust comes from, while it is missing.</summary>
    [Stored] private SceneObject? _DustNote = null;

    /// <summary>The hero as it would be, for the preview alone.</summary>
    private readonly UserMercenary _tmpPromotedMercenary = new();

    /// <summary>
    /// Both cards stay here between calls of Init and go to HeroCardSlot.Show by reference, so that
    /// it can set them.
    /// </summary>
    private UICharacterCardView? _currentCard;
    private UICharacterCardView? _promotedCard;

    public override void Init(Config config)
    {
        base.Init(config);
        if (_userMercenary is not { } hero)
            return;

        // The comparison is strict: with a maximum of 5, a hero of rarity 4 can rise and one of 5
        // can't. In the second case Init ends early, and cards and price aren't touched.
        bool canRise = hero.Rarity < Gamedata.Rarity.GetMaxRarity();
        _RarityTabObject.SafeSetActive(canRise);
        _MaxRarityReachedObject.SafeSetActive(!canRise);
        if (!canRise)
            return;

        // The rarity is raised on the copy after copying, so the preview leaves the hero itself
        // unchanged.
        _tmpPromotedMercenary.Copy(hero);
        _tmpPromotedMercenary.Rarity++;
        LoadRarityBadge(hero.Rarity, _CurrentRarityContainer);
        LoadRarityBadge(_tmpPromotedMercenary.Rarity, _PromotedRarityContainer);
        LoadCard(ref _currentCard, _CurrentCardContainer, hero, Color.White);
        LoadCard(ref _promotedCard, _PromotedCardContainer, _tmpPromotedMercenary, Palette.Get("gain"));
        ShowPrice();
    }

    /// <summary>
    /// Does nothing for an idol, or for a hero without game data.
    /// </summary>
    [Handler]
    public void OnClickedPromote()
    {
        if (_userMercenary is { } hero && hero.GetGameData() is { IsIdol: false })
            Upgrade(promoteCelebration, done => ServiceLocator.Require<MercenaryManager>().PromoteMercenary(hero.ID, done));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Listen(GameEventsConstants.USER_STATS_UPDATED, ShowPrice);
    }

    private void ShowPrice()
    {
        // The cost belongs to the rarity that is reached, not the one that is left: a hero of
        // rarity 3 pays the PromotionCost of 4. A rarity without data gives an empty price, and so
        // nothing missing.
        var price = Gamedata.Rarity.FindByPK(_tmpPromotedMercenary.Rarity)?.PromotionCost ?? [];
        _PromoteButton?.SetText(LocalizeText("ID_PROMOTECOST", GameCurrency.BuildCostString(price, 1)));
        _PromoteButton?.SetState(GameCurrency.UserCanBuy(price) ? ButtonState.ACTIVE : ButtonState.DISABLED);
        // Takes what the user owns from each cost and keeps what is left above zero. A cost of 500
        // with 320 owned leaves 180 missing; with 600 owned the result is -100 and the entry is
        // dropped.
        var missing = price
            .Select(cost => new GamedataKeyValueStringInteger(cost.Key, cost.GetValue() - GameCurrency.GetUserCurrencyValue(GameCurrency.GetCurrencyForGamedataId(cost.Key))))
            .Where(cost => cost.GetValue() > 0)
            .ToList();
        _BalanceText.SafeSetText(missing.Count > 0
            ? LocalizeText("ID_PROMOTE_MISSING", GameCurrency.BuildCostString(missing, 1))
            : LocalizeText("ID_PROMOTE_BALANCE", GameCurrency.FormatWithIcon(GameCurrency.Type.SoulDust, GameCurrency.GetUserCurrencyValue(GameCurrency.Type.SoulDust))));
        // Other currencies may be missing too, but the note appears only if soul dust is among
        // them.
        _DustNote.SafeSetActive(missing.Exists(cost => GameCurrency.GetCurrencyForGamedataId(cost.Key) == GameCurrency.Type.SoulDust));
    }

    private static void LoadRarityBadge(int rarity, SceneObject? container)
    {
        if (container == null)
            return;
        // Load only adds a badge, so without this a second Init would leave the old one beside the
        // new.
        UIUtility.ClearChildren(container.Transform);
        RarityBadge.Load(rarity, container);
    }

    /// <summary>
    /// Does nothing without a container. The colour is set after Show, as the card may not exist
    /// before it.
    /// </summary>
    private static void LoadCard(ref UICharacterCardView? card, SceneObject? container, UserMercenary hero, Color mightColor)
    {
        if (container == null)
            return;
        HeroCardSlot.Show(ref card, container.Transform, new() { UserMercenary = hero, MercenaryData = hero.GetGameData(), IsInteractible = false });
        card?.SetMightTextColor(mightColor);
    }
}
