/*
 * Grants property effects to agents whose hero data meets a modifier's rules. InitModifiers looks
 * up the battle's modifiers and keeps the usable ones with their effects and parsed rules.
 * ProcessConditionalModifiers then puts one hero's data into the shared parameter values,
 * evaluates each modifier and adds its effects. InitModifiers has to run first, since it fills the
 * list and sets the location that the rules can test.
 */
using Brask.Pellam;
using Brask.Pellam.RuleTrees;

namespace Brask.Simulation;

// Modifiers of the battle for those of the player's heroes that match their rules.
public sealed partial class SimBuffManager
{
    private readonly List<ConditionalModifier> conditionalModifiers = [];
    private readonly RuleParamValues conditionalParamValues = new();

    private void InitModifiers(List<SimModifierModel>? modifiers, string? location)
    {
        if (modifiers is null)
            return;
        conditionalParamValues.AddValueString("location", location ?? "");
        foreach (var model in modifiers)
        {
            // An unknown id costs only this modifier; the loop goes on with the next.
            if (sim.GameDataProvider.GetModifier(model.Id) is not { } data)
            {
                LogManager.LogError($"The battle's modifier '{model.Id}' doesn't exist", LogChannel.GAMEPLAY);
                continue;
            }
            var modifier = new ConditionalModifier(GetEffects(data), GetConditionTrees(model));
            // The check for trees matters because Eval is true for an empty list, which would give
            // the effects to every hero processed.
            if (modifier.Effects.Count > 0 && modifier.ConditionTrees.Count > 0)
                conditionalModifiers.Add(modifier);
        }
    }

    private List<(SimPropertyEffectData Effect, int Level)> GetEffects(SimModifierData data)
    {
        var effects = new List<(SimPropertyEffectData, int)>();
        foreach (var (id, level) in data.PropertyEffects)
        {
            // Ids without data are left out and the other effects still apply.
            if (sim.GameDataProvider.GetPropertyEffectData(id) is { } effect)
                effects.Add((effect, level));
        }
        return effects;
    }

    /// <returns>Null if any of them can't be parsed, since a partial condition would match too many heroes.</returns>
    private static List<RuleTree> GetConditionTrees(SimModifierModel model)
    {
        var trees = new List<RuleTree>();
        try
        {
            foreach (var condition in model.Conditions)
            {
                if (RuleTreeJsonParser.Parse(condition.Criteria) is { } tree)
                    trees.Add(tree);
            }
        }
        catch (Exception e)
        {
            LogManager.LogError($"The criteria of modifier '{model.Id}' can't be read: {e.Message}", LogChannel.GAMEPLAY);
            // The empty list makes InitModifiers drop the whole modifier, even if earlier criteria
            // were read.
            trees.Clear();
        }
        return trees;
    }

    private void ProcessConditionalModifiers(SimMercAgentRegisters registers)
    {
        if (conditionalModifiers.Count == 0)
            return;
        var hero = registers.MercData;
        // The values object is shared by all heroes, so these four must be set before any Eval, or
        // the rules would test the previous hero.
        conditionalParamValues.AddValueString("affinity", hero.AffinityName);
        conditionalParamValues.AddValueString("race", hero.Race);
        conditionalParamValues.AddValueString("class", hero.ClassName);
        conditionalParamValues.AddValueString("weaponType", hero.WeaponType);
        foreach (var modifier in conditionalModifiers)
        {
            if (!modifier.Eval(conditionalParamValues))
                continue;
            foreach (var (effect, level) in modifier.Effects)
                AddPropertyEffectToAgent(registers, effect, level);
        }
    }

    private sealed record ConditionalModifier(List<(SimPropertyEffectData Effect, int Level)> Effects, List<RuleTree> ConditionTrees)
    {
        /// <summary>
        /// All trees must hold: one false among three rules out the modifier.
        /// </summary>
        public bool Eval(RuleParamValues values) => ConditionTrees.TrueForAll(tree => tree.Eval(values));
    }
}
