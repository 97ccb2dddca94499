/*
 * Plays random battles and counts in how many of them each skill was carried or used and each
 * effect landed. Play creates an arena, siege or campaign battle from a seed and runs it to the
 * end, while OnSimEvent collects what happens in seen. Play then adds seen to the counters and
 * empties it, so battles must run one after another. FindUnused and Write only make sense after
 * many calls to Play.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Sarvik;
using Brask.Simulation;
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Tests.GameData;

/// <summary>Plays battles of every kind with random parties, and notes which skills they use and which effects land.</summary>
internal sealed class BattleCensus(GamedataWrapper tables) : ISimEventListener
{
    /// <summary>So many battles without it can't be chance.</summary>
    private const int EnoughBattles = 25;

    private readonly PlayedBattle battle = new(tables);
    /// <summary>
    /// Only heroes with an awakened form, because CreateParty may pick the AwakenTo id instead of
    /// the hero's own.
    /// </summary>
    private readonly List<MercenaryData> heroes = tables.Mercenaries.Items.FindAll(hero => hero.AwakenTo != "");

    // In how many battles somebody had the skill, used it, and how often each effect landed.
    private readonly Dictionary<string, int> carried = [], used = [], landed = [];
    /// <summary>
    /// Keyed by "arena", "siege" or the id of the chapter level. Seconds is a sum over the battles,
    /// from which Write works out the mean.
    /// </summary>
    private readonly Dictionary<string, (int Won, int Lost, int Seconds)> results = [];
    /// <summary>
    /// Holds what the current battle has shown. As a set it counts a skill used ten times in a
    /// battle once, and the dictionary in the pair, compared by reference, tells which counter the
    /// id belongs to.
    /// </summary>
    private readonly HashSet<(Dictionary<string, int> Counts, string Id)> seen = [];

    /// <summary>
    /// The seed feeds both the choices made here and the simulation's input, so a battle can be
    /// repeated by its number.
    /// </summary>
    public void Play(int seed)
    {
        var random = new Random(seed);
        var (kind, input) = CreateInput(random, seed);
        input.PlayerInput.Talismans = input.PlayerInput.Mercenaries.ConvertAll(_ => CreateTalismans(random));
        var sim = battle.Start(input);
        // Must happen before the battle is played, or its events would go uncounted.
        sim.EventReceiver.RegisterForAllEvents(this);
        PlayedBattle.PlayToTheEnd(sim, () => UseSiegeSkill(sim, random));

        // Any result but WIN counts as lost.
        bool won = sim.MatchResult == SimSystem.ResultTypes.WIN;
        var result = results.GetValueOrDefault(kind);
        results[kind] = (result.Won + (won ? 1 : 0), result.Lost + (won ? 0 : 1), result.Seconds + sim.TotalSeconds);
        foreach (var (counts, id) in seen)
            counts[id] = counts.GetValueOrDefault(id) + 1;
        seen.Clear();
    }

    public void OnSimEvent(SimEvent e)
    {
        switch (e.EventType, e.Arg)
        {
            // The team isn't checked, so skills of opponents count as carried too.
            case (SimEventTypes.SPAWN, _) when e.Agent?.Registers is SimMercAgentRegisters registers:
                foreach (string skill in registers.SkillLoadout.AllSkills.Keys)
                    seen.Add((carried, skill));
                break;
            case (SimEventTypes.USE_SKILL or SimEventTypes.ATTACK or SimEventTypes.SUMMON, SimEvent.SkillInfo { skillID: { } skill }):
                seen.Add((used, skill));
                break;
            case (SimEventTypes.PROPERTY_EFFECT or SimEventTypes.SOURCE_PROPERTY_EFFECT_APPLY, SimEvent.PropertyEffectInfo { propertyId: { } effect }):
                seen.Add((landed, effect));
                break;
        }
    }

    /// <returns>Skills that nobody uses and effects that never land.</returns>
    public IEnumerable<string> FindUnused()
    {
        // Skills carried in fewer than 25 battles are passed over, as their absence proves little.
        foreach (var skill in tables.Skills.Items.Where(skill => carried.GetValueOrDefault(skill.ID) >= EnoughBattles))
        {
            bool isUsedByHand = skill.Activation is SimSkillData.ActivationTypes.ATTACK or SimSkillData.ActivationTypes.USE;
            // A skill used by hand but never seen in use is reported itself, without its effects.
            // One used in 1 to 24 battles is left out, since its effects had too few chances. From
            // 25 on, and for skills not used by hand, each effect that never landed is reported.
            if (isUsedByHand && !used.ContainsKey(skill.ID))
                yield return $"{skill.ID}: nobody uses it";
            else if (!isUsedByHand || used[skill.ID] >= EnoughBattles)
                foreach (string effect in skill.PropEffectID.Where(id => !landed.ContainsKey(id) && SendsEvents(id)))
                    yield return $"{skill.ID}: its effect {effect} never lands";
        }
    }

    public void Write(TextWriter report)
    {
        // A kind gets its entry only after a battle, so the divisor is at least 1. The mean is
        // rounded down: 100 s over 3 battles shows as 33.
        foreach (var (kind, result) in results.OrderBy(result => result.Key))
            report.WriteLine($"{kind,-34} won {result.Won,4} lost {result.Lost,4}   mean {result.Seconds / (result.Won + result.Lost)} s");
        foreach (var skill in tables.Skills.Items)
            report.WriteLine($"{skill.ID,-34} in {carried.GetValueOrDefault(skill.ID)} battles, used in {used.GetValueOrDefault(skill.ID)}");
        foreach (var effect in tables.PropertyEffects.Items)
            report.WriteLine($"{effect.ID,-34} landed in {landed.GetValueOrDefault(effect.ID)} battles");
    }

    // Boosts of maximum health act at once and without an event, and a summoned hero is no effect on anybody.
    private bool SendsEvents(string id)
    {
        var effect = tables.PropertyEffects.FindByPK(id)!;
        bool boostsHealth = effect is { EffectType: EffectTypes.BUFF, TargetStatType: STAT_TYPES_HEALTH or STAT_TYPES_HEALTH_PERCENT };
        return !boostsHealth && effect.EffectType != EffectTypes.SUMMON;
    }

    private (string Kind, SimInput Input) CreateInput(Random random, int seed)
    {
        // Of eight equally likely numbers, 0 is an arena, 1 a siege and the other six a campaign
        // level.
        switch (random.Next(8))
        {
            case 0:
                int level = random.Next(1, 40);
                return ("arena", battle.ArenaInput(CreateParty(random, level), CreateParty(random, level), seed));
            case 1:
                return ("siege", battle.SiegeInput(CreateParty(random, random.Next(10, 40)), CreateCastle(random), seed));
            default:
                var chosen = tables.ChapterLevels.Items[random.Next(tables.ChapterLevels.Items.Count)];
                // Scales the recommended might to between 50 and 149 percent, so that parties come
                // out both too weak and too strong: 200 at 75 percent asks for a party of 150. The
                // change is made on a copy, and the battle itself gets the chosen level unaltered.
                // Only the first hero's level is taken from the party asked for.
                var asked = PlayedBattle.PartyFor(chosen with { RecommendedMight = chosen.RecommendedMight * random.Next(50, 150) / 100 });
                return (chosen.ID, battle.CampaignInput(CreateParty(random, asked[0].Level), chosen, seed));
        }
    }

    private List<UserMercenary> CreateParty(Random random, int level)
    {
        // The three draws may repeat a hero, so a party has one to three members. Distinct comes
        // before the choice of form, or a hero could stand beside its own awakened self.
        var party = PlayedBattle.Party(level, [.. random.GetItems(heroes.ToArray(), 3).Distinct().Select(hero => random.Next(2) == 0 ? hero.ID : hero.AwakenTo)]);
        foreach (var hero in party)
            hero.WeaponEnchantment = new() { Id = tables.WeaponEnchantments.Items[random.Next(tables.WeaponEnchantments.Items.Count)].Id, Quality = random.Next(5) };
        return party;
    }

    private List<SimInputCreator.SiegeRoomInput> CreateCastle(Random random)
    {
        // A castle is one route of four rooms, with either the courtyard or the kitchen second.
        string[] rooms = ["maingate", random.Next(2) == 0 ? "courtyard" : "kitchen", "drawbridge", "keep"];
        // Talents that are skills are left out here; UseSiegeSkill plays those.
        var talents = tables.SimCastleTalents.Items.FindAll(talent => talent.TalentParseType != SimCastleTalentData.TALENT_SKILL);
        return [.. rooms.Select(room => new SimInputCreator.SiegeRoomInput
        {
            RoomID = room,
            RoomAffinity = random.Next(1, 6),
            Mercenaries = PlayedBattle.Models([CreateParty(random, random.Next(5, 20))[0]]),
            Talismans = [[]],
            Talents = talents.ConvertAll(talent => new SimInputCreator.TalentInput { ID = talent.ID, Level = random.Next(1, 6) }),
        })];
    }

    /// <summary>
    /// Up to eight talismans are drawn, and the first for each slot is kept. Drawing none gives an
    /// empty list.
    /// </summary>
    private List<SimTalismanModel> CreateTalismans(Random random) =>
    [
        .. random.GetItems(tables.Talismans.Items.ToArray(), random.Next(9)).DistinctBy(talisman => talisman.SlotNumber).Select(talisman => new SimTalismanModel
        {
            Gid = talisman.ID,
            Evo = 1,
            Level = random.Next(1, 6),
            SecondaryStats = [new() { StatId = tables.TalismanSecondary.Items[random.Next(tables.TalismanSecondary.Items.Count)].ID, Level = 2 }],
        }),
    ];

    private void UseSiegeSkill(SimSystem sim, Random random)
    {
        // Acts about once in 300 calls, and only in a siege while team 0 has a leader. The order
        // of the checks matters for repeating a seed: other battles never draw the number.
        if (sim.OriginalInput.Siege is null || random.Next(300) != 0 || sim.AgentController.GetLeaderAgentRegForTeam(0) is not { } leader)
            return;
        var talents = tables.SimCastleTalents.Items.FindAll(talent => talent.TalentParseType == SimCastleTalentData.TALENT_SKILL);
        string skill = talents[random.Next(talents.Count)].DataIDs[0];
        sim.AddSystemCommand(new SimCommand_UseSiegeSkill(sim.TotalTicks, 0, leader.GetPosition(), 0, skill, 0));
        // Noted by hand as both carried and used when the command is queued, so that FindUnused
        // judges the skill's effects as well.
        seen.Add((carried, skill));
        seen.Add((used, skill));
    }
}
