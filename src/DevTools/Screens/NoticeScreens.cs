/*
 * Queues notices with invented old and new values at the GlobalNotifierManager. They are meant for
 * the hub mode only, so the screens need a signed-in player, whom the preview takes into the hub
 * first. The brief ones also call Hold, which stops the game's clock once the notice is up.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Shows the progress notices over the hub.</summary>
public static class NoticeScreens
{
    [SampleScreen(Player = "Veteran")]
    public static void LevelUp() => Queue(Const.PLAYER_LEVELUP_WIDGET_PREFAB, new PlayerLevelUpNotifier.Config { OldLevel = 9, NewLevel = 12 });

    [SampleScreen(Player = "Veteran", IsBrief = true)]
    public static void ExperienceGain()
    {
        Queue(Const.PLAYER_XP_WIDGET_PREFAB, new PlayerXPNotifier.Config { OldLevel = 7, NewLevel = 8, OldXp = 60, NewXp = 40 });
        Hold<PlayerXPNotifier>();
    }

    [SampleScreen(Player = "Veteran", IsBrief = true)]
    public static void CurrencyGain()
    {
        // Two amounts rise, from 1200 to 1650 and from 30 to 35, while the third stays at 80, so
        // the notice gets both cases.
        Queue(Const.CURRENCY_NOTIF_PREFAB, new CurrencyNotifier.Config { OldSc = 1200, NewSc = 1650, OldHc = 30, NewHc = 35, OldPc = 80, NewPc = 80, HasNewInventory = true });
        Hold<CurrencyNotifier>();
    }

    /// <summary>Stops the game's time while the notice is seen, which would leave by itself.</summary>
    private static void Hold<T>() where T : BaseNotifier
    {
        WindowsManager.Instance!.Run(WaitAndStop());

        static IEnumerator<Wait> WaitAndStop()
        {
            // The queue decides when the notice appears, so the wait starts from its presence, not
            // from the call.
            yield return Wait.Until(() => Scenes.All<T>().Count > 0);
            yield return Wait.Seconds(1.5f);
            // The preview measures its own waiting in real time, so it still finishes with the
            // clock stopped.
            Clock.Scale = 0;
        }
    }

    private static void Queue(string template, BaseNotifier.BaseConfig config) =>
        ServiceLocator.Require<GlobalNotifierManager>().AddNotification(new() { ModesToShow = [GameModeManager.GameModeType.HubMode], Prefab = template, Config = config });
}
