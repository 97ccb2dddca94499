/*
 * Loads the character of each unit and the moves and effects of each skill with an asset name, to
 * find game data that points to missing content. FindMissing describes the gaps of one skill, and
 * the test gathers them in one list, so a single failure names them all.
 */
using Brask.Gameplay.Combat;
using Brask.Simulation;
using Engine;

namespace Brask.Tests.Battle;

public sealed class UnitContentTests : BattleTest
{
    [Fact]
    public void Every_unit_has_its_character_and_every_skill_its_moves_and_effects()
    {
        List<string> missing = [];
        foreach (var unit in Gamedata.Mercenaries.Items)
            if (CombatActorManager.LoadActor(unit.TemplateName)?.Get<CombatActorAnimator>() == null)
                missing.Add($"{unit.ID}: the character {unit.TemplateName}");
        foreach (var skill in Gamedata.Skills.Items.Where(skill => skill.AssetName != ""))
            missing.AddRange(FindMissing(skill).Select(what => $"{skill.ID}: {what}"));
        Assert.Empty(missing);
    }

    private static IEnumerable<string> FindMissing(SimSkillData data)
    {
        // Without the skill's object there is nothing more to inspect, so its asset name is the
        // only entry.
        if (CombatSkillController.LoadSkill(data.AssetName, null)?.Get<CombatSkill>() is not { } skill)
            return [data.AssetName];
        var moves = skill.MoveSet.SelectMany(move => move.Overrides).Where(move => move.LoadMove() == null).Select(move => move.MoveName);
        var effects = skill.ECSet.Select(ec => ec.ECName).Where(id => FXManager.Instance.LoadFX(id, skill.Object) == null);
        // A basic attack needs a move for each duration: three durations with two moves are
        // reported.
        bool lacksStep = !skill.IsSkill && skill.MoveSet.Count < data.AnimDuration.Count;
        return [.. moves, .. effects, .. lacksStep ? ["a move for each step of its combo"] : Array.Empty<string>()];
    }
}
