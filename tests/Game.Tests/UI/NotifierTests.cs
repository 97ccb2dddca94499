using Brask.Events;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Tests.UI;

public sealed class NotifierTests : UITest
{
    private readonly GlobalNotifierManager notifiers = new();

    public NotifierTests() => HeardNotifier.Playing.Clear();

    private static List<string> Playing => HeardNotifier.Playing;

    public override void Dispose()
    {
        notifiers.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Notifications_come_one_at_a_time_in_the_modes_that_allow_them()
    {
        Enter(GameModeType.CombatMode);
        Add("level up", GameModeType.HubMode);
        var gold = Add("gold", GameModeType.HubMode, GameModeType.CombatMode);
        Add("gems", GameModeType.CombatMode);
        Assert.Equal(["gold"], Playing);
        Assert.Equal("level up", notifiers.GetQueuedNotifierConfig<HeardNotifier.Config>()!.Name);

        notifiers.Pause();
        gold.OnComplete!();
        Assert.Equal(["gold"], Playing);
        notifiers.Unpause();
        Assert.Equal(["gold", "gems"], Playing);

        // Somebody empties the layer: the queue goes on.
        WindowsManager.CloseAllOnLayer(UILayer.DIALOGUE);
        Frame();
        Enter(GameModeType.HubMode);
        Assert.Equal(["gold", "gems", "level up"], Playing);
    }

    [Fact]
    public void What_was_cleaned_up_takes_nobody_else_with_it()
    {
        Enter(GameModeType.HubMode);
        var old = Add("old", GameModeType.HubMode);
        notifiers.CleanUp();
        Add("new", GameModeType.HubMode);
        old.OnComplete!();
        Frame();
        Assert.Equal(["old", "new"], Playing);
        Assert.NotNull(Scenes.Find("Notice(Clone)"));
    }

    private static void Enter(GameModeType mode) =>
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_GAME_MODE_READY, mode);

    private HeardNotifier.Config Add(string name, params GameModeType[] modes)
    {
        var config = new HeardNotifier.Config(name);
        notifiers.AddNotification(new() { ModesToShow = [.. modes], Prefab = "Tests/Notice", Config = config });
        return config;
    }
}
