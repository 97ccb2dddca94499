/*
 * Opens the tower's window on a chosen tab for sample screens, and for some of them also taps
 * something in it. Open passes the tab and the optional fought level in the window's Config;
 * OpenAndThen adds a wait before it acts on the window.
 */
using Engine;
using static Brask.Sarvik.UI.SarvikTabController;

namespace Brask.Sarvik.UI;

/// <summary>Opens each of the tower's screens alone.</summary>
public static class TowerScreens
{
    [SampleScreen(Player = "Veteran")]
    public static void Tower() => Open(TabName.MainTab);

    [SampleScreen(Player = "Veteran")]
    public static void TowerRanking() => Open(TabName.Leaderboard);

    [SampleScreen(Player = "Veteran")]
    public static void TowerRewards() => Open(TabName.Reward);

    [SampleScreen(Player = "Veteran")]
    public static void TowerHeroes() => Open(TabName.CardCollection);

    /// <summary>
    /// The level makes the window treat this as the return from a won battle. Its popup appears
    /// only if the level is the last one or the landing is higher than the one last seen.
    /// </summary>
    [SampleScreen(Player = "Veteran")]
    public static void TowerLanding() => Open(TabName.MainTab, "towerdungeon_normal_stair1_2");

    [SampleScreen(Player = "Veteran")]
    public static void TowerHeroMenu() =>
        OpenAndThen(TabName.CardCollection, window => window.GetInChildren<ScrollView>()?.GetCellByIndex(3)?.GetInChildren<UICharacterCardView>()?.OnClickCard());

    [SampleScreen(Player = "Veteran")]
    public static void TowerParty() => OpenAndThen(TabName.MainTab, window => window.GetInChildren<PitOfDespairFloorInfoController>()?.OnClickedButton());

    /// <param name="act">Called when the window has moved in and its page is there.</param>
    private static void OpenAndThen(TabName tab, Action<PitOfDespairWindowController> act)
    {
        Open(tab);
        var window = WindowsManager.GetLayerComponent<PitOfDespairWindowController>(UILayer.POPUP)!;
        // The wait runs on the window itself, since this static class has no component to run it.
        window.Run(WaitAndAct());

        IEnumerator<Wait> WaitAndAct()
        {
            yield return Wait.Until(() => window.IsIntroComplete);
            yield return Wait.Seconds(0.5f);
            act(window);
        }
    }

    /// <summary>
    /// Victory counts only together with a level: with fought null the window returns before it
    /// looks at the result.
    /// </summary>
    private static void Open(TabName tab, string? fought = null) => WindowsManager.Open<PitOfDespairWindowController>(Const.POD_MAIN_SCREEN_PREFAB, UILayer.POPUP)
        ?.Configure(new PitOfDespairWindowController.Config { DefaultTab = tab, LevelID = fought, Victory = true });
}
