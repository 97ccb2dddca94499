/*
 * Compares what neighbouring levels of skills, weapon enchantments and castle talents do, and
 * reports a level that changes nothing. Each kind hands CheckLevels its range and a function that
 * turns a level into a text of numbers, mostly by way of Measure. Equal texts mean equal levels.
 */
using Brask.Client.Gamedata;
using Brask.Simulation;
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Tests.GameData;

// Players pay for levels, so each has to do something in battle that the one before doesn't.
internal sealed partial class GamedataCheck
{
    private void CheckLevels(GamedataWrapper tables)
    {
        // Limited to the skills of heroes that can awaken or have done so; Distinct keeps a shared
        // skill from being reported twice.
        var learned = tables.Mercenaries.Items.Where(hero => hero.AwakenTo != "" || hero.IsAwakened).SelectMany(hero => hero.SkillIDs).Distinct();
        foreach (var skill in learned.Select(id => tables.Skills.FindByPK(id)!).Where(skill => skill.Activation == SimSkillData.ActivationTypes.USE))
            CheckLevels($"skills/{skill.ID}", 1, tables.Constants.GetIntConstant("max_skill_level", 0), level => Measure(tables, skill.PropEffectID, level));
        foreach (var enchantment in tables.WeaponEnchantments.Items)
            CheckLevels($"weaponenchantments/{enchantment.Id}", 0, enchantment.Mods.Count - 1, quality => Measure(tables, [enchantment.Type], quality));
        foreach (var talent in tables.SimCastleTalents.Items)
        {
            // The crow reveals another room with each level.
            if (talent.ID == tables.Constants.GetStringConstant("espionage_talent_id", null))
                continue;
            // A talent's data ids may name skills or effects: a skill stands for its effects, and
            // any other id is taken as an effect itself.
            var effects = talent.DataIDs.SelectMany(id => tables.Skills.FindByPK(id)?.PropEffectID ?? [id]).ToList();
            CheckLevels($"castletalents/{talent.ID}", 1, tables.CastleTalents.FindByPK(talent.ID)!.MaxLevel, level =>
                Measure(tables, effects, talent.UseTalentLevel ? level - 1 : 0) + string.Join(' ', talent.ModsByLevel(level, 0)));
        }
    }

    /// <summary>
    /// Begins at first + 1, since the first level has nothing before it: 1 to 5 makes four
    /// comparisons, and a range of one level makes none.
    /// </summary>
    private void CheckLevels(string row, int first, int last, Func<int, string> measure)
    {
        for (int level = first + 1; level <= last; level++)
            if (measure(level) == measure(level - 1))
                errors.Add($"{row}: level {level} does the same as the one before");
    }

    /// <summary>
    /// Ids without an effect add nothing. If none is found the text is empty at each level, which
    /// CheckLevels then reports.
    /// </summary>
    private static string Measure(GamedataWrapper tables, List<string> effects, int level)
    {
        var strengths = from id in effects
                        let effect = tables.PropertyEffects.FindByPK(id)
                        where effect != null
                        let summon = tables.Summons.FindByPK(effect.SummonID)
                        from list in new[] { effect.Power, effect.Duration, effect.Intervals, effect.ProcChance, summon?.LevelMod, summon?.EvoMod }
                        select GetStatAtLevel(list, level);
        return string.Join(' ', strengths);
    }
}
