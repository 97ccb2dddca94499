/*
 * Fills one board with hero cards: the first hero on four card templates, then the standard
 * template in seven states, then the slots that stand beside cards. HeroCards makes the board
 * first, since Place parents each loaded card to it before the card gets its config. The heroes
 * belong to the signed-in player, so the screen only works with a prepared player who owns some.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;
using Config = Brask.Sarvik.UI.UICharacterCardView.Config;

namespace Brask.Sarvik.DevTools;

/// <summary>Shows hero cards in all their states, and the slots beside them.</summary>
public static class CardScreens
{
    /// <summary>
    /// Needs at least one hero: Heroes[0] and the remainder by Heroes.Count both throw on an empty
    /// list.
    /// </summary>
    private static List<UserMercenary> Heroes => ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries!;

    /// <summary>
    /// A point in time, not a duration. 3725 seconds are 1 hour, 2 minutes and 5 seconds, so no
    /// unit of a countdown starts at zero.
    /// </summary>
    private static double InAnHour => ServiceLocator.Require<ITimeProvider>().GetUTCTime() + 3725;

    [SampleScreen(Player = "Veteran")]
    public static void HeroCards()
    {
        var board = MakeBoard();
        string[] templates =
        [
            Const.CHARACTER_CARD_PREFAB, Const.CHARACTER_CARD_NAME_PREFAB, Const.CHARACTER_POD_CARD_PREFAB, Const.CHARACTER_COLISEUM_CARD_PREFAB,
        ];
        foreach (string path in templates)
            Place(path, board, new() { UserMercenary = Heroes[0], MercenaryStatusProvider = ServiceLocator.Require<PODManager>() });

        (int Hero, Action<Config> Change)[] states =
        [
            (1, card => card.IsSelected = true),
            (2, card => card.IsDisabled = true),
            (3, card => card.IsInvalid = true),
            (4, card => (card.IsCoolDown, card.Seconds) = (true, InAnHour)),
            (5, card => (card.BonusType, card.IsAffinityBonusEnabled) = (UICharacterCardView.BonusType.Enhance, true)),
            (6, card => (card.BonusType, card.ColiseumBonus) = (UICharacterCardView.BonusType.Coliseum, 20)),
            (7, card => card.ShowEvo = false),
        ];
        foreach (var (hero, change) in states)
        {
            // Each state gets a config of its own, so no change carries over to the next card. The
            // remainder lets a short list wrap around: with 5 heroes, state 7 shows hero 2.
            var card = new Config { UserMercenary = Heroes[hero % Heroes.Count] };
            change(card);
            Place(Const.CHARACTER_CARD_PREFAB, board, card);
        }

        foreach (string slot in (string[])["EmptyHealthCard", "DisabledSlotCard", "AddMercenarySlot", "AddMercenarySlotPODColiseum", "EmptyCharacterLevelUp"])
            Place(Const.CARDS_DIR + slot, board, new() { IsSelected = true });
    }

    private static SceneObject MakeBoard()
    {
        WindowsManager.CloseAllOnLayer(UILayer.SCREEN);
        var board = WidgetScreens.CreateBoard();
        var grid = board.Add<Grid>();
        (grid.CellSize, grid.Spacing, grid.Align, grid.Padding) = (new(122, 210), new(24, 20), Align.Top, new(0, 90, 0, 0));
        return board;
    }

    private static void Place(string path, SceneObject board, Config config)
    {
        // A template that can't be loaded is left out, and the rest of the board still appears.
        if (UIPrefabsManager.Load<UICharacterCardBaseView>(path) is not { } card)
            return;
        card.Object.SetParent(board);
        card.Init(config);
    }
}
