/*
 * Draws the table of the player's heroes, with one row for each hero in the roster and supports
 * after the party. Controls write straight into the hero or call the roster, so there is no
 * separate step to apply changes. Clicks on a hero, its enchantment or its talismans pass the row
 * to EditHero, which opens the matching picker. DrawFormSwitches and DrawLevelAndEvolution also
 * serve the coliseum's enemies and therefore must not assume the player's roster.
 */
using Brask.Client.Model;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;

namespace Brask.Sarvik.DevTools;

// The roster panel.
public sealed partial class DebugGameSetupMenu
{
    private const int MAX_SKILL_LEVEL = 5;

    private TestRoster roster = null!;
    private bool _mercenaryCollapse;

    /// <summary>
    /// The header uses the full width and each row divides it into 0.2, 0.65 and 0.15, which add up
    /// to 1. Keep that sum, or the columns no longer sit under their titles.
    /// </summary>
    private static float HeroBlockWidth => 4 * X15;

    private static float SkillsWidth => 7 * X24;

    private void DrawMercs()
    {
        using (Row())
        {
            DrawTitle("Mercenaries", 3 * X4, Y24, White);
            if (DrawButton("Min", X12, Y24, Yellow))
                roster.Minimize();
            if (DrawButton("Max", X12, Y24, Yellow))
                roster.Maximize();
            _mercenaryCollapse = DrawCollapseButton(_mercenaryCollapse);
        }
        if (_mercenaryCollapse)
            return;
        DrawRosterHeader();
        for (int row = 0; row < roster.Heroes.Count; row++)
            DrawRosterRow(row);
    }

    private void DrawRosterHeader()
    {
        using var header = Row();
        // Sums the might of the first PARTY_ROWS heroes only, so supports don't count. The sum is
        // worked out anew at each drawing.
        DrawTitle($"Mercenaries - {roster.Heroes.Take(TestRoster.PARTY_ROWS).Sum(roster.GetMight)}", HeroBlockWidth, Y24, Green);
        DrawTitle("Level", X8, Y24, Yellow);
        DrawTitle("Evo", X8, Y24, Yellow);
        DrawTitle("Rarity", X8, Y24, Yellow);
        DrawTitle("Skills", SkillsWidth, Y24, Cyan);
        DrawTitle("Equips", X15, Y24, Rose);
    }

    private void DrawRosterRow(int row)
    {
        using var line = Row();
        var hero = roster.Heroes[row];
        // Position alone makes a hero a support: rows from PARTY_ROWS on are supports, so the
        // order of the list matters.
        bool isSupport = row >= TestRoster.PARTY_ROWS;
        var color = isSupport ? Blue : Green;
        if (DrawButton(roster.IsEnabled(row) ? "Enbl" : "Disbl", HeroBlockWidth * 0.2f, Y8, color, lit: roster.IsEnabled(row)))
            roster.ToggleEnabled(row);
        if (DrawButton($"{(isSupport ? "SUPPORT\n" : "")}{hero.GID}\nmight: {roster.GetMight(hero)}", HeroBlockWidth * 0.65f, Y8, color))
            EditHero(roster, row, OptionsMode.MERC_OPTIONS);
        DrawFormSwitches(roster, row, HeroBlockWidth * 0.15f, Y8);
        DrawLevelAndEvolution(hero, X8, Y8);
        // A rarity of 0 is raised to 1, the lowest value of the range, while the label still shows
        // the hero's own value.
        hero.Rarity = DrawRange($"{hero.Rarity}", Math.Max(1, hero.Rarity), 1, TestRoster.MAX_RARITY, X8, Y8);
        DrawSkills(hero.Skills);
        DrawEquips(row);
    }

    private static void DrawFormSwitches(TestRoster team, int row, float width, float height)
    {
        using var column = Column();
        var hero = team.Heroes[row];
        // The button reports a click, so XOR flips the flag. Awakening goes through the team
        // instead of being set here.
        hero.IsPerfectEvo ^= DrawButton("Prf.", width, height / 2, Green, lit: hero.IsPerfectEvo);
        if (DrawButton("Awk.", width, height / 2, Green, lit: hero.Awakening == 1))
            team.ToggleAwakening(row);
    }

    private void DrawLevelAndEvolution(UserMercenary hero, float width, float height)
    {
        // The highest level depends on the hero's evolution. The level is drawn first, so an
        // evolution changed below affects this limit only at the next drawing.
        hero.Level = DrawRange($"{hero.Level}", hero.Level, 1, hero.GetEvoLevel() * TestRoster.LEVELS_PER_EVOLUTION, width, height);
        var evolutions = gamedata.Evolution.Items;
        // The range moves through positions in the evolution list, not through ids. An unknown
        // EvoId gives -1, which becomes 0, so such a hero is treated as having the first evolution
        // and gets its id. The list must not be empty, or the indexing below throws.
        int index = Math.Max(0, evolutions.FindIndex(evolution => evolution.Id == hero.EvoId));
        hero.EvoId = evolutions[DrawRange($"{hero.GetEvoLevel()}", index, 0, evolutions.Count - 1, width, height)].Id;
    }

    private static void DrawSkills(List<MercenarySkill> skills)
    {
        using var column = Column(SkillsWidth);
        foreach (var skill in skills)
        {
            using var line = Row();
            // The skills share the height of the row: with three skills, each gets a third. The
            // division is inside the loop, so the count can't be 0 here.
            float height = Y8 / skills.Count;
            // Works like a radio button: the clicked skill is equipped and the others are not. A
            // click on the equipped skill leaves it on.
            if (DrawButton(skill.Id, X6, height, Cyan, lit: skill.Equipped))
                skills.ForEach(other => other.Equipped = other == skill);
            skill.Level = DrawStepper($"{skill.Level}", skill.Level, 1, MAX_SKILL_LEVEL, X8, X24, height, Cyan);
        }
    }

    private void DrawEquips(int row)
    {
        using var column = Column();
        var hero = roster.Heroes[row];
        if (DrawButton(roster.FindEnchantment(hero) is { } enchantment ? $"Enchants\n{enchantment.Id}" : "Enchants", X15, Y16, Rose))
            EditHero(roster, row, OptionsMode.ENCHANTS_OPTIONS);
        // OfType skips empty slots, and each talisman adds the first character of its Gid: "ruby",
        // an empty slot and "onyx" give "r,o,".
        string initials = string.Concat(roster.GetTalismans(hero).OfType<Talisman>().Select(talisman => $"{talisman.Gid.FirstOrDefault()},"));
        if (DrawButton($"Talismans{initials}", X15, Y16, Rose))
            EditHero(roster, row, OptionsMode.TALISMAN_OPTIONS);
    }
}
