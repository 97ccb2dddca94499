using Brask.Pellam.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Boot;

/// <summary>The whole game from its first start, on a local server of its own, and a player who does what the game shows him.</summary>
public abstract class NewPlayerTest : OnlineTest
{
    private readonly HashSet<string> seen = [];

    protected NewPlayerTest(PlayerPreset player = PlayerPreset.New)
        : base(folder: null) => Server = StartServerForGuest(player);

    protected override GameServer Server { get; }

    public override void Dispose()
    {
        using (Server)
            base.Dispose();
    }

    /// <summary>Starts the game and does only what is shown, until the tutorial leaves the player alone.</summary>
    protected void PlayTutorial(Action? onNewStep = null)
    {
        Scenes.Load(VimoBoot.SCENE);
        FollowTutorial(step =>
        {
            if (step != "" && seen.Add(step))
                onNewStep?.Invoke();
        });
        UntilLoaded();
        Frame(60);
    }
}
