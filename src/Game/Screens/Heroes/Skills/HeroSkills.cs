using System.Text.RegularExpressions;
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Simulation;

namespace Brask.Sarvik.UI;

/// <summary>What the skills of heroes do at their levels, and how far they can still rise.</summary>
public static partial class HeroSkills
{
    private const int DefaultMaxLevel = 5;

    public static int MaxLevel => GameConstants.GetInt(Const.MAX_SKILL_LEVEL, DefaultMaxLevel);

    [GeneratedRegex(@"(?<![\d.,])\d+(?=\s?%)")]
    private static partial Regex Percentage { get; }

    /// <summary>The skill's text with the figures of that level: written are those of the first.</summary>
    public static string Describe(SimSkillData skill, int level)
    {
        string text = Texts.Localize(skill.LocalizationDescription);
        // Skills that are always on work as on the first level.
        if (skill.Activation != SimSkillData.ActivationTypes.USE || ServiceLocator.Get<IGamedataProvider>()?.Gamedata is not { } tables)
            return text;
        var powers = skill.PropEffectID.Select(id => tables.PropertyEffects.FindByPK(id)?.Power).OfType<List<int>>().ToList();
        return Percentage.Replace(text, written =>
            powers.Find(power => GetAtLevel(power, 1) == written.Value) is { } named ? GetAtLevel(named, level) : written.Value);

        static string GetAtLevel(List<int> power, int level) => $"{SimPropertyEffectData.GetStatAtLevel(power, level)}";
    }

    /// <summary>How many levels the skills lack that the hero can use.</summary>
    public static int CountMissingLevels(UserMercenary hero, EvolutionData stage)
    {
        int usable = stage.SkillsAvailable?.Count ?? hero.Skills.Count, max = MaxLevel;
        return hero.Skills.Take(usable).Sum(skill => Math.Max(0, max - skill.Level));
    }

    /// <summary>Only a hero who can still be enhanced or evolved learns.</summary>
    public static bool CanLearn(UserMercenary hero, EvolutionData stage) => hero.Level < stage.MaxLevel || stage.NextId != "";
}
