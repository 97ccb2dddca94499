/*
 * Drives the controller that animates a hero outside a battle, with taps for the basic attack
 * combo and a victory with a callback. The constructor puts it on a copy of the hero and records
 * the name of each move that the effect manager loads, so the tests read the combo from that list.
 */
using Brask.Gameplay.Combat;
using Engine;

namespace Brask.Tests.Battle;

public sealed class FrontEndTests : BattleTest
{
    private readonly SceneObject hero;
    private readonly List<string> moves = [];
    private ActorFrontEndController controller;

    public FrontEndTests()
    {
        AssetManager.Instance!.LoadBundleSync("audio_bundle");
        hero = CombatActorManager.LoadActor("pf_chr_runa")!.Copy();
        controller = AddController();
        FXManager.Instance.OnMoveLoad = moves.Add;
        Frame();
    }

    /// <summary>
    /// The hero now carries two controllers. If the older one still took part, moves would appear
    /// twice.
    /// </summary>
    [Fact]
    public void Taps_within_their_windows_play_the_combo_once_also_after_the_screen_has_returned()
    {
        controller = AddController();
        foreach (int frames in (int[])[20, 18, 100])
        {
            controller.OnBasicAttackClicked();
            Frame(frames);
        }
        Assert.Equal(["mov_axe_0", "mov_axe_1", "mov_axe_2"], moves);
    }

    /// <summary>
    /// The tap 35 frames later neither continues the combo nor starts it anew.
    /// </summary>
    [Fact]
    public void A_tap_after_the_window_is_ignored()
    {
        controller.OnBasicAttackClicked();
        Frame(35);
        controller.OnBasicAttackClicked();
        Frame(60);
        Assert.Equal(["mov_axe_0"], moves);
    }

    /// <summary>
    /// Without its animator the victory never reaches its end, so the time-out completes it. The
    /// last 300 frames show that no second completion follows.
    /// </summary>
    [Theory]
    [InlineData(true, 2.6)]
    [InlineData(false, 3.1)]
    public void A_victory_completes_once_by_its_end_or_by_the_time_out(bool animates, double seconds)
    {
        int completions = 0;
        hero.Get<Animator>()!.Enabled = animates;
        controller.PlayVictory(() => completions++);
        Frame(60);
        Assert.Equal(0, completions);

        Frame((int)(seconds * 60) - 60);
        Assert.Equal(1, completions);
        Frame(300);
        Assert.Equal(1, completions);
    }

    private ActorFrontEndController AddController()
    {
        var added = hero.Add<ActorFrontEndController>();
        added.Init(hero.Get<CombatActorAnimator>()!, Gamedata.Mercenaries.FindByPK("runa_fire")!);
        return added;
    }
}
