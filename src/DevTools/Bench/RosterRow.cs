using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik.DevTools;

/// <summary>One hero of the test roster with what the menu has given it.</summary>
public sealed class RosterRow(UserMercenary hero)
{
    public const int TALISMAN_SLOTS = 8;

    public UserMercenary Hero { get; private set; } = hero;

    public bool Enabled { get; set; } = true;

    /// <summary>By slot number minus one. They count for the shown might, but reach a battle only on a coliseum opponent.</summary>
    public Talisman?[] Talismans { get; private set; } = new Talisman?[TALISMAN_SLOTS];

    public int Might => MightUtility.GetMight(Hero, [.. Talismans.OfType<Talisman>()]);

    public int MaxLevel => Hero.GetEvoLevel() * 10;

    public static UserMercenary CreateHero(MercenaryData data, int level, string evoId)
    {
        var hero = new UserMercenary { GID = data.ID, Level = level, EvoId = evoId, Rarity = 1 };
        hero.CreateSkills(data.SkillIDs);
        return hero;
    }

    /// <summary>The new hero keeps level and evolution, but neither talismans nor enchantment.</summary>
    public void Replace(MercenaryData data)
    {
        Hero = CreateHero(data, Hero.Level, Hero.EvoId);
        Talismans = new Talisman?[TALISMAN_SLOTS];
    }

    /// <summary>Swaps the hero for its awakened or unawakened form, if it has one.</summary>
    public void ToggleAwakening(GamedataWrapper gamedata)
    {
        if (Hero.GetGameData() is not { } data
            || gamedata.Mercenaries.FindByPK(data.AwakenTo != "" ? data.AwakenTo : data.AwakenFrom) is not { } otherForm)
            return;
        bool isPerfect = Hero.IsPerfectEvo;
        Replace(otherForm);
        Hero.IsPerfectEvo = isPerfect;
    }

    public RosterRow Clone()
    {
        var copy = new UserMercenary();
        copy.Copy(Hero);
        copy.Skills = Hero.Skills.ConvertAll(MercenarySkill.GetMercenarySkillFromSim);
        return new(copy) { Talismans = Talismans };
    }
}
