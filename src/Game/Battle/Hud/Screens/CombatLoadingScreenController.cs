/*
 * Picks a random hero when the loading view starts and fills the card, class, affinity and might
 * from the game data. Show presents that hero as fully developed, not as the player may own them.
 */
using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The loading view before a battle, which presents a random hero.</summary>
public sealed class CombatLoadingScreenController : LoadingViewController
{
    [Stored] private CharacterCardInfoWidget? _CardWidget = null;
    [Stored] private UICharacterCardView? _Card = null;
    [Stored] private Label? _NameLabel = null;
    [Stored] private Label? _MightLabel = null;
    [Stored] private ClassInfoWidget? _ClassWidget = null;
    [Stored] private AffinityInfoWidget? _AffinityWidget = null;
    [Stored] private SceneObject? _AwakenedFlag = null;

    protected override void OnStart()
    {
        base.OnStart();
        // Without a card widget or game data the rest of the view stays as it is.
        if (_CardWidget == null || ServiceLocator.Get<IGamedataProvider>()?.Gamedata is not { } gamedata)
            return;
        var heroes = gamedata.Mercenaries.GetMercenariesForLoadingScreen();
        // With no heroes the card is hidden and an error is logged, since there is nothing to pick
        // from.
        _CardWidget.Object.Active = heroes.Count > 0;
        if (heroes.Count > 0)
            Show(heroes[Rand.Range(0, heroes.Count)]);
        else
            LogManager.LogError("There are no Mercenaries to show");
    }

    private void Show(MercenaryData hero)
    {
        // The key is built from the highest evolution: a MaxEvo of 5 looks up evo_5. If there is
        // no such entry, the card falls back to level 1.
        var evolution = Gamedata.Evolution.FindByPK($"evo_{hero.MaxEvo}");
        // Level, rarity and might are those of the grown hero.
        _CardWidget?.Init(new() { MercenaryData = hero, Level = evolution?.MaxLevel ?? 1 });
        _Card?.SetFrame(RarityHelper.RarityCardFramePaths[RarityHelper.GetMercenaryRarity(hero.MaxRarity)]);
        _Card?.SetBackground(hero.Affinity);
        _NameLabel?.Text = LocalizeText(hero.LocalizationName);
        _ClassWidget?.Init(new() { Class = hero.Class });
        _AffinityWidget?.Init(new() { Affinity = hero.Affinity });
        _AwakenedFlag.SafeSetActive(hero.IsAwakened);
        // Might depends on the evolution's top level, so without that entry the label is left
        // alone.
        if (evolution != null)
            _MightLabel?.Text = $"{Const.INLINE_ICON_MIGHT} {MightUtility.GetMight(hero, evolution.MaxLevel, hero.MaxRarity, hero.PerfectEvo, hero.IsAwakened, hero.MaxEvo):N0}";
    }
}
