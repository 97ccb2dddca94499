/*
 * Works out what a rise from oldLevel to newLevel brings to the castle, as two ready view configs.
 * The constructor does all the work: it sorts the unlocked player-level achievements into those
 * reached by this rise and those reached before, then checks talents and slots against these sets.
 * New talents go to Unlocks; higher maximum levels, extra talents and new slots go to Upgrades.
 * Callers only read the two results.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik.Managers;
using static Brask.Sarvik.UI.UILevelUpCastleUpgradesView;

namespace Brask.Sarvik.UI;

/// <summary>The castle talents, talent levels and slots that a level-up brings.</summary>
internal sealed class LevelUpCastleGains
{
    private const string LEVEL_ACHIEVEMENT_PREFIX = "player_level_";

    /// <summary>
    /// Achievement ids, filled before any talent or slot is tested, since those tests depend on
    /// them.
    /// </summary>
    private readonly HashSet<string> reachedNow = [];
    private readonly HashSet<string> reachedEarlier = [];
    private readonly int oldLevel;
    private readonly int newLevel;

    public LevelUpCastleGains(GamedataWrapper gamedata, IAchievementProvider? achievements, int oldLevel, int newLevel)
    {
        (this.oldLevel, this.newLevel) = (oldLevel, newLevel);
        // Without a provider both configs stay empty.
        if (achievements == null)
            return;

        foreach (var row in gamedata.Achievements.Items)
            if (row.Id.StartsWith(LEVEL_ACHIEVEMENT_PREFIX, StringComparison.Ordinal) && achievements.IsAchievementUnlocked(row.Id))
                (IsGained(row.Counter) ? reachedNow : reachedEarlier).Add(row.Id);

        // Talents come before slots, which sets the order of the entries in Upgrades.
        gamedata.CastleTalents.Items.ForEach(AddTalent);
        foreach (var slot in gamedata.CastleTalentSlots.Items.Where(slot => IsNewlyMet(slot.AchievementRequirements)))
            if (gamedata.CastleSections.FindByPK(slot.Section) is { } section)
                Upgrades.Upgrades.Add(new(UpgradeType.NewSlot, section.LocName, section.Icon) { IsMercenarySlot = slot.Type == Const.CASTLE_TALENT_SLOT_MERCENARY_TYPE });
    }

    public UILevelUpCastleUnlocksView.Config Unlocks { get; } = new();

    /// <summary>
    /// This Config is the one nested in UILevelUpCastleUpgradesView, reached through the static
    /// using. Both properties are created before the constructor body runs, so it can add to them.
    /// </summary>
    public Config Upgrades { get; } = new();

    /// <summary>
    /// The old level is excluded and the new one included: from 4 to 6, levels 5 and 6 are gained.
    /// </summary>
    private bool IsGained(int level) => level > oldLevel && level <= newLevel;

    /// <summary>What has no requirements was there from the start.</summary>
    private bool IsNewlyMet(List<string> requirements) => requirements.Count > 0 && reachedNow.IsSupersetOf(requirements);

    private void AddTalent(CastleTalentData talent)
    {
        if (IsNewlyMet(talent.AchievementRequirements))
            Unlocks.Cells.Add(new(talent.Icon, talent.LocName, Texts.Localize(talent.LocDesc, talent.GetFigure(1))));

        talent.GetMaxLevelsWithAchievements(reachedEarlier, reachedNow, (before, after) =>
        {
            // An unchanged maximum is no gain and gets no entry.
            if (after > before)
                Upgrades.Upgrades.Add(new(UpgradeType.MaxLevelIncrease, talent.LocName, talent.Icon) { PreviousLevel = before, NewLevel = after });
        });
        // The keys are player levels, and each one passed adds its own entry: with keys 5 and 8, a
        // rise from 4 to 8 adds two.
        foreach (var _ in talent.EquipCount.Where(count => IsGained(count.Key)))
            Upgrades.Upgrades.Add(new(UpgradeType.ExtraTalent, talent.LocName, talent.Icon));
    }
}
