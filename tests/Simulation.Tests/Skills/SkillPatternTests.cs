/*
 * Checks which foes a skill's pattern reaches. The foes stand at fixed places around a hero at the
 * origin, the skill is cast once, and 10 ticks are enough for its hit to land. Whoever has taken
 * damage then counts as covered.
 */
namespace Brask.Tests.Skills;

public class SkillPatternTests
{
    /// <summary>
    /// In hundreds of units: straight ahead, ahead to the side, far ahead, and behind the hero.
    /// </summary>
    private static readonly (int X, int Y)[] places = [(0, 2), (2, 3), (0, 6), (0, -2)];

    /// <summary>
    /// The circle lies around the aim point (0, 200): foe 1 is about 224 units from it and hit, foe
    /// 3 is 400 from it and spared, though only 200 from the hero.
    /// </summary>
    [Theory]
    [InlineData(SimSkillPatternData.PatternTypes.LINEAR, "0")]
    [InlineData(SimSkillPatternData.PatternTypes.CONE, "0")]
    [InlineData(SimSkillPatternData.PatternTypes.RADIAL, "01")]
    [InlineData(SimSkillPatternData.PatternTypes.LINEAR_RANGE, "0")]
    public void A_pattern_hits_whom_it_covers(SimSkillPatternData.PatternTypes pattern, string hitFoes)
    {
        var battle = Duels.Create(Duels.CreateData(Duels.Skill, Duels.Area with { Pattern = pattern }, Duels.Burst), places);

        battle.Cast(0, 200).Run(10);

        // Joins the indexes of the damaged foes, so "01" means that foes 0 and 1 were hit and the
        // others weren't.
        Assert.Equal(hitFoes, string.Concat(Enumerable.Range(0, places.Length).Where(foe => battle.DamageTo(foe) > 0)));
    }

    [Fact]
    public void A_single_pattern_hits_its_target_alone()
    {
        var pattern = Duels.Area with { Pattern = SimSkillPatternData.PatternTypes.SINGLE };
        var battle = Duels.Create(Duels.CreateData(Duels.Skill, pattern, Duels.Burst), (0, 1), (0, 2));
        var hero = battle.Get(Duels.Hero);

        // Aims at an agent, not at a point. The target is the farther foe, with the other one
        // standing in the way.
        hero.SkillLoadout.UseSkill(hero.SkillLoadout.GetUseSkillConfig(battle.Get(Duels.Foe + 1), 0));
        battle.Run(10);

        Assert.Equal((0, 100), (battle.DamageTo(0), battle.DamageTo(1)));
    }

    [Fact]
    public void A_circle_without_range_check_or_of_a_skill_on_oneself_ignores_the_aim_point()
    {
        var everyone = Duels.Create(
            Duels.CreateData(Duels.Skill, Duels.Area with { PerformRangeCheck = false }, Duels.Burst), (0, 2), (0, 30));
        // Around the aim point at 400, the foe at 500 would be only 100 away and hit. Around the
        // caster it is out of reach, and the foe at 200 is hit.
        var aroundCaster = Duels.Create(
            Duels.CreateData(Duels.Skill with { CastStyle = SimSkillData.CastStyles.SELF }, Duels.Area, Duels.Burst), (0, 2), (0, 5));

        everyone.Cast(0, 200).Run(10);
        aroundCaster.Cast(0, 400).Run(10);

        Assert.Equal((100, 100), (everyone.DamageTo(0), everyone.DamageTo(1)));
        Assert.Equal((100, 0), (aroundCaster.DamageTo(0), aroundCaster.DamageTo(1)));
    }
}
