/*
 * Plays a battle without input until a fall effect starts, then checks that the room start and
 * both kinds of hit had theirs.
 */
namespace Brask.Tests.Battle;

public sealed class BattleResponseTests : BattleTest
{
    [Fact]
    public void Room_start_hits_and_deaths_set_off_effects_by_data_alone()
    {
        HashSet<string> started = [];
        FXManager.Instance.OnFxStart += effect => started.Add(effect.Name);

        Enter();
        Play(() => started.Contains("ec_fall"), maxSeconds: 60);

        Assert.Superset(new HashSet<string> { "ec_room_start", "ec_hit_fire", "ec_hit_water" }, started);
    }
}
