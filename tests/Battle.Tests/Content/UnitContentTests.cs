/*
 * Compares the game data with the content on disk, without entering a battle: units, skills,
 * status effects, rooms and voices must find their assets, and skill times must fit their
 * animations. FindMissing and FindWrongTimes each look at one skill and return sentences, which
 * the tests collect so that one run names all faults. FindMissing also guards the check of times,
 * which loads templates and moves without testing for null.
 */
using System.Text.RegularExpressions;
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
        foreach (var skill in Gamedata.Skills.Items.Where(NeedsTemplate))
            missing.AddRange(FindMissing(skill).Select(what => $"{skill.ID}: {what}"));
        // A unit whose character didn't load adds no effects here, since it is already on the
        // list.
        var ownEffects = Gamedata.Mercenaries.Items
            .SelectMany(unit => CombatActorManager.LoadActor(unit.TemplateName)?.Get<CombatActorAnimator>()?.EC ?? []).Select(ec => ec.ECName);
        var statusEffects = Gamedata.StatusEffectTypes.Items.Select(status => CombatStatusEffects.GetEffectId(status.ID));
        missing.AddRange(ownEffects.Concat(statusEffects).Where(id => !FXManager.Instance.DoesFXExist(id)));
        Assert.Empty(missing);
    }

    /// <summary>A wrong time would cut the animation off, or hurt somebody before he is struck.</summary>
    [Fact]
    public void Every_skill_takes_its_times_from_its_animation()
    {
        // The test above names skills without a template or move.
        var skills = Gamedata.Skills.Items.Where(skill => skill.AnimDuration.Count > 0 && !FindMissing(skill).Any()).ToList();
        // If the filter let nothing through, the check below would pass without having looked at a
        // skill.
        Assert.NotEmpty(skills);
        var faults = skills.SelectMany(skill => FindWrongTimes(skill).Select(fault => $"{skill.ID}: {fault}")).ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Every_scene_and_prop_that_a_room_names_exists()
    {
        string dungeons = File.ReadAllText(ContentPath("gamedata/campaign/dungeons.json"));
        // Names are picked from the raw text, so they are found wherever they stand in the JSON.
        // The quotes in the pattern make it match whole strings.
        var scenes = Matches(dungeons, "\"(sc_lvl_\\w+)\"").ToList();
        Assert.NotEmpty(scenes);
        Assert.All(scenes, scene => Assert.NotEmpty(Directory.GetFiles(ContentPath($"bundles/{scene}_bundle"), scene + ".*")));
        Assert.All(Matches(dungeons, "\"(pf_prp_\\w+)\""), prop => Assert.NotNull(CombatActorManager.LoadActor(prop)));
    }

    [Fact]
    public void Every_character_has_its_sounds()
    {
        // Voices belong to the group, so units that share one are checked once.
        var voices = Gamedata.Mercenaries.Items.Where(unit => unit.TemplateName.StartsWith("pf_chr_")).Select(unit => unit.Group).Distinct();
        Assert.All(voices, group => Assert.True(Directory.Exists(ContentPath($"bundles/audioevent_{group}_bundle")),
            $"'{group}' has no sounds: run python3 content/sound/make/events.py"));
    }

    private IEnumerable<string> FindWrongTimes(SimSkillData data)
    {
        // Just the first override of each move counts, and no more moves than the data has
        // durations. With fewer moves the lists differ in length, which is reported as a fault.
        var clips = CombatSkillController.LoadSkill(data.AssetName, null)!.Get<CombatSkill>()!.MoveSet
            .Select(move => move.Overrides[0].LoadMove()!.targetAnim!).Take(data.AnimDuration.Count).ToList();
        List<int> lengths = clips.ConvertAll(clip => ToMs(clip.Length));
        if (!lengths.SequenceEqual(data.AnimDuration))
            yield return $"'and' must be [{string.Join(", ", lengths)}], the length of its animation";

        // Hits are counted from the start of the skill, not of their clip. If the first step's
        // blend duration is 800 ms, a hit 0.25 s into the second clip lands at 1050.
        var (start, hits) = (0, new List<int>());
        foreach (var (step, clip) in clips.Index())
        {
            hits.AddRange(clip.Events.Where(e => e.Call is "hit" or "shoot" or "cast").Select(e => start + ToMs(e.At)));
            start += data.GetBlendAnimDuration(step);
        }
        // 0 is for what doesn't wait for a blow. A clip without hits leaves them to the move.
        foreach (string id in data.PropEffectID)
            if (hits.Count > 0 && Gamedata.PropertyEffects.FindByPK(id)!.HitTime.Exists(time => time != 0 && !hits.Contains(time)))
                yield return $"'htt' of {id} must be among [{string.Join(", ", hits)}], the hits of its animation";

        // Rounding keeps a float just below a whole millisecond from losing one, which would break
        // the exact comparisons above.
        static int ToMs(float seconds) => (int)MathF.Round(seconds * 1000);
    }

    private static string ContentPath(string path) => Path.Combine(Assets.FindContentFolder()!, path);

    private static IEnumerable<string> Matches(string text, string pattern) =>
        Regex.Matches(text, pattern).Select(match => match.Groups[1].Value).Distinct();

    /// <summary>
    /// An empty asset name is accepted only for skills that are neither used nor attacks.
    /// </summary>
    private static bool NeedsTemplate(SimSkillData skill) =>
        skill.AssetName != "" || skill.Activation is SimSkillData.ActivationTypes.USE or SimSkillData.ActivationTypes.ATTACK;

    private static IEnumerable<string> FindMissing(SimSkillData data)
    {
        // Without a template there are no moves or effects to look through, so this is the only
        // fault returned.
        if (CombatSkillController.LoadSkill(data.AssetName, null)?.Get<CombatSkill>() is not { } skill)
            return [$"the template '{data.AssetName}'"];
        var moves = skill.MoveSet.SelectMany(move => move.Overrides).Where(move => move.LoadMove() == null).Select(move => move.MoveName);
        var effects = skill.ECSet.Select(ec => ec.ECName).Where(id => FXManager.Instance.LoadFX(id, skill.Object) == null);
        // Each step of a combo has its own duration in the data and needs its own move. Three
        // durations with two moves would leave the last step without one.
        bool lacksStep = data.Activation == SimSkillData.ActivationTypes.ATTACK && skill.MoveSet.Count < data.AnimDuration.Count;
        return [.. moves, .. effects, .. lacksStep ? ["a move for each step of its combo"] : Array.Empty<string>()];
    }
}
