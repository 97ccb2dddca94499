/*
 * Checks three calculations that need no running battle, so the class has no base and starts
 * nothing: judging a parsed condition string against an event, choosing the move override for a
 * rig and weapon, and converting points between world and simulation.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;

namespace Brask.Tests.Battle;

public sealed class AuthoredEntryTests
{
    /// <summary>
    /// With And off one met condition is enough, so USE_SKILL ATTACK passes for a skill event; with
    /// And on it fails.
    /// </summary>
    [Theory]
    [InlineData("USE_SKILL<=2", false, 2, true)]
    [InlineData("USE_SKILL<=2", false, 3, false)]
    [InlineData("USE_SKILL!=2", false, 2, false)]
    [InlineData("USE_SKILL ATTACK", false, 0, true)]
    [InlineData("USE_SKILL ATTACK", true, 0, false)]
    [InlineData("USE_SKILL>1 USE_SKILL<3", true, 2, true)]
    [InlineData("ATTACK", false, "not a number", true)]
    [InlineData("", false, 0, true)]
    public void Conditions_judge_a_skill_event(string conditions, bool all, object argument, bool passes) =>
        Assert.Equal(passes, (CombatConditionSet.Parse(conditions) with { And = all }).Check(SimEventTypes.USE_SKILL, argument));

    /// <summary>
    /// A beast with a bow fits two entries, and the earlier one wins.
    /// </summary>
    [Theory]
    [InlineData("beast", "bow", "by rig")]
    [InlineData("humanoid", "bow", "by weapon")]
    [InlineData("humanoid", "axe", "last default")]
    public void A_move_takes_the_first_specific_override_else_the_last_default(string rig, string weapon, string expected)
    {
        var move = new CombatMove
        {
            Overrides =
            [
                new() { MoveName = "first default" },
                new("beast", "") { MoveName = "by rig" },
                new("", "bow") { MoveName = "by weapon" },
                new() { MoveName = "last default" },
            ],
        };
        Assert.Equal(expected, move.GetMoveToLoad(new() { RigType = rig, WeaponType = weapon })?.MoveName);
    }

    /// <summary>
    /// Only x and z are kept, times 100: 1.5 becomes 150. The height 7 is dropped, so the way back
    /// gives 0.
    /// </summary>
    [Fact]
    public void World_points_cross_to_the_simulation_without_their_height()
    {
        var point = EngineSimMathUtils.ToFIntVector2WorldToSim(new(1.5f, 7, -2));
        Assert.Equal(new FIntVector2(150, -200), point);
        Assert.Equal(new(1.5f, 0, -2), EngineSimMathUtils.ToVector3SimToWorld(point));
    }
}
