/*
 * Queues two notices for the hub mode and then broadcasts that this mode is ready; a notice that
 * is played runs its clip and hands the config's OnComplete on as the callback.
 */
using Brask.Events;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows itself and goes.</summary>
public sealed class SampleNotifier : BaseNotifier
{
    [SampleScreen]
    public static void Notifications()
    {
        var notifiers = new GlobalNotifierManager();
        for (int i = 0; i < 2; i++)
            notifiers.AddNotification(new() { ModesToShow = [GameModeManager.GameModeType.HubMode], Prefab = "Samples/SampleNotice" });
        // The mode has to match the ModesToShow given above.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GAME_MODE_READY, GameModeManager.GameModeType.HubMode);
    }

    public override void PlayNotification(BaseConfig config)
    {
        base.PlayNotification(config);
        Run(Get<ClipPlayer>().PlayWithCallback(config.OnComplete));
    }
}
