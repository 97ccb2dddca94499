using Brask.Client.Model;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;

namespace Brask.Sarvik.DevTools;

// The roster panel.
public sealed partial class DebugGameSetupMenu
{
    private const int MAX_RARITY = 5, MAX_SKILL_LEVEL = 5;

    private TestRoster roster = null!;
    private bool _mercenaryCollapse;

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
        foreach (var (index, row) in roster.Rows.Index())
            DrawRosterRow(row, isSupport: index >= TestRoster.PARTY_ROWS);
    }

    private void DrawRosterHeader()
    {
        using var header = Row();
        DrawTitle($"Mercenaries - {roster.Rows.Take(TestRoster.PARTY_ROWS).Sum(row => row.Might)}", HeroBlockWidth, Y24, Green);
        DrawTitle("Level", X8, Y24, Yellow);
        DrawTitle("Evo", X8, Y24, Yellow);
        DrawTitle("Rarity", X8, Y24, Yellow);
        DrawTitle("Skills", SkillsWidth, Y24, Cyan);
        DrawTitle("Equips", X15, Y24, Rose);
    }

    private void DrawRosterRow(RosterRow row, bool isSupport)
    {
        using var line = Row();
        var color = isSupport ? Blue : Green;
        row.Enabled ^= DrawButton(row.Enabled ? "Enbl" : "Disbl", HeroBlockWidth * 0.2f, Y8, color, lit: row.Enabled);
        if (DrawButton($"{(isSupport ? "SUPPORT\n" : "")}{row.Hero.GID}\nmight: {row.Might}", HeroBlockWidth * 0.65f, Y8, color))
            OpenHeroPicker(row.Replace);
        DrawFormSwitches(row, HeroBlockWidth * 0.15f, Y8);
        DrawLevelAndEvolution(row, X8, Y8);
        row.Hero.Rarity = DrawRange($"{row.Hero.Rarity}", Math.Max(1, row.Hero.Rarity), 1, MAX_RARITY, X8, Y8);
        DrawSkills(row.Hero.Skills);
        DrawEquips(row);
    }

    private void DrawFormSwitches(RosterRow row, float width, float height)
    {
        using var column = Column();
        row.Hero.IsPerfectEvo ^= DrawButton("Prf.", width, height / 2, Green, lit: row.Hero.IsPerfectEvo);
        if (DrawButton("Awk.", width, height / 2, Green, lit: row.Hero.Awakening == 1))
            row.ToggleAwakening(gamedata);
    }

    private void DrawLevelAndEvolution(RosterRow row, float width, float height)
    {
        var hero = row.Hero;
        hero.Level = DrawRange($"{hero.Level}", hero.Level, 1, row.MaxLevel, width, height);
        var evolutions = gamedata.Evolution.Items;
        int index = Math.Max(0, evolutions.FindIndex(evolution => evolution.Id == hero.EvoId));
        hero.EvoId = evolutions[DrawRange($"{hero.GetEvoLevel()}", index, 0, evolutions.Count - 1, width, height)].Id;
    }

    private static void DrawSkills(List<MercenarySkill> skills)
    {
        using var column = Column(SkillsWidth);
        foreach (var skill in skills)
        {
            using var line = Row();
            float height = Y8 / skills.Count;
            if (DrawButton(skill.Id, X6, height, Cyan, lit: skill.Equipped))
                skills.ForEach(other => other.Equipped = other == skill);
            skill.Level = DrawStepper($"{skill.Level}", skill.Level, 1, MAX_SKILL_LEVEL, X8, X24, height, Cyan);
        }
    }

    private void DrawEquips(RosterRow row)
    {
        using var column = Column();
        if (DrawButton(row.Hero.WeaponEnchantment is { } enchantment ? $"Enchants\n{enchantment.Id}" : "Enchants", X15, Y16, Rose))
            OpenSubScreen(() => DrawEnchantSelect(row.Hero));
        string initials = string.Concat(row.Talismans.OfType<Talisman>().Select(talisman => $"{talisman.Gid.FirstOrDefault()},"));
        if (DrawButton($"Talismans{initials}", X15, Y16, Rose))
            OpenSubScreen(() => DrawTalismanSelect(row.Talismans));
    }
}
